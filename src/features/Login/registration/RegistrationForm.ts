/*
 * Registers a customer by policy number, premium, date of birth and contact data. The same form
 * serves newcomers and, once fill has run, customers already on record. The field known marks that
 * second case and changes the request, the refusals and the page that follows. SignUpForm runs the
 * steps and calls the overrides here. The country code of the phone decides which model applies
 * and whether a passport is required.
 */
import { dobFormatToServer } from '#core/formats/dates'
import type { Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { startPage } from '#core/session/startPages'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { fillIn } from '#framework/Form'
import { widget } from '#framework/widget'
import { osName } from '#platform/device'
import { zv_textupper } from '#widgets/fields/text'
import { policynumberfield } from '../shared/PolicyNumberField'
import { premiumfield, premiumText } from '../shared/PremiumField'
import { codeText } from '../shared/results'
import { refusalCode } from '../shared/ServiceForm'
import { RegistrationModel, RegistrationModelNRI } from './models'
import { registrationLocale } from './registrationLocale'
import { SignUpForm, type SignUpReply } from './SignUpForm'
import type { SignUpDetails } from './signUpDetails'
import { customerReasons, customerRefusals, newcomerRefusals } from './signUpRefusals'

const text = locale.getConfigs(registrationLocale)
const { Common } = locale.getConfigs(constants)

/**
 * The no-break space keeps what stands on either side of it on one line of the confirmation.
 */
const unbroken = (text: string) => text.replace(' ', '\u00a0')

/** Lists the reasons in its message. */
const severalReasons = '31006'

/** Registers a customer by a policy. For a customer of the earlier portal the form is filled in. */
export class RegistrationForm extends SignUpForm {
  policyNumber = policynumberfield({
    name: 'policyNumber',
    label: text.ID_Register_Label_Policy_Number,
    required: true,
  })
  premiumAmount = premiumfield({
    name: 'premiumAmount',
    label: text.ID_Register_Label_Premium_Amount,
    required: true,
  })
  /**
   * Optional at first; followCountry makes it required for a customer abroad.
   */
  passportNumber = zv_textupper({
    name: 'passportNumber',
    label: text.ID_Register_Label_Passport_Number,
    maxLength: Common.ID_Register_Passport_maxLength,
  })

  /**
   * The inherited adharNumber isn't among the fields shown, so the request takes that number from
   * known.
   */
  override items = [
    this.policyNumber,
    this.premiumAmount,
    this.datefield,
    this.gender,
    this.mobile,
    this.emailId,
    this.panNumber,
    this.passportNumber,
    this.confirmMobilenumber,
    this.proceed,
  ]

  /** What is known of a customer of the earlier portal. */
  private known?: Partial<SignUpDetails>

  protected override address = configUrl.pelvo.REGISTER_CONFIRM_URL
  /**
   * Asked for at each click, so a changed country code brings the other model into force.
   */
  protected override model = () => (this.isNRI ? RegistrationModelNRI() : RegistrationModel())

  /**
   * A missing Aadhaar number turns into NaN, which is falsy, and so goes out as ''. The premium is
   * sent from inPaise, not as typed. With known set, the context is 'Verification' and the user id
   * goes along; a newcomer sends 'Signup' and ''.
   */
  protected override request = () => ({
    role: 'Customer',
    policyNumber: Number(this.policyNumber.value),
    customerCode: '',
    dateOfCommencement: '',
    premiumAmount: this.premiumAmount.inPaise,
    mobileNumber: Number(this.values.mobileNumber),
    emailId: this.emailId.value.toLowerCase(),
    aadharNumber: Number(this.known?.adharNumber) || '',
    pan: this.panNumber.value.toUpperCase(),
    countryCode: this.values.countryCode,
    dateOfbirth: dobFormatToServer(this.datefield.value),
    passportNumber: this.passportNumber.value.toUpperCase(),
    channel: osName(),
    isNRI: String(this.isNRI),
    transactionContext: this.known ? 'Verification' : 'Signup',
    userId: this.known?.userId ?? '',
    ovfg: this.gender.value,
    userRole: 'Customer',
  })

  /**
   * PAN and passport number appear in capitals because the request sends them so.
   */
  protected override confirmation = (): [string, unknown][] => [
    [text.ID_Register_Label_Premium_Amount, unbroken(premiumText(this.premiumAmount.value))],
    [text.ID_Register_Label_Mobile_Number, this.values.mobileNumber],
    [text.ID_PAYMENTSUCCESS_EMAIL, this.emailId.value],
    [text.ID_Register_Label_Pan, this.panNumber.value.toUpperCase()],
    [text.ID_Register_Label_Passport_Number, this.passportNumber.value.toUpperCase()],
  ]

  /** Fills in what the policy records say. The policy itself can't be changed; what the records lack is asked for. */
  fill(known: Partial<SignUpDetails>, values: Record<string, unknown>): void {
    // From here on the form counts as a verification. The order below matters: the reset would
    // wipe values filled in before it, and the typed values come after the records so that
    // corrections win.
    this.known = known
    this.reset()
    fillIn(this, values)
    // What the customer has corrected before the page was loaded again.
    this.typed?.restore()
    // Records or typed values may have brought another country code, so the passport rule is set
    // anew.
    this.followCountry()
    // Comes last because it looks at the final values. If the records hold a policy number but no
    // premium, the first is locked and the second stays open.
    for (const field of [this.policyNumber, this.premiumAmount, this.datefield])
      field.set({ disabled: !!field.value })
  }

  override onChangeCountryCode(): void {
    // Emptied like the phone number, which the inherited method clears before it calls
    // followCountry.
    this.passportNumber.set({ value: '' })
    super.onChangeCountryCode()
  }

  /** Customers abroad are known by their passport. */
  protected override followCountry(): void {
    // Runs when the form is connected, after fill and at each change of the country code, so the
    // rule keeps up with isNRI.
    this.passportNumber.set({
      required: this.isNRI,
      maxLength: this.isNRI ? 20 : Common.ID_Register_Passport_maxLength,
    })
  }

  protected override refuseSignUp(reply: Reply<SignUpReply>): void {
    // For a known customer the policy number is locked once filled in, so the refusals are built
    // around the mobile number.
    const entry = this.known ? 'mobileNumber' : 'policyNumber'
    const message = codeText(reply.body.message)
    // With this code the message holds the list of reasons, which refuseAll splits at the commas.
    // For any other code a newcomer's own refusals are spread last and so replace shared ones; for
    // a known customer the spread adds nothing.
    if (refusalCode(reply) === severalReasons)
      this.refuseAll(message, customerReasons(entry, this.policyNumber.value), reply)
    else this.refuse({ ...customerRefusals(entry, message), ...(!this.known && newcomerRefusals) }, reply)
  }

  protected override nextRoute(userId?: string): string {
    // A newcomer goes on to set a password, which needs the userId of the reply. A known customer
    // goes to the start page without it.
    if (!this.known) return super.nextRoute(userId)
    // Removed before startPage is called, so the entry is gone by the time the page is chosen.
    kept.remove('firstLogin')
    return startPage()
  }
}

export const registrationform = widget('registrationform', RegistrationForm)
