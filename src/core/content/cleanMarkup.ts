import DOMPurify from 'dompurify'
import { openExternal } from '#platform/openExternal'
import './prose.css'

const cleaner = DOMPurify(window)
// Set once: to read these options takes longer than to clean a line of text.
cleaner.setConfig({
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['audio', 'button', 'dialog', 'form', 'input', 'select', 'textarea', 'video'],
  ALLOWED_URI_REGEXP: /^(?:https?:|mailto:|tel:|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
  // Styles at the beginning of a page are kept only so.
  FORCE_BODY: true,
  RETURN_DOM_FRAGMENT: true,
})

/**
 * Makes a page or a marked-up text that a service delivers safe to show: formatting, tables, pictures and links
 * stay, and whatever could run or ask for input goes. It comes in an element of its own, beyond which its styles don't
 * reach. That belongs into one of the class `prose`, beyond which nothing is drawn.
 */
export function cleanMarkup(text: unknown): HTMLElement {
  const content = document.createElement('div')
  content.append(cleaner.sanitize(String(text ?? ''), { RETURN_DOM_FRAGMENT: true }) ?? '')
  for (const style of [...content.querySelectorAll('style')].reverse()) content.prepend(confined(style))
  for (const link of content.querySelectorAll<HTMLElement>('[href]')) link.addEventListener('click', follow)
  return content
}

/** Rules without an end of their own scope can't leave this one: the browser has read them, and writes them anew. */
function confined(style: HTMLStyleElement): HTMLStyleElement {
  const reader = document.implementation.createHTMLDocument()
  reader.head.append(style)
  const rules = [...(style.sheet?.cssRules ?? [])].map(rule => rule.cssText)
  style.textContent = `@scope { ${rules.join('\n')} }`
  return style
}

/** A link must not take the agent out of the portal, nor may one within the text change the portal's route. */
function follow(event: MouseEvent) {
  const link = event.currentTarget as HTMLElement
  const address = link.getAttribute('href') ?? ''
  if (/^(mailto|tel):/i.test(address)) return
  event.preventDefault()
  if (!address.startsWith('#')) openExternal(address)
  else document.getElementById(address.slice(1))?.scrollIntoView()
}
