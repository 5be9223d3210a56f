import { onMustReadUserClick } from '#core/content/helpPages'
import { calAge } from '#core/formats/dates'
import { keepTyped } from '#core/forms/keepTyped'
import type { Model } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { rowsFor } from '#core/reference/referenceTables'
import { plainHeaders, type Reply } from '#core/services/call'
import { requestOnce } from '#core/services/requestOnce'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { fieldOf } from '#framework/Form'
import { alert, ask } from '#framework/MessageBox'
import { html, markup } from '#framework/markup'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { zv_checkbox } from '#widgets/fields/choice'
import { zv_mobilewithcountrycode } from '#widgets/fields/MobileWithCountryCode'
import { zv_number } from '#widgets/fields/number'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_email, zv_textupper } from '#widgets/fields/text'
import { dateOfBirth } from '../shared/dateOfBirth'
import { type Refusals, refusalCode, ServiceForm } from '../shared/ServiceForm'
import { redirectUrl } from '../signIn'
import { registrationLocale } from './registrationLocale'

const text = locale.getConfigs(registrationLocale)
const { Common } = locale.getConfigs(constants)

/** A customer of the earlier portal who has several accounts there. */
const severalAccounts = '31003'
/** Some services say so, others only name the new user. */
const registered = 'BM00013'

export interface SignUpReply {
  userId: string
  errorCode: string
  message: string
  validUsers: string | number | (string | number)[]
}

/** Numbers that are kept nowhere. */
const identityNumbers = ['adharNumber', 'panNumber', 'passportNumber']

/** What every registration asks for, and how it goes: check, confirm, send. */
export abstract class SignUpForm extends ServiceForm {
  /** Offers a customer of the earlier portal to move policies to one of these user ids. */
  onSeveralAccounts?: (validUsers: SignUpReply['validUsers']) => void

  mobile = zv_mobilewithcountrycode({
    countryCodeLabel: text.ID_Register_Label_Country_Code,
    countryCodeName: 'countryCode',
    countryCodeVal: Common.IN_PhoneCountryCode,
    rows: rowsFor('CountryCodes'),
    displayField: 'countryName',
    valueField: 'countryCode',
    mobileFieldLabel: text.ID_Register_Label_Mobile_Number,
    mobileName: 'mobileNumber',
    required: true,
  })
  emailId = zv_email({
    name: 'emailId',
    label: text.ID_Register_Label_EmailId,
    required: true,
    onBlur: field => field.set({ value: field.value.toLowerCase() }),
  })
  datefield = dateOfBirth('datefield')
  gender = zv_segmentedbutton({
    name: 'gender',
    label: text.ID_MYQEV_CSPM_MYPROFILE_RIGHTMENU_PERSONAL_INFO_GENDER,
    required: true,
    value: '1',
    rows: [
      { value: '1', text: text.ID_REGISTER_COMPLAINT_MALE },
      { value: '2', text: text.ID_REGISTER_COMPLAINT_FEMALE },
    ],
  })
  adharNumber = zv_number({
    name: 'adharNumber',
    label: text.ID_Register_Label_Adhar_Number,
    maxLength: 12,
    keypad: 'numeric',
  })
  panNumber = zv_textupper({
    name: 'panNumber',
    label: text.ID_Register_Label_Pan,
    maxLength: Common.ID_Register_Pan_maxLength,
  })
  confirmMobilenumber = zv_checkbox({
    name: 'confirmMobilenumber',
    label: markup(text.ID_Register_Label_Msg2),
  })
  proceed = zv_button({
    text: text.ID_Register_Label_Proceed_Button,
    submit: true,
    cls: 'main',
    handler: () => void this.onClickRegister(),
  })

  protected typed?: ReturnType<typeof keepTyped>

  override connectedCallback(): void {
    super.connectedCallback()
    this.typed = keepTyped(this, identityNumbers)
    this.followCountry()
  }

  protected abstract readonly address: string
  protected readonly timeout?: number
  protected abstract model(): Model
  protected abstract request(): object
  /** What the customer is asked to read once more before it is sent. */
  protected abstract confirmation(): [label: string, value: unknown][]
  protected abstract refuseSignUp(reply: Reply<SignUpReply>): void

  /** Lives abroad, by the phone's number. */
  get isNRI(): boolean {
    const { countryCode } = this.values
    return !!countryCode && countryCode !== Common.IN_PhoneCountryCode
  }

  /** A number of another country is another number. */
  onChangeCountryCode(): void {
    fieldOf(this, 'mobileNumber')?.set({ value: '' })
    this.followCountry()
  }

  /** What is asked for depends on where the customer lives. */
  protected followCountry(): void {}

  /** Opens what helps with a registration. */
  onMustReadUserClick(): void {
    void onMustReadUserClick()
  }

  async onClickRegister(): Promise<void> {
    this.tell('')
    if (!validateForm(this, this.model())) return
    if (calAge(this.datefield.value) < 18) {
      this.datefield.set({ message: text.ID_Register_Error_Dob_min_msg })
      return this.datefield.focus()
    }
    if (!this.confirmMobilenumber.value)
      return void alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT_MSG)
    const answer = await ask({
      title: text.QEV_DETAILCONFIRMATION,
      text: this.confirmation().map(([label, value]) => html`<div>${label}: ${value}</div>`),
      buttons: { no: words.NO, yes: words.YES },
    })
    if (answer === 'yes') await this.saveData()
  }

  private async saveData(): Promise<void> {
    const reply = await requestOnce<SignUpReply>(this, this.address, {
      mask: true,
      timeout: this.timeout,
      headers: { ...plainHeaders(), RedirectURL: redirectUrl() },
      body: this.request(),
    })
    const code = refusalCode(reply)
    const { userId, validUsers } = reply.body
    const isDone = reply.status === 200 && (!code || code === registered)
    const next = isDone && this.nextRoute(userId)
    if (next) return this.finish(next)
    if (code === severalAccounts && this.onSeveralAccounts) return this.offerTransfer(validUsers ?? '')
    this.refuseSignUp(reply)
  }

  /** The next page stands below the box: whoever looks for the e-mail now may find this page loaded anew. */
  private finish(next: string): void {
    this.typed?.forget()
    router.redirectTo(next)
    alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, text.ID_Register_Migrated_ReVerify_details_msg)
  }

  /** After the registration the customer can set the first password at once. Nowhere, when the service names nobody. */
  protected nextRoute(userId?: string): string {
    return userId ? `Register/password/${encodeURIComponent(userId)}/${this.isNRI}` : ''
  }

  private async offerTransfer(validUsers: SignUpReply['validUsers']): Promise<void> {
    const answer = await ask({
      title: text.ID_Register_Verified_Migrated_Multiple_Account,
      text: text.ID_Register_Verified_Migrated_Multiple_Account_Message,
      buttons: { no: words.NO, yes: words.YES },
    })
    if (answer === 'yes') this.onSeveralAccounts?.(validUsers)
  }

  /** Shows a line for each of the codes that the service names at once, or the one that stands for them all. */
  protected refuseAll(codes: string, refusals: Refusals, reply: Reply<SignUpReply>): void {
    const each = () => codes.split(',').flatMap(code => refusals[code] ?? [])
    const lines = [refusals[codes] ?? each().filter(({ alone }) => !alone)].flat()
    if (lines.length) this.showRefusals(lines)
    else this.refuse(refusals, reply)
  }
}
