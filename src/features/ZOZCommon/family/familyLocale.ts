/**
 * The texts for editing a quote's family, in English and in Hindi under the same keys. The keys of
 * TOO_MANY are kinds of insured, not relationship codes, so a daughter's D has to be turned into
 * Child before the lookup. Some texts hold markup and need a place that renders it.
 */
const IN_En = {
  ADD: 'Add Member',
  EDIT: 'Edit',
  BACK: 'Back to Quote Details',
  CONFIRM: 'CONFIRM',
  CANCEL: 'CANCEL',
  DELETE: 'DELETE',
  WILL_BE_DELETED: '<b>Are you sure?</b><br>Family Details will be deleted',
  NOT_DELETED: 'This record is not deleted',
  BACK_IN_CAPITALS: 'BACK',
  WILL_BE_LOST: 'Are you sure you want to exit?<br>Any unsaved data would be lost',
  NOT_SAVED: 'Save failed.',
  TOO_MANY: {
    Parent: 'You have already added this relation',
    Child: 'More than 2 Child cannot be added',
    Spouse: 'More than 2 Spouse cannot be added',
  },
}

/**
 * Typed by the English texts, so a key missing here fails to compile.
 */
const IN_Hi: typeof IN_En = {
  ADD: 'सदस्य जोड़ें',
  EDIT: 'बदलें',
  BACK: 'कोटेशन विवरण पर वापस जाएं',
  CONFIRM: 'पुष्टि करें',
  CANCEL: 'रद्द करें',
  DELETE: 'हटाएं',
  WILL_BE_DELETED: '<b>क्या आप निश्चित हैं?</b><br>परिवार के सदस्य का विवरण हटा दिया जाएगा',
  NOT_DELETED: 'यह रिकॉर्ड हटाया नहीं गया',
  BACK_IN_CAPITALS: 'वापस',
  WILL_BE_LOST: 'क्या आप वाकई बाहर निकलना चाहते हैं?<br>जो सहेजा नहीं गया है, वह मिट जाएगा',
  NOT_SAVED: 'सहेजा नहीं जा सका।',
  TOO_MANY: {
    Parent: 'यह रिश्ता पहले ही जोड़ा जा चुका है',
    Child: '2 से ज़्यादा बच्चे नहीं जोड़े जा सकते',
    Spouse: '2 से ज़्यादा जीवनसाथी नहीं जोड़े जा सकते',
  },
}

export const familyLocale = { IN_En, IN_Hi }
