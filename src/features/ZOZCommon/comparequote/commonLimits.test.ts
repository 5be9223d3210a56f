/*
 * Checks the three functions that find what compared plans share: payment frequencies, limits of
 * the sum assured and its multiple.
 */
import { expect, test } from 'vitest'
import { commonModes, commonMultiple, commonRange } from './commonLimits'

// The shorter list gives order and spelling, and the first one if both are equally long. In the
// last case Annual matches Yearly, and the shorter list's Annual is returned.
test.each([
  [
    [
      ['Yearly', 'Half-yearly', 'Monthly'],
      ['Monthly', 'Yearly'],
    ],
    ['Monthly', 'Yearly'],
  ],
  [
    [
      ['Yearly', 'Monthly'],
      ['Monthly', 'Yearly'],
    ],
    ['Yearly', 'Monthly'],
  ],
  [[['Yearly', 'Monthly'], ['Monthly'], ['Yearly', 'Single']], []],
  [
    [
      ['Annual', 'Semi-Annual'],
      ['Half_yearly', 'Yearly', 'Monthly'],
    ],
    ['Annual', 'Semi-Annual'],
  ],
])('the frequencies common to %j are %j', (lists, common) => {
  expect(commonModes(lists)).toEqual(common)
})

test('the narrowest limits count, each with the plan that sets it', () => {
  const plan = (productCode: string, minSumAssured: string, maxSumAssured: string) => ({
    productCode,
    minSumAssured,
    maxSumAssured,
  })
  // Plan 548 sets both limits: 250000 is the higher minimum and 5000000 the lower maximum.
  expect(commonRange([plan('614', '100000', '10000000'), plan('548', '250000', '5000000')])).toEqual({
    minSumAssured: '250000',
    maxSumAssured: '5000000',
    minSAProductCode: '548',
    maxSAProductCode: '548',
  })
  // Compared as numbers; of equal limits the first plan's count.
  expect(commonRange([plan('614', '90000', '200000'), plan('526', '10000', '200000')])).toMatchObject({
    minSAProductCode: '614',
    maxSAProductCode: '614',
  })
  // A plan that tells no limit has none.
  expect(commonRange([plan('614', '', '200000'), plan('526', '10000', '')])).toMatchObject({
    minSAProductCode: '526',
    maxSAProductCode: '614',
  })
})

// 5000 and 2000 share the divisor 1000, so 5000 * 2000 / 1000 gives 10000. Empty and undefined
// count as 1, and no plans at all leave the starting value 1.
test.each([
  [['5000', '2000'], 10000],
  [['5000', '', undefined], 5000],
  [[], 1],
])('a multiple of each of %j is one of %i', (multiples, common) => {
  expect(commonMultiple(multiples)).toBe(common)
})
