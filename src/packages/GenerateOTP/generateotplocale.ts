/**
 * Holds the words of the page that sets an MPIN, in English and Hindi under the same keys. Two of
 * the messages keep similar outcomes apart: NOT_KEPT is for an MPIN that the service took but the
 * phone couldn't store, NO_ANSWER for one of which nobody knows whether it counts. Both tell the
 * agent how to go on.
 */
const IN_En = {
  TITLE: 'Set your MPIN',
  ABOUT: 'Choose 4 digits. With them you sign in on this phone from now on.',
  MOBILE: 'Mobile Number',
  MOBILE_WRONG: 'Please enter your 10 digit mobile number',
  MPIN: 'New MPIN',
  MPIN_WRONG: 'MPIN should be 4 digit number',
  CONFIRM: 'Confirm MPIN',
  CONFIRM_WRONG: 'The two entries do not match',
  REMEMBER: 'Remember Me: until I sign out, this phone signs me in without the digits',
  SAVE: 'Save',
  LATER: 'Later',
  SAVED: 'Your new MPIN is saved',
  NOT_KEPT:
    'Your new MPIN counts, but this phone could not keep it. Save it again, or sign in with your password the next time.',
  NO_ANSWER:
    'No answer came, so your new MPIN may count already or not yet. Save it again, or type it the next time you sign in.',
}

/**
 * Has the type of the English table, so the compiler reports a key that is absent or misspelt
 * here.
 */
const IN_Hi: typeof IN_En = {
  TITLE: 'अपना एमपीआईएन बनाएं',
  ABOUT: '4 अंक चुनें। अब से आप इस फ़ोन पर इन्हीं से साइन इन करेंगे।',
  MOBILE: 'मोबाइल नंबर',
  MOBILE_WRONG: 'कृपया अपना 10 अंकों का मोबाइल नंबर दर्ज करें',
  MPIN: 'नया एमपीआईएन',
  MPIN_WRONG: 'एमपीआईएन 4 अंकों का होना चाहिए',
  CONFIRM: 'एमपीआईएन की पुष्टि करें',
  CONFIRM_WRONG: 'दोनों प्रविष्टियां मेल नहीं खातीं',
  REMEMBER: 'मुझे याद रखें: मेरे साइन आउट करने तक यह फ़ोन अंक पूछे बिना साइन इन करे',
  SAVE: 'सहेजें',
  LATER: 'बाद में',
  SAVED: 'आपका नया एमपीआईएन सहेजा गया',
  NOT_KEPT:
    'आपका नया एमपीआईएन लागू हो गया है, लेकिन यह फ़ोन उसे रख नहीं सका। उसे फिर से सहेजें, या अगली बार अपने पासवर्ड से साइन इन करें।',
  NO_ANSWER:
    'कोई जवाब नहीं मिला, इसलिए आपका नया एमपीआईएन लागू हो चुका है या नहीं, यह पता नहीं। इसे फिर से सहेजें, या अगली बार साइन इन करते समय इसे टाइप करें।',
}

/**
 * The two keys name the languages, as in the other tables that are handed to locale.getConfigs.
 */
export const generateotplocale = { IN_En, IN_Hi }
