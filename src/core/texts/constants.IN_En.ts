import { Common, Global } from './constantsShared'

// Keys that no screen reads stand in `reference/constantsUnread.IN_En.ts`.
export default {
  Common,

  Global: {
    ...Global,
    MASK_TEXT_PLEASEWAIT: 'Please Wait',
    ID_6_DIGIT_PINCODE: 'Please enter 6 digit Pin code!  ',
    ID_NO_DETAILS_FOR_GIVEN_CRITERIA: ' Details are not available for the given search criteria',
    ID_ENTER_SEARCH_CRITERIA: 'Please enter your search criteria',
    ID_PWD_REQUIREMENTS_LABEL: 'Password Guidelines',
    Regex_policynumber_text: 'Policy number is invalid',
  },

  CommonForApps: {
    ID_NETWORK_FAILURE_STATUS: 'Server error',
    ID_NETWORK_FAILURE_MESSAGE: 'Unable to Connect the service, Please try again later',
  },
}
