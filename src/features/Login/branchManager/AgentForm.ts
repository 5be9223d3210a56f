/*
 * Collects what is needed to request portal access for an agent and sends it together with the
 * record. `show` must come first: it keeps the record for the later submit, displays it with
 * masked numbers and hides the fields whose values are known. `agnetFormSubmit` then validates,
 * encrypts the identity numbers and merges record and input into one request. An accepted request
 * replaces the form with a message, whereas a refusal leaves the form and its input in place.
 */
import { dobFormatToServer, dobFormatToServer2 } from '#core/formats/dates'
import { getMaskedText } from '#core/formats/identityNumbers'
import { keepTyped } from '#core/forms/keepTyped'
import { validateForm } from '#core/forms/validateForm'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { textsOf } from '#core/services/textsOf'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { markup } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_radio } from '#widgets/fields/radio'
import { zv_email, zv_mobile, zv_text } from '#widgets/fields/text'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { messageview } from '../shared/MessageView'
import { reasonOf, resultOf } from '../shared/results'
import { branchManagerLocale } from './branchManagerLocale'
import { facts } from './facts'
import { identityfield } from './IdentityField'
import { AgentDetailsNew } from './models'
import { type AgentDetails, genderName, hideNumbers, type ServiceReply, say } from './service'

const text = locale.getConfigs(branchManagerLocale)

/** What the agent will find in the e-mail, by the code with which the services accept a request. */
const accepted: Record<string, string> = {
  BM00013: text.BRANCH_MANGER_THANKS_MSG_INFO,
  BM00014: text.BRANCH_MANGER_THANKS_MSG_INFO1,
}

/** What goes back as it stands on record. */
const onRecord = [
  'agencyCode',
  'clubCode',
  'commisiionEligibilityCode',
  'doofficerCode',
  'branchCode',
  'name',
] as const

/** Asks for an agent's access to the portal: what is on record is shown, what is missing can be added. */
export class AgentForm extends Container {
  onDone = (): void => {}
  /** The services have taken it. */
  onSent = (): void => {}
  /** What is on record. */
  agentDetails!: AgentDetails

  known = zv_label({ cls: 'card' })
  /**
   * E-mail and mobile number are filled from the record but stay editable, and the request takes
   * them from these fields, not from the record.
   */
  email = zv_email({ name: 'email', label: text.AGENT_EMAIL_ID, required: true })
  mobile = zv_mobile({ name: 'mobile', label: text.MOBILE_NUMBER, required: true })
  subCode = zv_text({ name: 'subCode', label: text.AGENT_SUB_CODE })
  /**
   * Stays visible even when a number is on record; one typed here takes precedence over it.
   */
  passportNo = identityfield({
    name: 'passportNumber',
    label: text.ID_Register_Label_Passport_Number,
    maxLength: 9,
  })
  // These are asked for only when they are not on record.
  panNo = identityfield({ name: 'pan', label: text.AGENTS_PAN, required: true })
  genderRef = zv_radio({
    name: 'gender',
    label: text.GENDER,
    required: true,
    rows: [
      { value: 'M', text: text.MALE },
      { value: 'F', text: text.FEMALE },
    ],
  })
  dob = zv_datepicker({ name: 'dob', label: text.AGENTS_DOB, required: true, yearsBack: 47 })
  agentFormAlone = zv_form({
    items: [
      this.known,
      zv_container({
        cls: 'card',
        items: [this.panNo, this.genderRef, this.dob, this.email, this.mobile, this.subCode, this.passportNo],
      }),
      zv_dock({
        items: [
          zv_button({ text: text.CANCEL, cls: 'second', handler: () => this.onDone() }),
          zv_button({
            text: text.SUBMIT,
            submit: true,
            cls: 'main',
            handler: () => void this.agnetFormSubmit(),
          }),
        ],
      }),
    ],
  })
  /**
   * Hidden until the services accept the request. Its button calls the same `onDone` as the cancel
   * button.
   */
  successMsg = messageview({ hidden: true, buttonText: words.OK, onDone: () => this.onDone() })

  override items = [this.agentFormAlone, this.successMsg]

  /**
   * Set only once the form is connected to the page, hence the optional call after a successful
   * submit.
   */
  private typed?: ReturnType<typeof keepTyped>

  override connectedCallback(): void {
    super.connectedCallback()
    this.typed = keepTyped(this.agentFormAlone, [this.panNo.name, this.passportNo.name])
  }

  /**
   * Keeps the whole record, plain numbers included, because the submit sends parts of it back.
   * Only masked numbers reach the page.
   */
  show(agent: AgentDetails): void {
    this.agentDetails = agent
    const { gender, dob, pan, passportNumber } = agent
    this.known.set({
      text: facts(agent.name, [
        [text.AGNET_CODE, agent.agencyCode],
        [text.AGENT_ATTACHED_BRANCH, agent.branchCode],
        [text.AGETNS_CLUB_CODE, agent.clubCode],
        [text.AGENTS_ATTACHED_DEVELOPMENT_OFFICER, agent.doofficerCode],
        [text.AGENTS_COMMISSION_ELIGIBILITY_CODE, agent.commisiionEligibilityCode],
        [text.GENDER, genderName(gender)],
        [text.AGENTS_DOB, dobFormatToServer2(dob)],
        [text.AGENTS_PAN, getMaskedText(pan)],
      ]),
    })
    // Null or missing text becomes an empty field, not the word "null".
    this.email.set({ value: agent.email ?? '' })
    this.mobile.set({ value: agent.mobile })
    this.subCode.set({ value: agent.subCode ?? '' })
    this.passportNo.set({ known: getMaskedText(passportNumber) })
    // Null and empty text both count as missing: a record with gender '' shows the choice, one
    // with 'F' hides it. A hidden field stays empty although it is marked as required, and must
    // not hold up the submit.
    this.panNo.hidden = !!pan
    this.genderRef.hidden = !!gender
    this.dob.hidden = !!dob
  }

  async agnetFormSubmit(): Promise<void> {
    // Invalid input ends here, before anything is encrypted or sent.
    if (!validateForm(this, AgentDetailsNew())) return
    const { agentDetails } = this
    const { value: pan } = this.panNo
    // Takes the record as well as the input, since a number may come from either: with M8123456 on
    // record and nothing typed, the encrypted M8123456 is sent.
    const numbers = await hideNumbers(this, agentDetails, { pan, passportNumber: this.passportNo.value })
    // Without encrypted numbers there is no request at all; falling back to the plain ones would
    // send them readable.
    if (!numbers) return void say(text.ID_LOGIN_GENERIC_TEXT)
    // For date of birth and gender the record wins and the field counts only where the record is
    // empty. `numbers` is spread last, so the encrypted values stand whatever comes before them.
    const { ok, body } = await request<ServiceReply>(
      this,
      configUrl.branchManager.BRANCH_MANAGER_AGENT_DETAIL_SUBMIT,
      {
        mask: true,
        signedIn: true,
        body: {
          agentDetails: {
            ...textsOf(agentDetails, onRecord),
            dob: dobFormatToServer(agentDetails.dob || this.dob.value),
            gender: agentDetails.gender || this.genderRef.value,
            email: this.email.value,
            mobile: this.mobile.value,
            subCode: this.subCode.value,
            ...numbers,
          },
        },
      },
    )
    const result = resultOf(body)
    const code = result?.resultCode ?? ''
    // An unknown or empty code finds no entry in `accepted` and goes to the refusal branch, even
    // when the call itself went through.
    if (ok && accepted[code]) {
      this.successMsg.set({
        heading: text.BRANCH_MANGER_THANKS_MSG,
        text: markup(accepted[code]),
        hidden: false,
      })
      // What was typed is of no more use: there may be numbers among it.
      this.typed?.forget()
      // Runs while the success message is already up, so the owner can update its own state
      // without waiting for the user to press OK.
      this.onSent()
      // Clears the fields before hiding them, so no typed number lingers in the hidden form.
      this.agentFormAlone.reset()
      this.agentFormAlone.hidden = true
    } else say(code === 'BM00007' ? text.CONTACT_MAPPED : reasonOf(result))
  }
}

export const agentform = widget('agentFromView', AgentForm)
