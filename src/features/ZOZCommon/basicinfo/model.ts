/*
 * Sets the rules for a person's basic details, by field name, partly taken from personRules and
 * partly made here; the patterns for the mobile number and the e-mail address each match an empty
 * text too, so a blank field passes its format check.
 */
import { mobilePattern } from '#core/formats/mobileNumber'
import type { Model } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { personRules } from '../personRules'
import { qnicommonLocale } from '../qnicommonLocale'

const text = locale.getConfigs(qnicommonLocale)

/** An e-mail address and a mobile number may be left out. */
export const BasicInfo: Model = {
  firstName: personRules.firstName,
  lastName: personRules.lastName,
  dob: personRules.dateOfBirth,
  age: [{ type: 'range', min: 0, bothMessage: text.AGE_ERROR_MSG_2 }],
  gender: personRules.gender,
  phonenumber: [
    { type: 'format', matcher: new RegExp(`^$|${mobilePattern.source}`), message: text.MOBILE_ERROR_MSG_2 },
  ],
  email: [
    {
      type: 'format',
      matcher: /^([\w.!#$%&’*+/=?^`{|}~-]+@[A-Za-z\d-]+(\.[A-Za-z\d-]+)*)?$/,
      message: text.EMAIL_VTYPE_TEXT,
    },
  ],
}
