/** The patterns, formats and header values among the constants that no screen reads. They are the same in every language. */

const phoneNumber = /^(?:\s*)[1-9]{1}\d{9}(?:\s*)$/

export const Common = {
  Regex_Numeric: /^[0-9]+$/,
  Regex_AlphaNumericWithSpaceAndPeriod: /^[a-zA-Z0-9\s.]+$/,
  Input_AlphaNumeric: /[a-zA-Z0-9]/,
  US_PhoneCountryCode: '+1',
  UK_PhoneCountryCode: '+44',
  CA_PhoneCountryCode: '+1',
  USA_PhoneNoRegEx: phoneNumber,
  UK_PhoneNoRegEx: /^(?:\s*)[0]?[1-9]{1}[0-9]{9}(?:\s*)$/,
  Canada_PhoneNoRegEx: phoneNumber,
  India_PhoneNoRegEx: phoneNumber,
  UK_PhoneNoFormat: '244',
  ID_Register_premium_maxLength: 11,
}

export const Global = {
  DateFormat: 'd/m/Y',
  DateFormatForServer: 'Y-m-d',
  ThousandSeperator: ',',
  DecimalSeperator: '.',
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
