/*
 * Puts both the typed part and the text through searchable, since only two normalised forms can be
 * compared.
 */
import { expect, test } from 'vitest'
import { searchable } from './searchable'

test.each([
  ['कागज', 'काग\u093cज\u093c'],
  ['कागज', 'का\u095a\u095b'],
  ['का\u095a\u095b', 'काग\u093cज\u093c के फूल'],
  ['पाच', 'पाचवां'],
  ['यहां', 'यहाँ'],
  ['१००', 'Rs 100'],
  [' CONC ', 'Ten per cent\n concession'],
])('%s is found in %s', (part, text) => {
  expect(searchable(text)).toContain(searchable(part))
})
