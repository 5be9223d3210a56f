import type { Rule } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { qnicommonLocale } from './qnicommonLocale'

const text = locale.getConfigs(qnicommonLocale)

/** What a person's data must fulfil, wherever a quote asks for them. */

/** The services know no other letters in names. Who writes Hindi isn't told that the name is wrong, but that. */
export const englishLetters: Rule = {
  type: 'format',
  matcher: /^(?:[A-Za-z]|\P{L})*$/u,
  message: text.NAME_ALPHABETIC_MSG,
}

const name = (missing: string, length: string): Rule[] => [
  { type: 'presence', message: missing },
  englishLetters,
  { type: 'format', matcher: /^[-_ a-zA-Z.]+$/, message: text.FIRST_NAME_ERROR_MSG_3 },
  { type: 'length', min: 1, max: 25, bothMessage: length },
]

export const personRules = {
  firstName: name(text.FIRST_NAME_ERROR_MSG_1, text.FIRST_NAME_ERROR_MSG_2),
  lastName: name(text.LAST_NAME_ERROR_MSG_1, text.LAST_NAME_ERROR_MSG_2),
  dateOfBirth: [{ type: 'presence', message: text.DATE_OF_BIRTH_ERROR_MSG_1 }, { type: 'dateformat' }],
  gender: [{ type: 'presence', message: text.GENDER_ERROR_MSG_1 }],
} satisfies Record<string, Rule[]>
