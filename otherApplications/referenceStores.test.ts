/*
 * Checks that the lists of `referenceStores` follow the page's language, and that given and
 * fetched rows come out sorted.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { locale } from '#core/texts/locale'
import { http } from '#framework/http'
import { fetchedStores, filledStores, referenceStores } from './referenceStores'

afterEach(() => {
  // The locale is shared by the whole module, so a language set in one test would carry over into
  // the next.
  locale.localeObj = undefined
})

const countries = () => referenceStores.country().map(({ countryName }) => countryName)

test('lists come in the page’s language, some of them sorted', () => {
  locale.localeObj = 'IN_En'
  expect(countries()).toEqual(['India'])
  locale.localeObj = 'IN_Hi'
  expect(countries()).toEqual(['Canada', 'India', 'UK', 'USA'])
  // The order is that of `forSort`, not of the values shown: 'Select' stands before 'Government
  // Employee'.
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

test('lists that come from elsewhere are sorted, too; one that did not come is empty', async () => {
  const cities = ['Pune', 'Agra'].map(cityName => ({ cityName }))
  vi.spyOn(http, 'send')
    .mockResolvedValueOnce({ status: 200, text: JSON.stringify({ cities }) })
    .mockResolvedValueOnce({ status: 500, text: '' })
  // An `AbortController` can stand in for the screen, since it has a `signal`.
  const ask = () => fetchedStores.cityStore(new AbortController(), 'cities')
  // The calls run one after the other, so the first gets the cities and the second the 500.
  expect([await ask(), await ask()]).toEqual([[{ cityName: 'Agra' }, { cityName: 'Pune' }], []])
  const modes = ['Yearly', 'Monthly'].map(typeName => ({ typeId: '', typeName }))
  expect(filledStores.premiumModes(modes).map(({ typeName }) => typeName)).toEqual(['Monthly', 'Yearly'])
})
