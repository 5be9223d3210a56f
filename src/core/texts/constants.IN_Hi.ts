/*
 * Gives Hindi texts under the keys of the English ones, while patterns and formats come from the
 * shared module. The closing `satisfies` makes a missing key a type error, and the type import
 * loads nothing.
 */
import type english from './constants.IN_En'
import { Common, Global } from './constantsShared'

export default {
  Common,

  Global: {
    ...Global,
    MASK_TEXT_PLEASEWAIT: 'कृपया प्रतीक्षा करें',
    ID_6_DIGIT_PINCODE: 'कृपया 6 अंकों का पिन कोड दर्ज करें!  ',
    ID_NO_DETAILS_FOR_GIVEN_CRITERIA: ' इस खोज के लिए कोई विवरण नहीं मिला',
    ID_ENTER_SEARCH_CRITERIA: 'कृपया बताएं कि क्या खोजना है',
    ID_PWD_REQUIREMENTS_LABEL: 'पासवर्ड दिशानिर्देश',
    Regex_policynumber_text: 'पॉलिसी नंबर मान्य नहीं है',
  },

  CommonForApps: {
    ID_NETWORK_FAILURE_STATUS: 'सर्वर त्रुटि',
    ID_NETWORK_FAILURE_MESSAGE: 'सेवा से कनेक्ट करने में असमर्थ',
  },
} satisfies typeof english
