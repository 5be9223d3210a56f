/*
 * Checks which rows rowsFor picks under two locales: the language's own, else the default ones,
 * else an empty list, but never those of the other language.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { locale } from '#core/texts/locale'
import { rowsFor } from './referenceTables'

afterEach(() => {
  vi.unstubAllGlobals()
  locale.localeObj = undefined
})

test.each([
  [
    'the language has rows of its own',
    { data: ['default'], data_IN_En: ['en'], data_IN_Hi: ['hi'] },
    ['en'],
    ['hi'],
  ],
  ['only English has', { data: ['default'], data_IN_En: ['en'] }, ['en'], ['default']],
  ['there are only default rows', { data: ['default'] }, ['default'], ['default']],
  ['there are only English rows', { data_IN_En: ['en'] }, ['en'], []],
])('rows for the page’s language when %s', (_, table, english, hindi) => {
  // referenceTables is globalThis itself, so a stubbed global serves as a table without the
  // script.
  vi.stubGlobal('Country', table)
  locale.localeObj = 'IN_En'
  expect(rowsFor('Country')).toEqual(english)
  locale.localeObj = 'IN_Hi'
  expect(rowsFor('Country')).toEqual(hindi)
})
