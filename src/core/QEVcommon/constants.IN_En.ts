/**
 * English values in three groups, which constants.ts offers beside the Hindi ones; callers pick
 * the language with locale.getConfigs(constants), as mask.ts does for its waiting text. The phone
 * pattern declared first serves the USA, Canada and India: ten digits, the first not zero, with
 * blanks allowed around them, so '1234567890' matches and '0123456789' doesn't. Matching trims
 * nothing, so the blanks stay in the value. The UK pattern also takes one leading zero. A password
 * has 6 to 16 characters, one letter or digit and then 5 to 15 more, among them a small letter, a
 * capital, a digit and a listed sign.
 */
const phoneNumber = /^(?:\s*)[1-9]{1}\d{9}(?:\s*)$/

/** English. Keys that no screen reads stand in `constantsUnread.IN_En.ts`. */
export default {
  Common: {
    Regex_pan: /^[A-Za-z]{5}(?!0{4})\d{4}[A-Za-z]{1}$/,
    Regex_Passport: /^[a-zA-Z]{1}[0-9]{7,9}$/,
    Regex_Passport_International: /^(?!^0+$)[a-zA-Z0-9]{3,20}$/,
    Regex_policynumber: /^[1-9][0-9]{6,9}$/,
    Regex_Numeric: /^[0-9]+$/,
    Regex_AlphaNumericWithSpaceAndPeriod: /^[a-zA-Z0-9\s.]+$/,
    Qev_Regex_Input_PWD:
      /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[!@#$%&*()_])[a-zA-Z0-9][a-zA-Z0-9!@#$%&*()_]{5,15}$/,
    Input_AlphaNumeric: /[a-zA-Z0-9]/,

    US_PhoneCountryCode: '+1',
    UK_PhoneCountryCode: '+44',
    CA_PhoneCountryCode: '+1',
    IN_PhoneCountryCode: '+91',
    USA_PhoneNoRegEx: phoneNumber,
    UK_PhoneNoRegEx: /^(?:\s*)[0]?[1-9]{1}[0-9]{9}(?:\s*)$/,
    Canada_PhoneNoRegEx: phoneNumber,
    India_PhoneNoRegEx: phoneNumber,
    UK_PhoneNoFormat: '244',
    India_PhoneNo_vType: 'Please enter a valid phone number',

    ID_Register_Passport_maxLength: 10,
    ID_Register_premium_maxLength: 11,
    ID_Register_Pan_maxLength: 10,
    ID_Register_policynumber_maxLength: 9,
  },

  Global: {
    DateFormat: 'd/m/Y',
    DateFormatPlaceholder: 'DD/MM/YYYY',
    DateFormatForServer: 'Y-m-d',
    ThousandSeperator: ',',
    DecimalSeperator: '.',
    DecimalPlaces: '2',
    Currency: '₹',
    PhoneNoFormat: '334',
    PhoneFormatSeperator: '-',
    PhoneFormatSeperatorRegex: /-/g,
    zipFormat: '6',
    CountryName: 'India',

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
    ID_Header_Content_Type: 'application/json',
    ID_Header_Channel: 'TEST',
    ID_Header_App_Id: 'TUZ',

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
