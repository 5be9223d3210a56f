/*
 * Checks the rules of the registration and recovery forms through messageFor. Each row names a
 * model and gives some fields with their values, then the message expected for each field in the
 * same order, with an empty string where the value passes. The clock stands still, so that the
 * dates in the messages stay the same.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { messageFor, type Values } from '#core/forms/rules'
import { ResetPassword, ResetPasswordOTP, ResetUser } from '../recovery/models'
import { RegistrationModel, RegistrationModelNRI } from './models'

const models = { RegistrationModel, RegistrationModelNRI, ResetPassword, ResetUser, ResetPasswordOTP }

// Months count from 0, so 5 is June and today is 15/06/2026. The date limits move with the clock:
// on another day the expected texts would differ.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 5, 15, 10) }))
afterEach(() => void vi.useRealTimers())

const india = { countryCode: '+91' }
const abroad = { countryCode: '+44' }
const notADate = 'Not a valid date. It must be in the format DD/MM/YYYY'
/**
 * Who was born on 15/06/2008 turns 18 on the frozen day and passes; 16/06/2008 is one day too
 * late.
 */
const ofAge = 'Please enter date between 15/06/1876 and 15/06/2008'

// Several values lie just past a limit: the long e-mail address has 41 characters where 40 are
// allowed, and 11 digits are too many for +91 but fit +44. Nine digits for +44 are below the
// minimum of 10, and get the same message as too many would.
test.each<[keyof typeof models, Values, string[]]>([
  ['RegistrationModel', { policyNumber: '1234567890' }, ['Policy Number length should be 7 to 9 digits']],
  ['RegistrationModel', { policyNumber: '0234567' }, ['Policy number is invalid']],
  [
    'RegistrationModel',
    { policyNumber: '', gender: '' },
    ['Policy Number is mandatory', 'Please select a gender'],
  ],
  ['RegistrationModel', { datefield: '15/06/2008', dateOfCommencement: '2000-02-29' }, ['', '']],
  ['RegistrationModel', { datefield: '16/06/2008' }, [ofAge]],
  ['RegistrationModel', { datefield: '29/02/2001' }, [notADate]],
  [
    'RegistrationModel',
    { ...india, mobileNumber: '98000000001' },
    ['', 'Please enter maximum 10 digits mobile number'],
  ],
  ['RegistrationModel', { ...abroad, mobileNumber: '98000000001' }, ['', '']],
  [
    'RegistrationModel',
    { ...abroad, mobileNumber: '980000000' },
    ['', 'Please enter maximum 12 digits mobile number'],
  ],
  [
    'RegistrationModel',
    { emailId: 'asha@qev', panNumber: 'ABCDE0000F' },
    ['Email Address is invalid', 'Please enter valid PAN'],
  ],
  [
    'RegistrationModel',
    { emailId: 'venkatanarasimharaju.family29@example.com' },
    ['Please enter an email address of maximum 40 characters'],
  ],
  ['RegistrationModel', { adharNumber: '1234567890123' }, ['Aadhaar number should be maximum 12 digits']],
  ['RegistrationModel', { passportNumber: '', adharNumber: '', panNumber: '' }, ['', '', '']],
  [
    'RegistrationModelNRI',
    { passportNumber: '', premiumAmount: '1' },
    ['Passport number is mandatory', 'Please enter minimum of 2 or maximum 11 digits'],
  ],
  ['RegistrationModelNRI', { passportNumber: 'A1' }, ['Passport number should be minimum 3 digits']],
  ['ResetPassword', { userId: '', dateOfBirth: '14/06/2026' }, ['Please enter your verified User ID', '']],
  [
    'ResetUser',
    { policyNumber: '', dob: '15/06/2026' },
    ['Please enter policy number', 'Please enter date between 15/06/1876 and 14/06/2026'],
  ],
  [
    'ResetPasswordOTP',
    { otppassword: '', newpassword: '', confirmpassword: '' },
    ['OTP is mandatory', 'Please enter New Password', 'Please confirm the New Password'],
  ],
])('%s says of %j', (name, form, messages) => {
  // The whole form goes along with each value, because the rule for mobileNumber reads countryCode
  // from it.
  const model = models[name]()
  expect(Object.entries(form).map(([field, value]) => messageFor(value, model[field], form))).toEqual(
    messages,
  )
})
