/*
 * Builds the rules of the sign-up forms, as a list for each field name. The models are functions,
 * so yearsAgo(18) is called whenever one is built, not once when the module loads. The resident's
 * model is the base: the one for customers abroad spreads it and replaces the passport rules, and
 * the group's picks fields from it, so a changed rule can reach all three. In the base, passport,
 * Aadhaar and PAN have no presence rule and may stay empty.
 */
import { checkAadhaarFormat } from '#core/formats/identityNumbers'
import { type Model, presence } from '#core/forms/rules'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { policyNumber } from '../recovery/models'
import { emailLength, panLength, passportLength } from '../shared/identityRules'
import { pastDate, yearsAgo } from '../shared/pastDate'
import { registrationLocale } from './registrationLocale'

/** What the forms of registration check, by field name. */

const text = locale.getConfigs(registrationLocale)
const { Common } = locale.getConfigs(constants)
/**
 * Read once, when the module loads; the models that are built later share this string.
 */
const { noGender } = locale.getConfigs({
  IN_En: { noGender: 'Please select a gender' },
  IN_Hi: { noGender: 'कृपया लिंग चुनें' },
})

/** The sign-up of a customer who lives in India. */
export const RegistrationModel = (): Model => ({
  policyNumber: [...policyNumber, presence(text.ID_REGISTER_POLICY_NUMBER)],
  customerCode: [presence(text.ID_REGISTER_POLICY_NUMBER)],
  premiumAmount: [
    presence(text.ID_REGISTER_PREMIUM_AMOUT),
    // Eleven characters on a receipt, with the paise.
    { type: 'range', min: 10, max: 99_999_999, bothMessage: text.ID_PREMIUM_AMT },
  ],
  datefield: pastDate(text.ID_Register_Error_label_dateofbirth, yearsAgo(18)),
  dateOfCommencement: pastDate(text.ID_Register_Error_label_dateofbirth, yearsAgo(18)),
  gender: [presence(noGender)],
  countryCode: [presence(text.ID_Register_Error_label_countrycode)],
  mobileNumber: [
    presence(text.ID_Register_Error_label_mobilenumber),
    {
      type: 'mobilelength',
      cuntryCodeField: 'countryCode',
      minLength: 10,
      indiaMobileNumLength: 10,
      nriMobileNumLength: 12,
    },
  ],
  emailId: [
    presence(text.ID_Register_Error_label_emailid),
    emailLength(40),
    { type: 'email', message: text.ID_Register_invalid_email },
  ],
  adharNumber: [
    {
      type: 'length',
      min: 12,
      max: 12,
      minOnlyMessage: text.ID_Register_Aadhar_minLength_text,
      maxOnlyMessage: text.ID_Register_Aadhar_maxLength_text,
    },
    {
      type: 'own',
      // Returning undefined lets the number pass. The length rule stands before this one, so 13
      // digits are answered with the message about the length, not with this one.
      check: value => (checkAadhaarFormat(String(value)) ? undefined : text.ID_Register_Error_valid_aadhar),
    },
  ],
  passportNumber: [
    passportLength,
    { type: 'format', matcher: Common.Regex_Passport, message: text.ID_Register_Error_valid_passport },
  ],
  panNumber: [
    panLength,
    { type: 'format', matcher: Common.Regex_pan, message: text.ID_REGISTER_INVALID_PAN },
  ],
})

/** The sign-up of a customer who lives abroad, and is known by the passport. */
export const RegistrationModelNRI = (): Model => ({
  ...RegistrationModel(),
  passportNumber: [
    presence(text.ID_Register_Error_label_passport),
    {
      type: 'length',
      min: 3,
      max: 20,
      minOnlyMessage: text.ID_Register_Passport_minLength_text_NRI,
      maxOnlyMessage: text.ID_Register_Passport_maxLength_text_NRI,
    },
    {
      type: 'format',
      matcher: Common.Regex_Passport_International,
      message: text.ID_Register_Error_valid_passport,
    },
  ],
})

/** The choice of one account by a customer who has several. */
export const VerifiyUserModel = (): Model => ({ validUserId: [presence(text.ID_Login_Error_UserID)] })

/** The sign-up of somebody in a group scheme. Who draws an annuity is known by its number. */
export function GroupRegistrationModel(drawsAnnuity = false): Model {
  // Policy number, customer code, premium, commencement date and passport are left behind, so the
  // group's model has no rules for them. The fields that are taken keep the resident's limits,
  // such as the age of 18 and the 10 digits of an Indian mobile number.
  const { datefield, gender, countryCode, mobileNumber, emailId, adharNumber, panNumber } =
    RegistrationModel()
  // userId is required either way: drawsAnnuity changes nothing but the message for an empty
  // field. The group's policy number has a presence rule alone, without the digit rules of
  // policyNumber in the base.
  return {
    groupPolicyNumber: [presence(text.ID_REGISTER_POLICY_NUMBER)],
    userId: [presence(drawsAnnuity ? text.PLEASE_ENTER_ANNUITY_NUMBER : text.PLEASE_ENTER_QEV_CODE)],
    datefield,
    gender,
    countryCode,
    mobileNumber,
    emailId,
    adharNumber,
    panNumber,
  }
}
