import { afterEach, expect, test } from 'vitest'
import { locale } from '#core/texts/locale'
import { referenceStores } from './referenceStores'

afterEach(() => {
  locale.localeObj = undefined
})

const countries = () => referenceStores.country().map(({ countryName }) => countryName)

test('lists come in the page’s language, some of them sorted', () => {
  locale.localeObj = 'IN_En'
  expect(countries()).toEqual(['India'])
  locale.localeObj = 'IN_Hi'
  expect(countries()).toEqual(['Canada', 'India', 'UK', 'USA'])
  expect(referenceStores.occupation().map(({ value }) => value)).toEqual([
    'Select',
    'Government Employee',
    'IT Professional',
    'Others',
    'Teacher',
  ])
  expect(referenceStores.maritalStatus().map(({ name }) => name)).toEqual(['Married', 'Single'])
})

test('every list has its rows', () => {
  for (const rows of Object.values(referenceStores)) expect(rows().length).toBeGreaterThan(0)
})
