/*
 * Holds the words of the agent's home and help pages in English and Hindi, as two tables with the
 * same keys. The links on home find their words by the name of their entry, so these keys are part
 * of how entries are written, too.
 */
import { words } from '#core/texts/words'

/**
 * LAST_SIGN_IN and HELP_ABOUT end in a space because a date or an address follows them directly.
 * HELP and SUPPORT title the same group on home, depending on the phone.
 */
const IN_En = {
  TITLE: 'QEV Agents App',
  LAST_SIGN_IN: 'Last sign-in: ',
  SET_MPIN: 'Set MPIN',
  DISABLE_MPIN: 'Disable MPIN',
  HELP: 'Help',
  HELP_ABOUT: 'Please write to ',

  DAILY: 'Every day',
  DASHBOARD: 'My Business',
  DASHBOARD_ABOUT: 'Targets, portfolio, commission and claims',
  FIRST_PREMIUM: 'First Premium',
  NEW_QUOTE: 'New Quote',
  SAVED_QUOTES: 'Saved Quotes',
  PRODUCTS: 'Products',

  CUSTOMERS: 'For your customers',
  POSTERS: 'Posters and Videos',
  GREETINGS: 'Greetings',
  CIRCULARS: 'Circulars',
  NEWS: "What's New",
  FORMS: 'Forms and Brochures',

  FIND: 'Find',
  AGENTS: 'Agents',
  DOCTORS: 'Doctors',
  OFFICES: 'Offices',

  /** Where the phone can keep an MPIN. */
  SUPPORT: 'Help and security',
  GRIEVANCE: 'Grievance',
  FEEDBACK: words.FEEDBACK,
}

/**
 * Typed after the English table, so a key that is added there and forgotten here doesn't compile.
 */
const IN_Hi: typeof IN_En = {
  TITLE: 'QEV एजेंट ऐप',
  LAST_SIGN_IN: 'पिछला साइन-इन: ',
  SET_MPIN: 'एमपीआईएन बनाएं',
  DISABLE_MPIN: 'एमपीआईएन अक्षम करें',
  HELP: 'सहायता',
  HELP_ABOUT: 'कृपया यहां लिखें: ',

  DAILY: 'रोज़ के काम',
  DASHBOARD: 'मेरा व्यवसाय',
  DASHBOARD_ABOUT: 'लक्ष्य, पोर्टफोलियो, कमीशन और दावे',
  FIRST_PREMIUM: 'प्रथम प्रीमियम',
  NEW_QUOTE: 'नया कोटेशन',
  SAVED_QUOTES: 'सहेजे गए कोटेशन',
  PRODUCTS: 'उत्पाद',

  CUSTOMERS: 'आपके ग्राहकों के लिए',
  POSTERS: 'पोस्टर और वीडियो',
  GREETINGS: 'शुभकामनाएं',
  CIRCULARS: 'परिपत्र',
  NEWS: 'नया क्या है',
  FORMS: 'फ़ॉर्म और ब्रोशर',

  FIND: 'खोजें',
  AGENTS: 'एजेंट',
  DOCTORS: 'डॉक्टर',
  OFFICES: 'कार्यालय',

  SUPPORT: 'सहायता और सुरक्षा',
  GRIEVANCE: 'शिकायत',
  FEEDBACK: words.FEEDBACK,
}

export const agentlandinglocale = { IN_En, IN_Hi }
