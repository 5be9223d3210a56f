// biome-ignore-all format: one line a text
import { locale } from './locale'

/** What screens of many areas say, where their own tables of texts don't. */
const IN_En = {
  ALERT: 'Alert',
  BACK: 'Back',
  CANCEL: 'Cancel',
  FEEDBACK: 'Feedback',
  FILTER: 'Filter',
  HOME: 'Home',
  MENU: 'Menu',
  NETWORK_ERROR: 'Sorry,Network error',
  NO: 'No',
  OK: 'OK',
  PLAY: 'Play',
  PROCEED: 'PROCEED',
  SHARE: 'Share',
  SIGN_OUT: 'Sign out',
  STATUS: 'Status',
  SUBMIT: 'Submit',
  TRY_AGAIN: 'Try Again',
  WELCOME: 'Welcome',
  YES: 'Yes',
}

/**
 * Typed after the English table, so the compiler reports a key that is missing here or has no
 * English counterpart. A new text therefore goes into both tables.
 */
const IN_Hi: typeof IN_En = {
  ALERT: 'चेतावनी',
  BACK: 'वापस',
  CANCEL: 'रद्द करें',
  FEEDBACK: 'फ़ीडबैक',
  FILTER: 'फ़िल्टर',
  HOME: 'होम',
  MENU: 'मेन्यू',
  NETWORK_ERROR: 'क्षमा करें, नेटवर्क में समस्या है',
  NO: 'नहीं',
  OK: 'ठीक है',
  PLAY: 'चलाएं',
  PROCEED: 'आगे बढ़ें',
  SHARE: 'शेयर करें',
  SIGN_OUT: 'साइन आउट',
  STATUS: 'स्थिति',
  SUBMIT: 'सबमिट करें',
  TRY_AGAIN: 'फिर से प्रयास करें',
  WELCOME: 'स्वागत है',
  YES: 'हां',
}

/**
 * The choice is made once, when this module is first loaded, and importers share the result; a
 * later change of language needs a fresh page load.
 */
export const words = locale.getConfigs({ IN_En, IN_Hi })
