import DOMPurify from 'dompurify'
import { isUpload, openUpload } from './uploads'
import './prose.css'

const cleaner = DOMPurify(window)
// Set once: to read these options takes longer than to clean a line of text.
cleaner.setConfig({
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['audio', 'button', 'dialog', 'form', 'input', 'select', 'textarea', 'video'],
  ALLOWED_URI_REGEXP: /^(?:https?:|mailto:|tel:|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
  // Styles at the beginning of a page are kept only so.
  FORCE_BODY: true,
  // An element's id is a name of the window, too, and could take the place of one that the portal reads there.
  SANITIZE_NAMED_PROPS: true,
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
  for (const link of content.querySelectorAll('[href]')) {
    const address = link.getAttribute('href') ?? ''
    link.addEventListener('click', event => follow(event, address))
    // A browser's own "Open in new tab" would give an upload the portal's rights.
    if (isUpload(address)) link.setAttribute('href', '#')
  }
  return content
}

/** What the cleaner puts before each id. */
const prefix = 'user-content-'

/** Rules without an end of their own scope can't leave this one: the browser has read them, and writes them anew. */
function confined(style: HTMLStyleElement): HTMLStyleElement {
  const reader = document.implementation.createHTMLDocument()
  reader.head.append(style)
  style.textContent = `@scope { ${style.sheet ? plainRules(style.sheet) : ''} }`
  return style
}

/** Any other kind of rule, such as `@property` or `@keyframes`, counts for the whole page wherever it stands. */
function plainRules({ cssRules }: { cssRules: CSSRuleList }): string {
  const texts = [...cssRules].map(rule => {
    if (rule instanceof CSSMediaRule) return `@media ${rule.conditionText} { ${plainRules(rule)} }`
    if (rule instanceof CSSSupportsRule) return `@supports ${rule.conditionText} { ${plainRules(rule)} }`
    if (!(rule instanceof CSSStyleRule)) return ''
    // A text in an attribute's selector may hold the sign as well.
    rule.selectorText = rule.selectorText.replace(/"[^"]*"|#/g, part => (part === '#' ? `#${prefix}` : part))
    return rule.cssText
  })
  return texts.join('\n')
}

/** A link must not take the agent out of the portal, nor may one within the text change the portal's route. */
function follow(event: Event, address: string) {
  if (/^(mailto|tel):/i.test(address)) return
  event.preventDefault()
  if (!address.startsWith('#')) openUpload(address)
  else document.getElementById(prefix + address.slice(1))?.scrollIntoView()
}
