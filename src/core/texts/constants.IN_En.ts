import { Common, CommonForApps, Global } from './constantsShared'

// Keys that no screen reads stand in `reference/constantsUnread.IN_En.ts`.
export default {
  Common: {
    ...Common,
    India_PhoneNo_vType: 'Please enter a valid phone number',
  },

  Global: {
    ...Global,
    MASK_TEXT_PLEASEWAIT: 'Please Wait',
    ID_CUST_EDIT_PERSONALINFO_FAILURE_HEADER: 'Alert',
    ID_6_DIGIT_PINCODE: 'Please enter 6 digit Pin code!  ',
    ID_NO_DETAILS_FOR_GIVEN_CRITERIA: ' Details are not available for the given search criteria',
    ID_ENTER_SEARCH_CRITERIA: 'Please enter your search criteria',
    ID_DIRECTIONS_REQUEST_AVAILABLE: 'Directions request failed due to ',
    ID_PWD_REQUIREMENTS_LABEL: 'Password Guidelines',
    Regex_policynumber_text: 'Policy number is invalid',
  },

  CommonForApps: {
    ...CommonForApps,
    ID_NETWORK_FAILURE_STATUS: 'Server error',
    ID_NETWORK_FAILURE_MESSAGE: 'Unable to Connect the service, Please try again later',
    ID_ERRORS_IN_YOUR_INPUT: 'Errors in your input',
    ID_ALERT_MESSAGE_OK: 'OK',
    ID_ALPHANUMERIC_error: 'Please enter only alpha-numeric characters',
    ID_NUMERIC_error: 'Please enter only numeric characters',
    ID_COMMON_ZIP_LABEL_USA: 'Zip',
    ID_COMMON_ZIP_LABEL_UK: 'Postal Code',
    ID_COMMON_ZIP_LABEL_CANADA: 'Postal Code',
    ID_COMMON_ZIP_LABEL_USA_ERROR: 'Zip is mandatory',
    ID_COMMON_ZIP_LABEL_UK_ERROR: 'Postal Code is mandatory',
    ID_COMMON_ZIP_LABEL_CANADA_ERROR: 'Postal Code is mandatory',
  },
}
