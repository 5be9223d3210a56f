import { locale } from '#core/texts/locale'

const english = {
  date: 'Not a valid date. It must be in the format DD/MM/YYYY',
  dateBetween: 'Please enter date between {0} and {1}',
  mobileLength: 'Please enter maximum {0} digits mobile number',
  present: 'Must be present',
  between: 'The field value should be between {0} and {1}',
  atLeast: 'The field value should be at least {0}',
  atMost: 'The field value should be at most {0}',
}

const hindi: typeof english = {
  date: 'यह तारीख मान्य नहीं है। तारीख DD/MM/YYYY के रूप में लिखें',
  dateBetween: 'कृपया {0} और {1} के बीच की तारीख दर्ज करें',
  mobileLength: 'कृपया अधिकतम {0} अंकों का मोबाइल नंबर दर्ज करें',
  present: 'यह जानकारी आवश्यक है',
  between: 'यह संख्या {0} और {1} के बीच होनी चाहिए',
  atLeast: 'यह संख्या कम से कम {0} होनी चाहिए',
  atMost: 'यह संख्या अधिक से अधिक {0} होनी चाहिए',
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
