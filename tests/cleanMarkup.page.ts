import { cleanMarkup } from '#core/content/cleanMarkup'
import { html, render } from '#framework/markup'

/** Shows delivered texts beside a text of the page's own, for the walk that looks at what is left of them. */
const own = document.createElement('p')
own.textContent = 'own'
const delivered = document.createElement('div')
document.body.append(own, delivered)

declare global {
  interface Window {
    deliver(text: unknown): string
    harmed?: boolean
  }
}
window.deliver = text => {
  const content = cleanMarkup(text)
  render(html`<div class="prose">${content}</div>`, delivered)
  return content.innerHTML
}
