/** The patterns and formats of the constants that are the same in every language. */

export const Common = {
  Regex_pan: /^[A-Za-z]{5}(?!0{4})\d{4}[A-Za-z]{1}$/,
  Regex_Passport: /^[a-zA-Z]{1}[0-9]{7,9}$/,
  Regex_Passport_International: /^(?!^0+$)[a-zA-Z0-9]{3,20}$/,
  Regex_policynumber: /^[1-9][0-9]{6,9}$/,
  Qev_Regex_Input_PWD:
    /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[!@#$%&/*()_])[a-zA-Z0-9][a-zA-Z0-9!@#$%&/*()_]{5,15}$/,

  IN_PhoneCountryCode: '+91',

  ID_Register_Passport_maxLength: 10,
  ID_Register_Pan_maxLength: 10,
  ID_Register_policynumber_maxLength: 9,
}

export const Global = {
  DateFormatPlaceholder: 'DD/MM/YYYY',
  DecimalPlaces: '2',
  Currency: '₹',
}
