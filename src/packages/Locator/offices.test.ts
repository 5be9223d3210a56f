/*
 * Checks the office helpers and the address line with plain objects. The offices are filtered by
 * each type that can be searched for, while positions, names and addresses get one case for each
 * way in which the service may leave something out.
 */
import { expect, test } from 'vitest'
import { officeName, officesOfType, positionOf } from './offices'
import { addressOf } from './placeRow'

const types = ['SSS Unit', 'Zonal Office', 'Branch Office', 'Kiosk', 'Customer Zone', 'Satellite Office']
/**
 * The last office has no type, so it is found under All alone, where it shows up as undefined.
 */
const offices = [...types.map(officeType => ({ officeType })), {}]

test.each([
  ['Branch Office', ['SSS Unit', 'Branch Office', 'Customer Zone', 'Satellite Office']],
  ['Zonal Office', ['Zonal Office']],
  ['Divisional Office', []],
  ['All', [...types, undefined]],
])('%s stands for its kinds of offices, as the service orders them', (type, found) => {
  expect(officesOfType(offices, type).map(({ officeType }) => officeType)).toEqual(found)
})

test('an office without a place is none at the equator', () => {
  expect(positionOf({ latitude: 21.1, longitude: 79 })).toEqual({ lat: 21.1, lng: 79 })
  // Each of these becomes 0 or NaN in positionOf, and one such coordinate is enough for undefined.
  for (const office of [{}, { latitude: 0, longitude: 0 }, { latitude: Number.NaN, longitude: 79 }])
    expect(positionOf(office)).toBeUndefined()
})

test('an office without a name is called by its kind', () => {
  expect(officeName({ officeType: 'Zonal Office', branchName: 'Nagpur' })).toBe('Nagpur')
  expect(officeName({ officeType: 'Zonal Office' })).toBe('Zonal Office')
})

test('the lines of an address are told apart, whether they end in a comma or not', () => {
  expect(addressOf({ address1: '2nd Floor, ', address2: 'Main Road', address3: '' })).toBe(
    '2nd Floor, Main Road',
  )
})
