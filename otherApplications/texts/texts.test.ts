/*
 * Checks that the Hindi tables are translated, and that their entries other than texts agree with
 * the English ones.
 */
import { expect, test } from 'vitest'
import english from '../../reference/constantsUnread.IN_En'
import hindi from '../../reference/constantsUnread.IN_Hi'
import { untranslated } from '../../tests/untranslated'
import signIn from './LoginLocaleAll.IN_Hi'
import others from './unreadTexts.IN_Hi'

const { ostrelLocale, HeaderLocale, agentdashboardlocale } = others

test.each(Object.entries({ signIn, ostrelLocale, HeaderLocale, agentdashboardlocale }))(
  'the Hindi texts of %s are Hindi',
  (_, texts) => {
    expect(untranslated(texts)).toEqual([])
  },
)

test('a Hindi page finds the patterns, headers and switches that an English one does', () => {
  // Drops plain texts, which differ by language, and keys for three other countries.
  const without = (texts: object) =>
    Object.entries(texts).filter(
      ([key, value]) => typeof value !== 'string' && !/^(USA|UK|Canada)_/.test(key),
    )
  // This looks one way only: the Hindi group may hold more, but must have each remaining English
  // key with an equal value.
  for (const group of ['Common', 'Global', 'CommonForApps', 'EnableApp', 'ConsoleFlag'] as const)
    expect(without(hindi[group])).toEqual(expect.arrayContaining(without(english[group])))
  // Headers are compared by key, as their wording differs.
  const headers = Object.keys(english.CommonForApps).filter(key => key.startsWith('ID_Header_'))
  expect(Object.keys(hindi.CommonForApps)).toEqual(expect.arrayContaining(headers))
  // A switch missing in both languages would pass above.
  expect([hindi.EnableApp.NeedsAnalysis, hindi.ConsoleFlag.ConsoleManagement]).toEqual([true, true])
})
