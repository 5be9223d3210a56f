import { locale } from '#core/texts/locale'

const english = {
  date: 'Not a valid date. It must be in the format DD/MM/YYYY',
  dateBetween: 'Please enter date between {0} and {1}',
  mobileLength: 'Please enter maximum {0} digits mobile number',
  present: 'Must be present',
  between: 'The field value should be between {0} and {1}',
  atLeast: 'The field value should be at least {0}',
  atMost: 'The field value should be at most {0}',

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
}

const hindi: typeof english = {
  date: 'यह तारीख मान्य नहीं है। तारीख DD/MM/YYYY के रूप में लिखें',
  dateBetween: 'कृपया {0} और {1} के बीच की तारीख दर्ज करें',
  mobileLength: 'कृपया अधिकतम {0} अंकों का मोबाइल नंबर दर्ज करें',
  present: 'यह जानकारी आवश्यक है',
  between: 'यह संख्या {0} और {1} के बीच होनी चाहिए',
  atLeast: 'यह संख्या कम से कम {0} होनी चाहिए',
  atMost: 'यह संख्या अधिक से अधिक {0} होनी चाहिए',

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
}

/** What a rule says that has no text of its own. */
export const ruleTexts = locale.getConfigs({ IN_En: english, IN_Hi: hindi })

/** Puts values into the places {0} and {1} of a text. */
export const filled = (text: string, ...values: unknown[]): string =>
  text.replace(/\{(\d)\}/g, (_, place) => String(values[place]))

/** What a number outside its bounds is told. */
export function rangeText({ min = -Infinity, max = Infinity }: { min?: number; max?: number }): string {
  if (max === Infinity) return filled(ruleTexts.atLeast, min)
  return min === -Infinity ? filled(ruleTexts.atMost, max) : filled(ruleTexts.between, min, max)
}
