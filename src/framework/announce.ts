import { boxInFront } from './MessageBox'

let latest: HTMLElement | undefined

/**
 * Tells those who listen what has changed on the page without a change of screen, where those who look see it at once. A
 * label that is `announced` says its own text.
 */
export function announce(text: string): void {
  latest?.remove()
  const message = document.createElement('div')
  latest = message
  message.className = 'unseen'
  message.role = 'status'
  // Below a box nothing is heard.
  ;(boxInFront() ?? document.body).append(message)
  // Screen readers tell what changes in a place that they know by then.
  setTimeout(() => message.append(text), 100)
  setTimeout(() => message.remove(), 5000)
}
