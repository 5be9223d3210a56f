/*
 * Adds rule types to the `checks` that the forms' validation shares. Two tables pair a test with
 * its message, and `install` turns a table into a function that wraps each pair as a check and
 * writes it into `checks` under its name. Nothing is registered until `init` or `initVTypes` is
 * called, and where both are, the later call wins for `age`, the one name in both tables. A check
 * skips empty values, runs the test on the value as text and returns either undefined or a
 * message.
 */
import { calAge, checkDateOrNot, toDate } from '#core/formats/dates'
import { checks, type Rule, type Values } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { constants } from '../texts/tables'

const { Common, CommonForApps } = locale.getConfigs(constants)
const messages = locale.getConfigs({
  IN_En: {
    age: 'age can not be less than 18 years',
    passwordsDiffer: "Passwords don't match.",
    passwordStrength: 'Password is not matching the requirements.',
    zipUSA: 'Please enter a valid zip code.Ex: 55416 or 12201-7050',
    zipUK: 'Please enter a valid postal code. Ex: GL20 8NX or KY8 6SM or T5 5NX',
    zipCanada: 'Please enter a valid postal code. Ex: M4X 1L8',
    zip: 'Please enter a valid zip code',
    skypeId: 'Please enter valid skype id',
    oldDateTime: 'Select a date first / Old Date-Time',
    within90Days: 'Should be today or within 90 days (mm/dd/yyyy)',
  },
  IN_Hi: {
    age: 'आयु 18 वर्ष से कम नहीं हो सकती',
    passwordsDiffer: 'दोनों पासवर्ड एक जैसे नहीं हैं।',
    passwordStrength: 'पासवर्ड आवश्यक नियमों के अनुसार नहीं है।',
    zipUSA: 'कृपया मान्य ज़िप कोड दर्ज करें। उदाहरण: 55416 या 12201-7050',
    zipUK: 'कृपया मान्य पोस्टल कोड दर्ज करें। उदाहरण: GL20 8NX, KY8 6SM या T5 5NX',
    zipCanada: 'कृपया मान्य पोस्टल कोड दर्ज करें। उदाहरण: M4X 1L8',
    zip: 'कृपया मान्य ज़िप कोड दर्ज करें',
    skypeId: 'कृपया मान्य स्काइप आईडी दर्ज करें',
    oldDateTime: 'पहले तारीख चुनें / तारीख और समय बीत चुके हैं',
    within90Days: 'तारीख आज की या अगले 90 दिनों के भीतर की होनी चाहिए (mm/dd/yyyy)',
  },
})

/**
 * A new type needs its name here before either table accepts it. The tables are partial, so a name
 * left out of both raises no type error.
 */
type Name =
  | 'age'
  | 'password'
  | 'newPassword'
  | 'passwordStrength'
  | 'zip'
  | 'zipAddress'
  | 'phone'
  | 'skypeId'
  | 'oldDateTime'
  | 'dateValidation'
  | 'alphaNumericWithSpaceAndPeriod'
  | 'numeric'
  | 'phonenumbercheck'
  | 'pwd'
  | 'newPwd'
  | 'confirmpass'
  | 'currentpwd'

/**
 * Merges the names into the core's own interface, so that `checks[type]` can be assigned below.
 */
declare module '#core/forms/rules' {
  /** These are there once they are installed. */
  interface Checks extends Partial<Record<Name, Check>> {}
}

/** A rule may name other fields of the form: that of the dialling code, or that of the date. */
interface FieldRule extends Rule {
  /**
   * The name of a field, not the code itself: with 'code', the `phone` test reads `record.code`
   * and finds, say, '+91'.
   */
  countryCode?: string
  /**
   * Read by `oldDateTime` alone. `dateValidation` takes its date from `lead_Date` whatever stands
   * here.
   */
  dateName?: string
  /** Set on the field that repeats a password. */
  initialPassField?: boolean
}

/** Whether a value passes, and what to say when it doesn't. */
type VType = [
  test: (text: string, rule: FieldRule, record: Values) => boolean | undefined,
  message: string | ((record: Values) => string | undefined),
]

/**
 * In milliseconds, the unit of `Date.now()` and `getTime()`.
 */
const minute = 60_000

/**
 * The keys must equal the field's text, plus sign included. '+971' has no entry, so even '12'
 * passes with it.
 */
const phoneNumbers: Record<string, RegExp> = {
  '+1': Common.USA_PhoneNoRegEx,
  '+44': Common.UK_PhoneNoRegEx,
  '+91': Common.India_PhoneNoRegEx,
}

/**
 * Keyed by the exact text of the form's `country`. The UK pattern allows four shapes before the
 * space, as in T5, GL20, W1A and SW1A, and the letters allowed differ by position: SW1C fails
 * because C may not stand fourth. The space is required there but optional for Canada.
 */
const zipCodes: Record<string, { pattern: RegExp; message: string }> = {
  USA: {
    pattern: /^\d{5}(-\d{4})?$/,
    message: messages.zipUSA,
  },
  UK: {
    pattern:
      /^[A-PR-UWYZ](\d\d?|[A-HK-Y]\d\d?|\d[A-HJKSTUW]|[A-HK-Y]\d[ABEHMNPRVWXY])\s\d[ABD-HJLNP-UW-Z]{2}$/i,
    message: messages.zipUK,
  },
  Canada: {
    pattern: /^[ABCEGHJ-NPRSTVXY]\d[ABCEGHJ-NPRSTV-Z]\s?\d[ABCEGHJ-NPRSTV-Z]\d$/i,
    message: messages.zipCanada,
  },
}
/** Other countries' codes, and numbers with other dialling codes, are taken as they are. */
const zipCode = ({ country }: Values) => zipCodes[String(country)]
/**
 * For a country without an entry the whole chain gives undefined, which `??` turns into a pass. A
 * false from the pattern stays false.
 */
const isZipCode: VType[0] = (text, _rule, record) => zipCode(record)?.pattern.test(text) ?? true

/**
 * The tests may rely on a text that isn't empty, since `install` lets empty values through before
 * calling them. Those that compare passwords do so only if the rule sets `initialPassField`, so
 * the first password field can carry the same type and pass.
 */
const types: Partial<Record<Name, VType>> = {
  age: [text => calAge(text) >= 18, messages.age],
  password: [
    (text, rule, record) => !rule.initialPassField || text === record.password,
    messages.passwordsDiffer,
  ],
  newPassword: [
    (text, rule, record) => !rule.initialPassField || text === record.newPassword,
    messages.passwordsDiffer,
  ],
  passwordStrength: [text => Common.Qev_Regex_Input_PWD.test(text), messages.passwordStrength],
  zip: [isZipCode, record => zipCode(record)?.message],
  zipAddress: [isZipCode, messages.zip],
  phone: [
    (text, rule, record) => phoneNumbers[String(record[rule.countryCode ?? ''])]?.test(text) ?? true,
    Common.India_PhoneNo_vType,
  ],
  skypeId: [text => /^[a-z][a-z0-9,\-_.]{5,31}$/i.test(text), messages.skypeId],
  oldDateTime: [
    (_text, rule, record) => {
      // A time that is empty or malformed doesn't match, which leaves both parts undefined. They
      // become NaN, and so does `time`, and since a comparison with NaN is false the field fails.
      const [, hours, minutes] = /^(\d\d?):(\d\d)$/.exec(String(record.lead_Time)) ?? []
      const time = toDate(record[rule.dateName ?? ''] as string).setHours(Number(hours), Number(minutes))
      // Five minutes of grace, counted from the start of the current minute. At 12:00:30 the limit
      // is 11:55:00, so 11:56 passes and 11:54 doesn't. Without the rounding, 11:55 would be
      // refused halfway through the minute.
      return time >= Math.floor(Date.now() / minute) * minute - 5 * minute
    },
    messages.oldDateTime,
  ],
  dateValidation: [
    (_text, _rule, { lead_Date }) => {
      // Counted from last midnight rather than from now, so that today gives 0 and not a negative
      // fraction. On 3 August, 01/11/2020 gives 90.
      const days =
        (toDate(lead_Date as string).getTime() - new Date().setHours(0, 0, 0, 0)) / (24 * 60 * minute)
      // Both ends are included. An invalid date gives NaN and fails.
      return days >= 0 && days <= 90
    },
    messages.within90Days,
  ],
  alphaNumericWithSpaceAndPeriod: [
    text => Common.Regex_AlphaNumericWithSpaceAndPeriod.test(text),
    CommonForApps.ID_ALPHANUMERIC_error,
  ],
  numeric: [text => Common.Regex_Numeric.test(text), CommonForApps.ID_NUMERIC_error],
  /** A number with its area code, around or after which a bracket or a point may stand. */
  phonenumbercheck: [text => /^\d+[[.]?\d+\]?\d{9}$/.test(text), Common.India_PhoneNo_vType],
}

/** The types of forms whose fields have shorter names. What they say is the form's own. */
const shortTypes: Partial<Record<Name, VType>> = {
  age: [text => !checkDateOrNot(toDate(text)) || calAge(text) >= 18, ''],
  pwd: [(text, rule, record) => !rule.initialPassField || text === record.pwd, ''],
  newPwd: [(text, rule, record) => !rule.initialPassField || text === record.newPwd, ''],
  confirmpass: [(text, _rule, record) => text === record.pwd, ''],
  currentpwd: [(text, _rule, record) => text !== record.oldpwd, ''],
}

/**
 * Returns a function instead of installing at once, so that importing this module leaves `checks`
 * as it was.
 */
const install = (set: Partial<Record<Name, VType>>) => () => {
  // `Object.entries` types its keys as plain strings, hence the cast.
  for (const [type, [test, message]] of Object.entries(set) as [Name, VType][])
    checks[type] = (value, rule, record) => {
      // An empty field passes, so a form that demands an answer needs a presence rule as well. An
      // undefined from a test counts as a failure.
      if (!value || test(String(value), rule, record)) return undefined
      // The rule's own message goes first, even an empty one, as `??` replaces only null and
      // undefined. For '1234' with the country USA and no message in the rule, the function in
      // `zip` supplies the American text.
      return rule.message ?? (typeof message === 'string' ? message : message(record))
    }
}

/** Further types of rules, for forms that need them. An empty field passes them all. */
export const VTypes = { init: install(types), initVTypes: install(shortTypes) }
