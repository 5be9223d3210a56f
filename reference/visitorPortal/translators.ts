/*
 * Makes one script for each language, which sets the global `locale` to a table of captions. Both
 * set the same variable, so if a page loads both, the later one wins.
 */
import { registrationNumber } from './page'

/** The captions of the public site's menu and footer: a global table per language. */

const IN_En = {
  LOCALE_MENU_CONTACTUS: 'Contact Us',
  LOCALE_MENU_ABOUTUS: 'About Us',
  LOCALE_MENU_PRODUCTS: 'Products',
  LOCALE_MENU_LOCATORS: 'Locators',
  LOCALE_MENU_PAYDIRECT: 'QEV PayDirect',
  LOCALE_FOOTER_TEXT: `QEV India. IRDAI Registration Number: ${registrationNumber}`,
  LOCALE_GRIEVANCE_REDRESSAL: 'Grievance Redressal',
  LOCALE_IRDAI_GUIDELINES: 'IRDAI Guidelines',
  LOCALE_QUICK_LINKS: 'Quick Links',
  LOCALE_OUR_PORTALS: 'Our Portals',
}

/**
 * The type makes the compiler refuse a caption that is missing here or that English lacks.
 */
const IN_Hi: typeof IN_En = {
  LOCALE_MENU_CONTACTUS: 'संपर्क करें',
  LOCALE_MENU_ABOUTUS: 'हमारे बारे में',
  LOCALE_MENU_PRODUCTS: 'हमारे उत्पादों को जानें',
  LOCALE_MENU_LOCATORS: 'कार्यालय और एजेंट खोजें',
  LOCALE_MENU_PAYDIRECT: 'QEV पे-डायरेक्ट',
  LOCALE_FOOTER_TEXT: `QEV इंडिया। आईआरडीएआई पंजीकरण संख्या: ${registrationNumber}`,
  LOCALE_GRIEVANCE_REDRESSAL: 'शिकायत निवारण',
  LOCALE_IRDAI_GUIDELINES: 'आईआरडीएआई के दिशानिर्देश',
  LOCALE_QUICK_LINKS: 'त्वरित लिंक',
  LOCALE_OUR_PORTALS: 'हमारे पोर्टल',
}

/**
 * JSON is also a valid script literal, so quotes in captions need no care.
 */
const script = (captions: typeof IN_En) => `var locale = ${JSON.stringify(captions, null, 2)}\n`

/**
 * The keys are paths, which `visitorPortal` passes on unchanged beside those of its pages.
 */
export const translators = {
  'Translators/Translators_IN_En.js': script(IN_En),
  'Translators/Translators_IN_Hi.js': script(IN_Hi),
}
