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
  const mailboxes = { portal: settings.PORTAL_SUPPORT_MAIL, agent: settings.AGENT_SUPPORT_MAIL }
  const stores = { android: String(settings.ANDROID_STORE_URL), ios: String(settings.IOS_STORE_URL) }
  const drawn = Object.entries(pictures()).map(([name, picture]) => [`images/${name}.svg`, picture])
  return {
    'html/faq.html': faqPage('en', english, mailboxes),
    'html/faq_hi.html': faqPage('hi', hindi, mailboxes),
    'html/goMobile.html': goMobilePage('en', stores),
    'html/goMobile_hi.html': goMobilePage('hi', stores),
    ...Object.fromEntries(drawn),
    ...translators,
  }
}
