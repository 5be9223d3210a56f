import { locale } from '#core/texts/locale'

const english = {
  date: 'Not a valid date. It must be in the format DD/MM/YYYY',
  dateBetween: 'Please enter date between {0} and {1}',
  mobileLength: 'Please enter maximum {0} digits mobile number',
  emailLength: 'Please enter an email address of maximum {0} characters',
  present: 'Must be present',
}

const hindi: typeof english = {
  date: 'यह तारीख मान्य नहीं है। तारीख DD/MM/YYYY के रूप में लिखें',
  dateBetween: 'कृपया {0} और {1} के बीच की तारीख दर्ज करें',
  mobileLength: 'कृपया अधिकतम {0} अंकों का मोबाइल नंबर दर्ज करें',
  emailLength: 'कृपया अधिकतम {0} अक्षरों का ईमेल पता दर्ज करें',
  present: 'यह जानकारी आवश्यक है',
}

/** What a rule says that has no text of its own. */
export const ruleTexts = locale.getConfigs({ IN_En: english, IN_Hi: hindi })

/** Puts values into the places {0} and {1} of a text. */
export const filled = (text: string, ...values: unknown[]): string =>
  text.replace(/\{(\d)\}/g, (_, place) => String(values[place]))
