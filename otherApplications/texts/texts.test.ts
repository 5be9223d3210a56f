import { expect, test } from 'vitest'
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
