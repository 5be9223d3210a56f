import { english } from './faq.IN_En'
import { hindi } from './faq.IN_Hi'
import { faqPage } from './faqPage'
import { goMobilePage } from './goMobilePage'
import { pictures } from './pictures'
import { translators } from './translators'

/**
 * Pages of the public site that people see before they sign in. They are served as they are, and no screen of the
 * portal loads them. Their scripts and styles stand in `public/CDNResources/data/visitorportal`.
 */
export function visitorPortal(settings: Record<string, unknown>): Record<string, string> {
  const drawn = Object.entries(pictures()).map(([name, picture]) => [`images/${name}.svg`, picture])
  return {
    'html/faq.html': faqPage('en', english, settings),
    'html/faq_hi.html': faqPage('hi', hindi, settings),
    'html/goMobile.html': goMobilePage('en', settings),
    'html/goMobile_hi.html': goMobilePage('hi', settings),
    ...Object.fromEntries(drawn),
    ...translators,
  }
}
