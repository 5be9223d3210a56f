/*
 * Turns tables of English and Hindi texts into the text of plain scripts that define global
 * constructor functions. The imported tables are merged, trimmed with `pick` and `omit`, written
 * out as code by `source` and wrapped by `translator`; the result is an object of script texts by
 * path. All of this happens once, on import, so a value that can't be written out stops whatever
 * imports the module. In the browser, `getLocale` in the locale script picks a constructor by
 * language id and keeps the one object it makes.
 */
import english from '#core/texts/constants.IN_En'
import hindi from '#core/texts/constants.IN_Hi'
import unreadEnglish from './constantsUnread.IN_En'
import unreadHindi from './constantsUnread.IN_Hi'

/*
 * The older, global form of the constants: plain scripts in `VLCore/translators`, which the build writes and no
 * page of this portal loads.
 */

type Group = Record<string, unknown>

/**
 * A name that the group lacks still gets an entry, with the value undefined. `source` then throws
 * on it, since `JSON.stringify(undefined)` is no string, so a misspelt name ends the build rather
 * than dropping a text. Splitting at white space lets a list run over several lines.
 */
const pick = (group: Group, keys: string): Group =>
  Object.fromEntries(keys.split(/\s+/).map(key => [key, group[key]]))

/**
 * Unlike `pick`, this passes over names that the group lacks: a misspelt one leaves its text in
 * the script without notice.
 */
const omit = (group: Group, keys: string): Group =>
  Object.fromEntries(Object.entries(group).filter(([key]) => !keys.split(/\s+/).includes(key)))

/**
 * Without the g flag only the first four digits in a row change: `© 2020 to 2024` with 2016
 * becomes `© 2016 to 2024`. A text without four such digits stays as it is.
 */
const withYear = (text: string, year: number) => text.replace(/\d{4}/, String(year))

/**
 * Where both tables have a key, the one spread last wins, here the unread one.
 */
const Common = { ...english.Common, ...unreadEnglish.Common }
const Global = {
  ...english.Global,
  ...unreadEnglish.Global,
  QEV_APP_COPY_RIGHTS_FOOTER: withYear(unreadEnglish.Global.QEV_APP_COPY_RIGHTS_FOOTER, 2016),
}
const CommonForApps = { ...english.CommonForApps, ...unreadEnglish.CommonForApps }

const claimNumbers =
  'DEATH_CLAIM_SR_NO HOSPITALIZATION_CLAIM_SR_NO SURVIVALBENEFIT_CLAIM_SR_NO MATURITYBENEFIT_CLAIM_SR_NO'

/**
 * What the base constructor sets, and so what both languages share. The two password texts left
 * out of `Common` return under longer names. `Qev_Regex_Input_Password` takes 8 to 16 characters,
 * the first a letter or digit, with a capital, a digit and a listed sign among them;
 * `Regex_Passport` takes `A12 34567`, with or without the space.
 */
const commonObject = {
  Common: {
    ...omit(
      Common,
      `India_PhoneNo_vType Input_PWD Input_PWD_QEV Qev_Input_Mobile_Regex_NRI Qev_Regex_Input_PWD
      Regex_NumericWithAsterisk Regex_Passport_International Regex_Passport_text Regex_pan_text`,
    ),
    Input_Password: Common.Input_PWD,
    Input_Password_QEV: Common.Input_PWD_QEV,
    Qev_Regex_Input_Password:
      /^(?=.*[A-Z])(?=.*\d)(?=.*[!@#$%&*()\-_])[a-zA-Z0-9][a-zA-Z0-9!@#$%&*()\-_]{7,15}$/,
    Regex_Passport: /^[A-PR-WY][0-9]{2} ?[0-9]{5}$/,
    Regex_pan: /^[A-Za-z]{5}\d{4}[A-Za-z]{1}$/,
  },
  CommonForApps: omit(
    CommonForApps,
    `${claimNumbers} ID_COMMON_LASTNAME_LABEL_INDIA
    ID_COMMON_ZIP_LABEL_CANADA ID_COMMON_ZIP_LABEL_UK ID_COMMON_ZIP_LABEL_USA
    ID_COMMON_ZIP_LABEL_CANADA_ERROR ID_COMMON_ZIP_LABEL_UK_ERROR ID_COMMON_ZIP_LABEL_USA_ERROR
    ${Object.keys(CommonForApps)
      .filter(key => key.startsWith('ID_Customer_Landing_to_Policy_Navigation_List_Menu_'))
      .join(' ')}`,
  ),
  Global: pick(
    Global,
    `ID_SEARCH_BY_PINCODE ID_SEARCH_PINCODE_STATE_CITY ID_SEARCH_PINCODE_CITY ID_SELECT_OFFICE_TYPE
    Regex_policynumber_text ID_DASHBOARD_LEFTMENU_DOCTORLOCATOR ID_DASHBOARD_LEFTMENU_AGENTLOCATOR
    ID_DASHBOARD_LEFTMENU_OFFICELOCATOR ID_6_DIGIT_PINCODE ID_NO_DETAILS_FOR_GIVEN_CRITERIA
    ID_ENTER_SEARCH_CRITERIA ID_DIRECTIONS_REQUEST_AVAILABLE ID_NO_RECORDS
    ID_CUST_EDIT_PERSONALINFO_FAILURE_HEADER`,
  ),
  Quotes: {},
  EnableApp: unreadEnglish.EnableApp,
  ConsoleFlag: unreadEnglish.ConsoleFlag,
}

/**
 * These groups replace the base's groups of the same name as a whole, without merging; `Common`,
 * `Quotes` and the flags stay as the base set them. `Country` and the texts after it stand behind
 * the spread so that they win.
 */
const englishObject = {
  Global: {
    ...Global,
    Country: 'India',
    ZipErrorText_India: 'Please enter a valid Postal code. Ex: 500019',
    Regex_pan_text: 'Please enter a valid PAN number',
  },
  CommonForApps: omit(
    CommonForApps,
    `${claimNumbers} ID_ALPHA_error ID_HEADER_DC_BEN_PEC_ALLOC ID_Header_Cache_Control ID_Header_DocName`,
  ),
}

/**
 * English comes first in each group, so a text that has no Hindi form falls back to it. What
 * `englishObject` leaves out of `CommonForApps` has to be left out of the unread Hindi texts
 * again, or the spread would bring it back.
 */
const hindiObject = {
  Global: { ...Global, ...hindi.Global, ...omit(unreadHindi.Global, 'QEV_APP_COPY_RIGHTS_FOOTER') },
  CommonForApps: {
    ...englishObject.CommonForApps,
    ...hindi.CommonForApps,
    ...omit(unreadHindi.CommonForApps, 'ID_Header_Cache_Control ID_Header_DocName'),
    ID_Footer_CopyRight: withYear(unreadHindi.CommonForApps.ID_Footer_CopyRight, 2018),
    ID_Footer_Version_Text: withYear(unreadHindi.CommonForApps.ID_Footer_Version_Text, 2018),
  },
}

/** The second definition, alike for both languages. */
const secondObject = {
  Global: {
    ...pick(
      Global,
      `ThousandSeperator DecimalSeperator ThousandSeperatorRegex DecimalSeperatorRegex DateFormat AltDateFormat
      DateFormatPlaceholder PhoneNoFormat ValidPhoneFormatMessage PhoneFormatSeperator PhoneFormatSeperatorRegex
      PhoneNoRegEx zipRegex zipSplitBy TimeFormat TimeFormatSeperatorRegex TimeFormatSeperator CurrencyRegExp
      CurrencyRegExpText DecimalPlaces CountryCode WeightUnit`,
    ),
    testingLocale_login: 'IND_Login',
    Country: 'INDIA',
    CountryName: 'INDIA',
    Currency: 'INR',
    DatePickerSlotOrder: ['month', 'day', 'year'],
    zipFormat: '54',
    CurrencyImageClass: 'yuq-ico fa fa-inr yuq-clsAddBg ',
    ZipErrorText: 'Please enter a valid zip code. Ex: 500019',
    HeightUnit: 'Inches',
  },
}

/**
 * Holds the year of the build, so `source` recognises only texts that name that same year.
 */
const thisYear = `© ${new Date().getFullYear()}`

/** A value as script text. A text of the current year takes the year in which the script runs. */
function source(value: unknown): string {
  // This has to come before the test for objects: a RegExp is one, and would be written as `{}`.
  // Its string form is a valid literal.
  if (value instanceof RegExp) return String(value)
  // Built in 2026, `"© 2026 QEV"` becomes `"© " + new Date().getFullYear() + " QEV"`: the
  // replacement closes the quoted text and opens it again. Only the first match in a value
  // changes.
  if (typeof value !== 'object' || Array.isArray(value)) {
    return JSON.stringify(value).replace(thisYear, '© " + new Date().getFullYear() + "')
  }
  // Keys are written without quotes, so each must be a valid property name in a script. A null
  // value would get this far and throw in `Object.entries`.
  return `{\n${Object.entries(value as Group)
    .map(([key, each]) => `    ${key}: ${source(each)},\n`)
    .join('')}  }`
}

/**
 * The base runs first, on the same `this`, so that the groups assigned after it win. A script that
 * names a base doesn't define it: the function must be loaded by the time someone calls the
 * constructor.
 */
const translator = (name: string, groups: Group, base = '') =>
  `function ${name}() {\n${base && `  ${base}.call(this)\n`}${Object.entries(groups)
    .map(([group, values]) => `  this.${group} = ${source(values)}\n`)
    .join('')}}\n`

/**
 * `isdefault` holds text, and `'false'` counts as true in a plain test, hence the comparison with
 * `'true'`. Once `localeObj` is set, a new `yuqLocaleValue` has no effect until the page loads
 * again.
 */
const localeScript = `var localeObj
var locales = {
  data: [
    { langName: 'English', countryName: 'IN', langId: 'IN_En', isdefault: 'true' },
    { langName: 'हिंदी', countryName: 'IN', langId: 'IN_Hi', isdefault: 'false' },
  ],
}
var langIdList = { IN_En: 'IN_En', IN_Hi: 'IN_Hi' }

function getLocale() {
  if (!localeObj) {
    if (!sessionStorage.getItem('yuqLocaleValue')) sessionStorage.setItem('yuqLocaleValue', getDefaultCountry())
    localeObj = createLocaleObj(sessionStorage.getItem('yuqLocaleValue'))
  }
  return localeObj
}

function createLocaleObj(langId) {
  if (langId === langIdList.IN_En) return new Translator_en_IN()
  if (langId === langIdList.IN_Hi) return new Translator_hi_IN()
}

function getDefaultCountry() {
  var language = locales.data.find(each => each.isdefault === true || each.isdefault === 'true')
  return language && language.langId
}
`

/** The scripts' texts by their path in `VLCore/translators`. */
export const translatorScripts = {
  'Locale.js': localeScript,
  'translator_Common/Translator_en_Common.js': [
    translator('Translator_en_Common', commonObject),
    translator('Translator_en_IN', englishObject, 'Translator_en_Common'),
    translator('Translator_hi_IN', hindiObject, 'Translator_en_Common'),
  ].join('\n'),
  'translator_IN/Translator_en_IN.js': translator('Translator_en_IN', secondObject, 'Translator_en_Common'),
  'translator_IN/Translator_hi_IN.js': translator('Translator_hi_IN', secondObject, 'Translator_en_Common'),
}
