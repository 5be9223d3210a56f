/*
 * Compares formatted dates, amounts and numbers with the texts expected of them. The formatters
 * run while the table is built, so one that throws stops the whole table, not just its row.
 */
import { expect, test } from 'vitest'
import * as formats from './formats'

// The nearest age is 31 because on 3 August 2020 the 30th birthday lies 201 days back and the 31st
// only 165 days ahead. With sizes "244", a leading 0 switches the groups to 3, 4 and 4, hence
// 020-7946-0958.
test.each([
  [formats.formatDate('2020-08-03'), '03-08-2020'],
  [formats.formatDate('soon'), ''],
  [formats.unformatDate('03/08/2020'), '08/03/2020'],
  [formats.dobFormatToServer1(null), null],
  [formats.formatDateinFirefox('2020-08-03'), '2020/08/03 23:59:59'],
  [formats.calNearestAgeFromPolicyDate('15/01/1990', '03/08/2020'), 31],
  [formats.restrictingLength('123456789012'), '12345678901'],
  [formats.restrictingLength(123456789012), 12345678901],
  [formats.restrictingLength(null), null],
  [formats.currencyFormatWithSpace(1234567), '₹\u00a012,34,567'],
  [formats.filterAmountBeforeServerCall(1500.5), '1500.5'],
  [formats.getStartMaskedText('123456789012'), 'XXXXXXXX9012'],
  [formats.getStartMaskedText('1234'), '1234'],
  [formats.formatPhoneNumber('9876543210'), '987-654-3210'],
  [formats.formatPhoneNumber('12-34'), '12-34'],
  [formats.formatPhoneNumber('02079460958', '244'), '020-7946-0958'],
  [formats.formatPhoneNumber('2079460958', '244'), '20-7946-0958'],
  [formats.phoneNumber('987.654 3210'), '(987) 654-3210'],
  [formats.phoneNumber('987.654'), '987.654'],
  [formats.formatSortCode('123456', '222'), '12-34-56'],
  [formats.formatZip('122017050', '54'), '12201-7050'],
  [formats.formatZip('500019'), '500019'],
  [formats.formatZip('5000191234'), '5000-191234'],
  [formats.formatDateUTC('2020-08-03'), '03/08/2020'],
  [formats.formatDateUTC(null), null],
])('%s', (shown, expected) => {
  expect(shown).toBe(expected)
})
