/*
 * Lets an agent complete a greeting for the chosen card, look at it and share it. The occasion and
 * the card's address come from the session records that the cards' screen has written. The fields
 * start with defaults, then take over a kept draft for the same occasion, and last get contact
 * data that was still lacking. Preview validates the form and builds the paragraphs; sharing runs
 * the preview again and sends what that has built. Each edit is kept as a draft until sharing
 * succeeds.
 */
import shareIcon from '@material-design-icons/svg/filled/share.svg?raw'
import { mobilePattern } from '#core/formats/mobileNumber'
import type { Model } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { share } from '#core/services/share'
import { agentDetails, loadAgentDetails } from '#core/session/agentDetails'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { osName } from '#platform/device'
import { isPhoneApp } from '#platform/phone'
import { safeAddress } from '#platform/safeAddress'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_email, zv_mobile, zv_text } from '#widgets/fields/text'
import { zv_textarea } from '#widgets/fields/textarea'
import { zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { picture } from './feedRow'
import { MarketingScreen } from './MarketingScreen'
import { marketinglocale } from './marketinglocale'
import { occasions } from './occasions'
import './Greetings.css'

const text = locale.getConfigs(marketinglocale)

const { onlyInApp } = locale.getConfigs({
  IN_En: { onlyInApp: 'Greetings can be shared from the QEV Agents App on your phone.' },
  IN_Hi: { onlyInApp: 'शुभकामनाएं आपके फ़ोन पर QEV एजेंट ऐप से शेयर की जा सकती हैं।' },
})

/**
 * The message may have at most 100 characters. A mobile number has to pass both formats: digits
 * alone first, then the pattern for mobile numbers, each with its own text.
 */
const rules: Model = {
  dearcustomer: [{ type: 'presence', message: text.DEAR_CUST_BLANKTXT }],
  greetingmsg: [
    { type: 'presence', message: text.WISHES_BLANKTXT },
    { type: 'length', max: 100, bothMessage: text.WISHES_BLANKTXT },
  ],
  agentname: [{ type: 'presence', message: text.AGENT_NAME_BLANKTXT }],
  agentnumber: [
    { type: 'presence', message: text.AGENT_MOBILE_BLANKTXT },
    { type: 'format', matcher: /^\d+$/, message: text.VALID_MOBILE },
    { type: 'format', matcher: mobilePattern, message: text.AGENT_MOBILE_BLANKTXT },
  ],
  agentemailid: [
    { type: 'presence', message: text.AGENT_EMAILID_BLANKTXT },
    { type: 'email', message: text.VALID_EMAILID },
  ],
}

/** The agent writes what goes with a card, sees both together, and sends them. */
export class GreetingsForm extends MarketingScreen {
  /**
   * Has to stand above the form's field: initialisers run from top to bottom, and the form looks
   * up its suggested message by this occasion.
   */
  occasion = kept.getRecord('GreetingName')?.greetingName
  greetingUrl = kept.getRecord('GreetingUrl')?.greetingUrl
  /** What the customer will read, paragraph by paragraph. */
  greeting: string[] = []

  preview = zv_label({ cls: 'preview', hidden: true, announced: true })
  previewButton = zv_button({
    text: text.PREVIEW_BTN,
    submit: true,
    cls: 'main',
    handler: () => void this.onPreview(),
  })
  shareButton = zv_button({
    text: text.SHARE_BTN,
    icon: shareIcon,
    cls: 'main',
    hidden: true,
    disabled: !isPhoneApp(),
    handler: () => void this.onShare(),
  })
  /** Why the button doesn't work in a browser. */
  shareNote = zv_label({ text: onlyInApp, hidden: true })
  /**
   * Kept as a member of its own, like the mail field, so that contact data which arrives later can
   * still be filled in.
   */
  agentnumber = zv_mobile({
    name: 'agentnumber',
    label: text.AGENT_MOBILE,
    autocomplete: 'tel-national',
    value: String(agentDetails().mobileNumber),
  })
  agentemailid = zv_email({
    name: 'agentemailid',
    label: text.AGENT_EMAILID,
    value: agentDetails().emailId,
  })
  greetingsform = zv_form({
    items: [
      zv_text({
        name: 'dearcustomer',
        label: text.DEAR_CUSTOMER.replace(',', ''),
        value: text.DEAR_CUSTOMER,
        capitals: 'words',
      }),
      zv_textarea({
        name: 'greetingmsg',
        label: text.GREETINGS_TEXTAREA_LBL,
        placeholder: text.GREETINGS_TEXTAREA_EMPTYTXT,
        value: occasions.find(({ name }) => name === this.occasion)?.message ?? '',
      }),
      zv_text({ name: 'agentname', label: text.AGENT_NAME, value: kept.get('profileUserName') }),
      this.agentnumber,
      this.agentemailid,
      zv_dock({ items: [this.shareNote, this.previewButton, this.shareButton] }),
    ],
  })

  constructor() {
    super(text.GREETINGS_FORM)
    // Marks the browser's step from the cards, which is there after a reload, too.
    if (router.previous?.startsWith('MarketingPosters/greetings')) router.note({ isFromCards: true })
    this.centerRegion.add(this.preview, this.greetingsform)
    // Both events bubble up from the inputs, so one pair of listeners on the screen covers all
    // fields.
    for (const change of ['input', 'change']) this.addEventListener(change, () => this.#keepTyped())
  }

  override connectedCallback(): void {
    super.connectedCallback()
    const typed = kept.getRecord('typedGreeting')
    // A draft for another occasion is left out, as its wishes would not suit this card.
    if (typed && typed.occasion === this.occasion)
      for (const field of this.greetingsform.fields) field.set({ value: typed.values[field.name] })
    // Comes after the draft is restored, so that a number or address from the draft counts as
    // present and is not replaced.
    void this.#addContacts()
  }

  /** The agent's contact data may have failed to arrive at the sign-in. What stands there by now stays. */
  async #addContacts(): Promise<void> {
    await loadAgentDetails()
    if (!this.agentnumber.value) this.agentnumber.set({ value: String(agentDetails().mobileNumber) })
    if (!this.agentemailid.value) this.agentemailid.set({ value: agentDetails().emailId })
  }

  /**
   * Until it is sent, a greeting outlives a reload, an expired session and the choice of another card for the same
   * occasion.
   */
  #keepTyped() {
    kept.setRecord('typedGreeting', { occasion: this.occasion, values: this.greetingsform.values })
  }

  override onTapBack(): void {
    // The mark lives in the history entry and so survives a reload. With it, going back returns to
    // the existing entry of the cards; without it, the previous entry may be any page, and the
    // usual way back applies.
    if (history.state?.isFromCards) history.back()
    else super.onTapBack()
  }

  /** Says whether the form was in order. */
  onPreview(): boolean {
    // When a rule fails, the greeting and any preview shown earlier stay as they were.
    if (!validateForm(this.greetingsform, rules)) return false
    const { dearcustomer, greetingmsg, agentname, agentnumber, agentemailid } = this.greetingsform.values
    const sender = `${agentname}\n${agentnumber}\n${agentemailid}`
    // Four paragraphs: salutation, message, thanks, and the sender, whose name, number and mail
    // address stand on a line each.
    this.greeting = [String(dearcustomer), String(greetingmsg), text.THANK_YOU, sender]
    const paragraphs = this.greeting.map(part => html`<p>${part}</p>`)
    this.preview.set({
      text: html`${picture(this.greetingUrl)}<div class="words">${paragraphs}</div>`,
      hidden: false,
    })
    // Once there is a preview, sharing becomes the main action. On later previews the class is
    // already gone, and this changes nothing.
    this.previewButton.classList.replace('main', 'second')
    this.shareButton.set({ hidden: false })
    // In a browser the share button appears too, but disabled, so the note stands beside it there.
    this.shareNote.hidden = isPhoneApp()
    this.preview.scrollIntoView({ block: 'nearest' })
    return true
  }

  /** Sends what the form says now: the agent may have changed it since the preview. What wasn't sent is kept. */
  async onShare(): Promise<void> {
    const url = safeAddress(this.greetingUrl)
    // The preview runs first because it validates the form and refreshes the greeting that is sent
    // below. A card without a usable address ends here, with the preview shown but nothing sent.
    if (!this.onPreview() || !url) return
    // On iOS the card goes along as a link, with no files; elsewhere it goes as a file.
    const card = osName() === 'iOS' ? { files: [], url } : { files: [url] }
    // A blank line separates the paragraphs, while the sender's three lines stay together.
    const message = this.greeting.join('\n\n')
    if (await share(this, { subject: this.occasion ?? text.GREETINGS_MOB, message, ...card }))
      kept.remove('typedGreeting')
  }
}

export const greetingsform = widget('greetingsform', GreetingsForm)
