/*
 * Lets a signed-in agent choose a 4-digit MPIN, registers it with the service and keeps the result
 * on the phone. Saving runs in a fixed order: check the form, compare the two entries, hide the
 * digits, register, and only then write to the phone. What is written depends on how the service
 * answered, so that the phone doesn't go on with an MPIN that may no longer count. Putting it off
 * only leaves a mark in the session and goes to the start page.
 */
import { mobilePattern } from '#core/formats/mobileNumber'
import { presence, type Rule } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { goBack, goToStart } from '#core/pages/goBack'
import { covered } from '#core/pages/mask'
import { hasNoAnswer, isSuccess, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { serverError } from '#core/services/offLineAccess'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { session } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { type MpinData, mpinData } from '#core/session/mpinData'
import { startPage } from '#core/session/startPages'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { answerFor } from '#framework/asker'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { phone } from '#platform/phone'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_checkbox } from '#widgets/fields/choice'
import { zv_mobile, zv_textnumber } from '#widgets/fields/text'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { generateotplocale } from './generateotplocale'

const text = locale.getConfigs(generateotplocale)
/**
 * Both rules carry the same message, so an empty field and a malformed one read alike.
 */
const matches = (matcher: RegExp, message: string): Rule[] => [
  presence(message),
  { type: 'format', matcher, message },
]
/**
 * The name given here is also the key under which save() lists the field's rules, so the two have
 * to change together.
 */
const mpinField = (name: string, label: string) =>
  zv_textnumber({ name, label, required: true, maxLength: 4, inputType: 'password', keypad: 'numeric' })

/** Sets the 4 digits with which the agent signs in on this phone from now on. */
export class MpinLandingPage extends Container {
  mobileNum = zv_mobile({
    name: 'mobileNum',
    label: text.MOBILE,
    required: true,
    autocomplete: 'tel-national',
  })
  mpin = mpinField('mpin', text.MPIN)
  confirmation = mpinField('confirmation', text.CONFIRM)
  rememberme = zv_checkbox({ name: 'rememberme', label: text.REMEMBER })
  /**
   * Class fields are set from top to bottom, so the form has to stand below the fields it holds
   * and above the items that hold it.
   */
  form = zv_form({
    items: [
      zv_label({ cls: 'zek_mandatorymessage', text: text.ABOUT }),
      this.mobileNum,
      this.mpin,
      this.confirmation,
      this.rememberme,
      zv_button({ text: text.SAVE, submit: true, cls: 'main', handler: () => void this.save() }),
      zv_button({ text: text.LATER, cls: 'center', handler: () => this.later() }),
    ],
  })

  override items = [
    moderngenericheader({ title: text.TITLE }),
    zv_container({ cls: 'region', items: [this.form] }),
  ]

  onTapBack(): void {
    goBack()
  }

  /** Asks no more in this session. The home page has a button for it. */
  later(): void {
    kept.set('mpinSetUpLater', true)
    goToStart()
  }

  async save(): Promise<void> {
    const valid = validateForm(this.form, {
      mobileNum: matches(mobilePattern, text.MOBILE_WRONG),
      mpin: matches(/^\d{4}$/, text.MPIN_WRONG),
      confirmation: matches(/^\d{4}$/, text.MPIN_WRONG),
    })
    if (!valid) return
    // Compared only once both have passed the 4-digit rule, so two empty fields never count as a
    // match. With 1234 and 1243 the message goes to the second field, which also gets the focus.
    if (this.mpin.value !== this.confirmation.value) {
      this.confirmation.set({ message: text.CONFIRM_WRONG }).focus()
      return
    }
    const mpin = await Qevsecureutil.hideSecret(this, this.mpin.value)
    // Without the hidden form nothing is sent, and the phone's record stays as it was.
    if (!mpin) return serverError()
    return covered(this, this.register(mpin))
  }

  /** Whoever goes back meanwhile has a new MPIN all the same, and the phone has to know it. */
  private async register(mpin: string): Promise<void> {
    // Asked on behalf of the session, not of this page as the hiding was, because the outcome
    // still matters after the page is left.
    const reply = await request<MpinData>(session(), configUrl.common.QEV_MPIN_REGISTER_URL, {
      signedIn: true,
      body: {
        mpin,
        mobileNumber: this.mobileNum.value,
        appId: Qevsecureutil.makeDatahide(currentApp.name),
        deviceId: Qevsecureutil.makeDatahide(phone().device?.uuid),
      },
    })
    // What both writes below have in common. They differ in the MPIN and in whether the agent is
    // remembered.
    const record = {
      mobileNum: this.mobileNum.value,
      userKey: UserInfoFactory.getUserCode(),
      userRole: 'Agent',
    }
    // Silence is not a refusal. After a refusal the phone's record stays untouched, but here the
    // MPIN in it is blanked. Home then takes the record for the agent's own without a good MPIN,
    // and offers to disable it as well as to set one where there is an address for that.
    if (hasNoAnswer(reply)) {
      // Either of two may count by now. The phone must not go on with the old one; the agent can type both.
      void mpinData.write({ ...record, mpin: '', rememberme: false })
      return void alert(words.ALERT, text.NO_ANSWER)
    }
    const { status, body } = reply
    // Without it the phone could never sign in.
    if (!isSuccess(status) || !body.mpin) return serverError()
    // Keeps the MPIN as the service sent it back, not the hidden form that went out.
    const written = mpinData.write({ ...record, mpin: body.mpin, rememberme: this.rememberme.value })
    const isKept = await answerFor(session(), written)
    // The service has taken the new MPIN by now, so the message says that it counts. The mark
    // below stays, and home goes on offering to set one.
    if (!isKept) return void alert(words.ALERT, text.NOT_KEPT)
    // While this mark is 'true', home treats even a kept MPIN as not good. It goes only after the
    // phone has confirmed the write.
    kept.remove('getForgotMPIN')
    // Shown even if the agent has left the page meanwhile. The move to the start page is not made
    // then, so she stays where she went.
    toast(text.SAVED)
    // The way back must not ask for another one.
    if (this.isConnected) router.replace(startPage())
  }
}

export const mpinlandingpage = widget('mpinlandingpage', MpinLandingPage)
