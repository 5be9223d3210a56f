import { boxInFront } from './MessageBox'

let region: HTMLElement | undefined

/** Tells those who listen what has appeared on the page without a change of screen: a text, or what stands in a part. */
export function announce(news: string | HTMLElement): void {
  // biome-ignore lint/performance/useDomNodeTextContent: it keeps the words of two lines apart
  const text = typeof news === 'string' ? news : news.innerText
  region?.remove()
  const latest = document.createElement('div')
  region = latest
  latest.className = 'unseen'
  latest.role = 'status'
  // Below a box nothing is heard.
  ;(boxInFront() ?? document.body).append(latest)
  // Screen readers tell what changes in a place that they know by then.
  setTimeout(() => latest.append(text), 100)
  setTimeout(() => latest.remove(), 5000)
}
