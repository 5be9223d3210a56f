/*
 * Words the message for a number field by which of its bounds are finite, choosing among three
 * localized texts.
 */
import { filled } from '#core/forms/ruleTexts'
import { locale } from '#core/texts/locale'

const text = locale.getConfigs({
  IN_En: {
    between: 'The field value should be between {0} and {1}',
    atLeast: 'The field value should be at least {0}',
    atMost: 'The field value should be at most {0}',
  },
  IN_Hi: {
    between: 'यह संख्या {0} और {1} के बीच होनी चाहिए',
    atLeast: 'यह संख्या कम से कम {0} होनी चाहिए',
    atMost: 'यह संख्या अधिक से अधिक {0} होनी चाहिए',
  },
})

/** What a number outside its bounds is told. */
export function rangeText({ min = -Infinity, max = Infinity }: { min?: number; max?: number }): string {
  // Needs at least one bound: with neither, this branch is taken and -Infinity goes into the text.
  if (max === Infinity) return filled(text.atLeast, min)
  return min === -Infinity ? filled(text.atMost, max) : filled(text.between, min, max)
}
