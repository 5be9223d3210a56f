import { html, render, type TemplateResult } from 'lit-html'

export { html, nothing, render, svg, type TemplateResult } from 'lit-html'

/** What a widget can show: a text is shown letter for letter, markup comes from a template. */
export type Content = string | number | Node | TemplateResult | readonly Content[] | undefined

const allowed = new Set(['A', 'B', 'BR', 'DIV', 'I', 'LI', 'OL', 'P', 'SPAN', 'STRONG', 'U', 'UL'])

/**
 * Turns one of our own texts that holds simple markup (line breaks, bold, lists, links) into content.
 * Anything else in it, attributes included, is dropped, so a value put into such a text can do no harm.
 */
export function markup(text = ''): DocumentFragment {
  const template = document.createElement('template')
  // Some texts write a line break as an end tag, which a template leaves out.
  template.innerHTML = text.replaceAll('</br>', '<br>')
  for (const element of template.content.querySelectorAll('*')) {
    const address = element.getAttribute('href') ?? ''
    for (const name of element.getAttributeNames()) element.removeAttribute(name)
    if (!allowed.has(element.tagName)) element.replaceWith(...element.childNodes)
    else if (/^(https?:|mailto:|#)/i.test(address)) element.setAttribute('href', address)
  }
  return template.content
}

/** The icons that have been shown: to read one again takes longer than to copy it. */
const icons = new Map<string, Element>()

/**
 * An icon of the Material set, given as the text of its file: `import back from '…/arrow_back.svg?raw'`. Pages with an icon
 * font give its style classes.
 */
export function icon(svg: string | undefined): Node | undefined {
  if (!svg) return undefined
  const drawing = icons.get(svg) ?? read(svg)
  icons.set(svg, drawing)
  return drawing.cloneNode(true)
}

function read(svg: string): Element {
  const template = document.createElement('template')
  template.innerHTML = svg
  const drawing =
    template.content.firstElementChild ?? Object.assign(document.createElement('span'), { className: svg })
  drawing.classList.add('icon')
  drawing.setAttribute('aria-hidden', 'true')
  return drawing
}

/** Shows content inside an element, in place of what it showed before. */
export const show = (content: Content, element: HTMLElement): void => {
  render(html`${content}`, element)
}
