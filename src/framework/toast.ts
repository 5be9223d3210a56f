import { boxInFront } from './MessageBox'
import { type Content, show } from './markup'
import './toast.css'

/** Says something in passing: a short text that goes by itself, or makes room for the next. */
export const toast = (text: Content): void => tell(text, 'toast')

/**
 * Tells those who listen what has changed on the page without a change of screen, where those who look see it at once. A
 * label that is `announced` says its own text.
 */
export const announce = (text: string): void => tell(text, 'unseen')

function tell(text: Content, cls: 'toast' | 'unseen'): void {
  document.querySelector(`.${cls}[role=status]`)?.remove()
  const message = document.createElement('div')
  message.className = cls
  message.role = 'status'
  // A box covers all that isn't in it.
  ;(boxInFront() ?? document.body).append(message)
  // Screen readers tell what changes in a place that they know by then.
  setTimeout(() => show(text, message), 100)
  setTimeout(() => message.remove(), 4000)
}
