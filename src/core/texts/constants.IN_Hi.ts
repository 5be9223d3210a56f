import type english from './constants.IN_En'
import { Common, CommonForApps, Global } from './constantsShared'

export default {
  Common: {
    ...Common,
    India_PhoneNo_vType: 'कृपया मान्य फ़ोन नंबर दर्ज करें',
  },

  Global: {
    ...Global,
    MASK_TEXT_PLEASEWAIT: 'कृपया प्रतीक्षा करें',
    ID_CUST_EDIT_PERSONALINFO_FAILURE_HEADER: 'चेतावनी',
    ID_6_DIGIT_PINCODE: 'कृपया 6 अंकों का पिन कोड दर्ज करें!  ',
    ID_NO_DETAILS_FOR_GIVEN_CRITERIA: ' इस खोज के लिए कोई विवरण नहीं मिला',
    ID_ENTER_SEARCH_CRITERIA: 'कृपया बताएं कि क्या खोजना है',
    ID_DIRECTIONS_REQUEST_AVAILABLE: 'दिशा-निर्देश नहीं मिल सके, कारण: ',
    ID_PWD_REQUIREMENTS_LABEL: 'पासवर्ड संबंधी निर्देश',
    Regex_policynumber_text: 'पॉलिसी नंबर मान्य नहीं है',
  },

  CommonForApps: {
    ...CommonForApps,
    ID_NETWORK_FAILURE_STATUS: 'सर्वर त्रुटि',
    ID_NETWORK_FAILURE_MESSAGE: 'सेवा से कनेक्ट करने में असमर्थ',
    ID_ERRORS_IN_YOUR_INPUT: 'आपकी प्रविष्टि में त्रुटियां हैं',
    ID_ALERT_MESSAGE_OK: 'ठीक',
    ID_ALPHANUMERIC_error: 'कृपया केवल अक्षर और अंक दर्ज करें',
    ID_NUMERIC_error: 'कृपया केवल अंक दर्ज करें',
    ID_COMMON_ZIP_LABEL_USA: 'ज़िप कोड',
    ID_COMMON_ZIP_LABEL_UK: 'पोस्टल कोड',
    ID_COMMON_ZIP_LABEL_CANADA: 'पोस्टल कोड',
    ID_COMMON_ZIP_LABEL_USA_ERROR: 'ज़िप कोड अनिवार्य है',
    ID_COMMON_ZIP_LABEL_UK_ERROR: 'पोस्टल कोड अनिवार्य है',
    ID_COMMON_ZIP_LABEL_CANADA_ERROR: 'पोस्टल कोड अनिवार्य है',
  },
} satisfies typeof english
