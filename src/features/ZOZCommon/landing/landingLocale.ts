/**
 * Holds the texts of the list of saved quotes and of its search, in English and in Hindi.
 * `locale.getConfigs` takes both sets and returns the texts that the screens read. `MISSING` and
 * `INVALID` are keyed by search criterion, so the search window finds a message with the criterion
 * itself; a search by date has no entry, as no text is typed for it.
 */
const IN_En = {
  DATE: 'ZOZ Date : ',
  BUY: 'Buy',
  NEW: 'New Quote',
  SEARCH: 'Search',
  SHOW_ALL: 'Show all quotes',

  NO_CRITERION: 'Please select search criteria',
  NO_FROM_DATE: 'Please select From Date',
  NO_TO_DATE: 'Please select To Date',
  FROM_IN_FUTURE: 'From date cannot be greater than current date',
  TO_IN_FUTURE: 'To date cannot be greater than current date',
  FROM_AFTER_TO: 'From date cannot be greater than To date',
  MISSING: { ZOZApplicationID: 'Please enter Quote Number', ZOZApplicantName: 'Please enter Insured Name' },
  INVALID: {
    ZOZApplicationID: 'Please enter valid Quote Number',
    ZOZApplicantName: 'Please enter valid Insured Name',
  },
  NOTHING_FOUND: 'No application details found',
  NO_RESULT: 'Unable to retrive data, please try again later',
}

/**
 * Has the type of the English set, so a text that is missing here, or that exists only here, fails
 * to compile.
 */
const IN_Hi: typeof IN_En = {
  DATE: 'कोटेशन की तारीख : ',
  BUY: 'खरीदें',
  NEW: 'नया कोटेशन',
  SEARCH: 'खोजें',
  SHOW_ALL: 'सभी कोटेशन दिखाएं',

  NO_CRITERION: 'कृपया चुनें कि किससे खोजना है',
  NO_FROM_DATE: 'कृपया शुरू की तारीख चुनें',
  NO_TO_DATE: 'कृपया आखिरी तारीख चुनें',
  FROM_IN_FUTURE: 'शुरू की तारीख आज के बाद की नहीं हो सकती',
  TO_IN_FUTURE: 'आखिरी तारीख आज के बाद की नहीं हो सकती',
  FROM_AFTER_TO: 'शुरू की तारीख आखिरी तारीख के बाद की नहीं हो सकती',
  MISSING: {
    ZOZApplicationID: 'कृपया कोटेशन नंबर दर्ज करें',
    ZOZApplicantName: 'कृपया बीमित व्यक्ति का नाम दर्ज करें',
  },
  INVALID: {
    ZOZApplicationID: 'कृपया सही कोटेशन नंबर दर्ज करें',
    ZOZApplicantName: 'कृपया बीमित व्यक्ति का सही नाम दर्ज करें',
  },
  NOTHING_FOUND: 'कोई कोटेशन नहीं मिला',
  NO_RESULT: 'जानकारी नहीं मिल सकी, कृपया थोड़ी देर बाद फिर से प्रयास करें',
}

export const landingLocale = { IN_En, IN_Hi }
