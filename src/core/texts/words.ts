import { locale } from './locale'

/** Words that screens of many areas say. */
const IN_En = {
  ALERT: 'Alert',
  BACK: 'Back',
  CLOSE: 'Close',
  FILTER: 'Filter',
  NO: 'No',
  OK: 'OK',
  SHARE: 'Share',
  SIGN_OUT: 'Sign out',
  YES: 'Yes',
}

const IN_Hi: typeof IN_En = {
  ALERT: 'सूचना',
  BACK: 'वापस',
  CLOSE: 'बंद करें',
  FILTER: 'फ़िल्टर',
  NO: 'नहीं',
  OK: 'ठीक है',
  SHARE: 'शेयर करें',
  SIGN_OUT: 'साइन आउट',
  YES: 'हाँ',
}

export const words = locale.getConfigs({ IN_En, IN_Hi })
