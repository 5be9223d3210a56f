/*
 * Checks that dates are read, written and converted without slipping by a day, and that ages and
 * time spans are counted as expected. Tests that depend on the time zone or on today set these
 * themselves, and the hook after each test puts them back.
 */
import { afterEach, expect, test, vi } from 'vitest'
import {
  autoConvertDateFormat,
  calAge,
  calNearestAge,
  convertDateToUTCFormat,
  diff_in_secs,
  dobFormatToServer,
  dobFormatToServer2,
  formatDateTimeToDate,
  formatDateWithSlash,
  formatDateYmd,
  parseDate,
  reverseFormatDate,
} from './dates'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test.each(['Asia/Kolkata', 'America/New_York', 'UTC'])('a day stays the same day in %s', zone => {
  // Set before any date is built, since Node reads local dates by the zone that holds at that
  // moment.
  vi.stubEnv('TZ', zone)
  const midnight = new Date(2020, 7, 3)
  for (const day of [
    midnight,
    midnight.getTime(),
    '2020-08-03',
    '03/08/2020',
    '3/8/2020',
    '03-08-2020',
    '03/08/2020 00:00:00',
  ])
    expect([formatDateWithSlash(day), formatDateYmd(day), convertDateToUTCFormat(day)]).toEqual([
      '03/08/2020',
      '2020-08-03',
      '03/08/2020',
    ])
  // Half a day is added before the UTC day is read. Midnight in Kolkata is 18:30 UTC the day
  // before, which becomes 06:30 on the right day; midnight in UTC becomes noon.
  expect(convertDateToUTCFormat('2020-08-03T00:00:00Z')).toBe('03/08/2020')
  // 02:00 at +05:30 is 20:30 UTC on the day before.
  expect(formatDateTimeToDate('2020-08-03T02:00:00+05:30')).toBe('02/08/2020')
  expect(formatDateWithSlash(parseDate('03/08/2020 23:59:59'))).toBe('03/08/2020')
})

test('what is no date is written as nothing', () => {
  // `parseDate` takes only the form with slashes, so the last value is undefined.
  for (const value of [undefined, null, '', 'soon', Number.NaN, parseDate('2020-08-03 14:05:09')])
    expect([formatDateWithSlash(value), convertDateToUTCFormat(value)]).toEqual(['', ''])
  expect([formatDateTimeToDate('soon'), formatDateTimeToDate(null)]).toEqual(['', ''])
})

test.each([
  ['2000-08-04', new Date(2020, 7, 3), 19],
  ['04/08/2000', new Date(2020, 7, 3, 23, 59), 19],
  [new Date(2000, 7, 3), new Date(2020, 7, 3), 20],
  ['1991-01-01', new Date(2026, 0, 1), 35],
  ['1991-01-01', new Date(2025, 11, 31, 23, 59), 34],
  ['2000-02-29', new Date(2021, 1, 28), 20],
  ['2000-02-29', new Date(2021, 2, 1), 21],
  [new Date(2020, 7, 4), new Date(2020, 7, 3), -1],
  ['', new Date(2020, 7, 3), Number.NaN],
])('who was born on %s is on %s %i years old', (birth, now, age) => {
  // In 2021 the birthday of 29 February rolls over to 1 March, so the age is 20 on 28 February and
  // 21 a day later.
  vi.setSystemTime(now)
  expect(calAge(birth)).toBe(age)
})

// From 15 January 1990 it is about 30.55 years, which rounds to 31; from 10 February about 30.48,
// which gives 30. Exactly half a year rounds up to 1.
test.each([
  ['1990-01-15', 31],
  ['1990-02-10', 30],
  ['1990-08-04', 30],
  [new Date(new Date(2020, 7, 3).getTime() - 0.5 * 365.2425 * 86_400_000), 1],
])('age at the birthday nearest to 3 August 2020 of %s', (birth, age) => {
  vi.setSystemTime(new Date(2020, 7, 3))
  expect(calNearestAge(birth)).toBe(age)
  // With the clock moved on, the same age can come only from the date that is passed in.
  vi.setSystemTime(new Date(2030, 0, 1))
  expect(calNearestAge(birth, '2020-08-03')).toBe(age)
})

test('texts of dates are turned into the form that is wanted', () => {
  // The parts are reversed but not padded, so '1/2/1990' gives '1990-2-1'.
  expect(['1/2/1990', '1990-02-01', '01.02.1990', ''].map(dobFormatToServer)).toEqual([
    '1990-2-1',
    '1990-02-01',
    null,
    null,
  ])
  expect(['1990-02-01', '01/02/1990', ''].map(dobFormatToServer2)).toEqual(['01/02/1990', '01/02/1990', ''])
  const typed = ['01021990', '01-02-1990', '1990-02-01', '01/02/1990', '1/2/1990']
  // Wrapped in a function, because `map` would otherwise pass the index as the separator.
  expect(typed.map(text => autoConvertDateFormat(text))).toEqual([
    '01/02/1990',
    '01/02/1990',
    '01/02/1990',
    '01/02/1990',
    '1/2/1990',
  ])
  // Texts that already have slashes match neither pattern and keep them, whatever the separator.
  expect(typed.map(text => autoConvertDateFormat(text, '-'))).toEqual([
    '01-02-1990',
    '01-02-1990',
    '01-02-1990',
    '01/02/1990',
    '1/2/1990',
  ])
  expect(reverseFormatDate('2020-01-31 10:20:30')).toBe('31/01/2020 10:20:30')
  expect(reverseFormatDate('2020-01-31 10:20:30', 'year')).toBe('2020/01/31 10:20:30')
  expect(reverseFormatDate(undefined)).toBe('')
})

test('seconds between two moments, in either order', () => {
  // 2,600 milliseconds round up to 3 seconds.
  expect([diff_in_secs(1000, 3600), diff_in_secs(new Date(3600), new Date(1000))]).toEqual([3, 3])
})
