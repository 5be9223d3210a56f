import { filterAmount } from '#core/formats/amounts'
import { autoConvertDateFormat } from '#core/formats/dates'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { signOut } from '#core/session/signOut'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import type { RegistrationForm } from './RegistrationForm'
import { registrationLocale } from './registrationLocale'

const text = locale.getConfigs(registrationLocale)
const { Common } = locale.getConfigs(constants)

/** What the policy records say of a customer of the earlier portal. */
export interface SignUpDetails {
  status: string | number
  userId: string
  policyNumber: string | number
  premiumAmount: string | number
  datefield: string
  countryCode: string
  mobileNumber: string | number
  emailId: string
  adharNumber: string | number
  panNumber: string
  passportNumber: string
  policyMasterGender: string
}

/** Why a customer's policies were left behind in the earlier portal. */
const reasons: Record<string, string | undefined> = {
  3042: text.ID_SIGNUP_MIGRATED_USER_3042,
  3043: text.ID_SIGNUP_MIGRATED_USER_3043,
}

/** A joint policy counts as its first holder's. */
const genders: Record<string, string> = { M: '1', J: '1', F: '2' }

/**
 * Fills the form with what is on record, and says whether that could be read. Without a policy of the customer's own
 * there is nothing to verify, and the session ends.
 */
export async function loadSignUpDetails(form: RegistrationForm): Promise<boolean> {
  const { ok, body } = await request<SignUpDetails>(form, configUrl.pelvo.REGISTER_VERIFICATION_DETAILS_URL, {
    method: 'GET',
    headers: jsonHeader,
    signedIn: true,
    mask: true,
  })
  const { status = 200, policyNumber, premiumAmount } = body
  const refusal = reasons[status]
  if (!refusal && (!ok || Number(status) !== 200)) return false
  if (refusal || !policyNumber || !premiumAmount) {
    // Before it is read: who goes back from the box would stay signed in, with nothing to verify.
    signOut()
    router.redirectTo(refusal ? 'Login' : 'BackToMLogin')
    alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, refusal ?? text.ID_SIGNUP_MIGRATED_USER_NO_POLICY_MESSAGE)
    return true
  }
  form.fill(body, {
    ...body,
    policyNumber: String(policyNumber),
    premiumAmount: Number(filterAmount(premiumAmount)) || null,
    datefield: autoConvertDateFormat(body.datefield),
    countryCode: /^\D*91\D*$/.test(body.countryCode || '91') ? Common.IN_PhoneCountryCode : body.countryCode,
    gender: genders[String(body.policyMasterGender).toUpperCase()] ?? '',
  })
  return true
}
