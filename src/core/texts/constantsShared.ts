/** The patterns, formats and header values of the constants that are the same in every language. */

const phoneNumber = /^(?:\s*)[1-9]{1}\d{9}(?:\s*)$/

export const Common = {
  Regex_pan: /^[A-Za-z]{5}(?!0{4})\d{4}[A-Za-z]{1}$/,
  Regex_Passport: /^[a-zA-Z]{1}[0-9]{7,9}$/,
  Regex_Passport_International: /^(?!^0+$)[a-zA-Z0-9]{3,20}$/,
  Regex_policynumber: /^[1-9][0-9]{6,9}$/,
  Regex_Numeric: /^[0-9]+$/,
  Regex_AlphaNumericWithSpaceAndPeriod: /^[a-zA-Z0-9\s.]+$/,
  Qev_Regex_Input_PWD:
    /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[!@#$%&/*()_])[a-zA-Z0-9][a-zA-Z0-9!@#$%&/*()_]{5,15}$/,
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

  ID_Register_Passport_maxLength: 10,
  ID_Register_premium_maxLength: 11,
  ID_Register_Pan_maxLength: 10,
  ID_Register_policynumber_maxLength: 9,
}

export const Global = {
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
}

export const CommonForApps = {
  ID_Header_Content_Type: 'application/json',
  ID_Header_Channel: 'TEST',
  ID_Header_App_Id: 'TUZ',
}
