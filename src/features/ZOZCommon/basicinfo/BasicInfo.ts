import { calAge, dobFormatToServer, formatDateWithSlash } from '#core/formats/dates'
import { isValid } from '#core/forms/form'
import { ownPlace } from '#core/forms/keepTyped'
import { covered } from '#core/pages/mask'
import { rowsFor } from '#core/reference/referenceTables'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { resultOf } from '#core/services/results'
import { textsOf } from '#core/services/textsOf'
import { locale } from '#core/texts/locale'
import { fillIn } from '#framework/Form'
import { alert, ask } from '#framework/MessageBox'
import { markup } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_number } from '#widgets/fields/number'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_mobile, zv_text, zv_textupper } from '#widgets/fields/text'
import { zv_form } from '#widgets/layout/containers'
import { fetchPerson, isAnotherLife, nobody } from '../person'
import { inquiryFor, productList } from '../planServices'
import { saveProgress, withoutPrice } from '../progress'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { callQuoteService, isSignedIn, quoteRoute, say } from '../quoteService'
import { quoteInProgress, recordNames, records, type TypedPerson, type UserInfo } from '../records'
import type { BasicDetails, BasicDetailsSaveReply, QuoteActivity } from '../serviceTypes'
import { takeUp } from '../takeUp'
import * as model from './model'
import { quotetype } from './QuoteType'

const text = locale.getConfigs(qnicommonLocale)

/** The first step of a quote: whose life is to be insured. Opens saved quotes too. */
export class BasicInfo extends QuoteScreen {
  override caption = text.BASIC_DETAILS
  override step = 'basicInfo' as const
  override next = 'zoz/products'

  /** The form of a new person has led here: the services have somebody with the same details. */
  private isDuplicate = router.previous === 'zoz/basicinfo'
  private place = ownPlace()
  /** All that is known of the life to be insured, shown or not. */
  basicinfo: BasicDetails = { ...nobody }
  /** What the services know; nothing of somebody new. */
  private known?: BasicDetails

  firstName = zv_textupper({
    name: 'firstName',
    label: text.FIRST_NAME,
    required: true,
    maxLength: 25,
    cls: 'third',
  })
  dob = zv_datepicker({
    name: 'dob',
    label: text.DATE_OF_BIRTH,
    required: true,
    cls: 'long twodesk',
    onChange: () => this.onDateOfBirth(),
  })
  age = zv_number({ name: 'age', label: text.AGE, readOnly: true, cls: 'figure short onedesk' })
  gender = zv_segmentedbutton({
    name: 'gender',
    label: text.GENDER,
    required: true,
    rows: [
      { value: '1', text: text.MALE },
      { value: '2', text: text.FEMALE },
    ],
    cls: 'halfdesk',
    onChange: () => this.askForPlans(),
  })
  phonenumber = zv_mobile({ name: 'phonenumber', label: text.MOBILE, cls: 'long third' })

  basicdetailsform = zv_form({
    items: [
      this.firstName,
      zv_textupper({ name: 'middleName', label: text.MIDDLE_NAME, maxLength: 25, cls: 'third' }),
      zv_textupper({
        name: 'lastName',
        label: text.LAST_NAME,
        required: true,
        maxLength: 25,
        cls: 'third',
      }),
      this.dob,
      this.age,
      this.gender,
      zv_select({
        name: 'countryCode',
        label: text.COUNTRY,
        rows: rowsFor('CountryCodes'),
        displayField: 'countryName',
        valueField: 'countryCode',
        value: '+91',
        cls: 'short third',
        onChange: () => this.phonenumber.set({ value: '' }),
      }),
      this.phonenumber,
      zv_text({ name: 'email', label: text.EMAIL, inputType: 'email', cls: 'third' }),
    ],
  })
  quotetype = quotetype({ onAnswer: activity => void this.submit(activity) })
  override content = [this.basicdetailsform, this.quotetype]
  nextButton = zv_button({ text: text.NEXT, cls: 'main', handler: () => this.onNext() })
  override buttons = [this.nextButton]

  constructor() {
    super()
    for (const change of ['input', 'change'])
      this.basicdetailsform.addEventListener(change, () => this.keepTyped())
  }

  override async load(): Promise<void> {
    const { typedPerson } = records
    const isOfThisQuote = typedPerson?.quoteNumber === this.quoteNumber
    // The agent comes back to the form, or has had to sign in, and doesn't begin another quote.
    const isBack = typedPerson?.typedAt === this.place || /Login|MPIN|Otp/.test(router.previous ?? '')
    const typed = isOfThisQuote && isBack ? typedPerson : undefined
    // What was typed for this quote before was left. Another form may still be gone back to.
    if (isOfThisQuote && !typed) records.clear('typedPerson')
    if (this.quoteNumber) return this.loadSaved(typed)

    const { quoteActivity, userInfo } = records.QNIQUOTE ?? {}
    records.clear(...recordNames)
    if (typed) {
      this.show(nobody, typed)
      return this.keepTyped()
    }
    if (!quoteActivity || !userInfo || userInfo.quoteNumber) return
    // What a visitor typed is known nowhere else.
    this.begin(quoteActivity, userInfo)
    this.show({ ...nobody, ...userInfo })
  }

  /** What no service knows yet outlives the way back, a reload and an expired session. */
  private keepTyped() {
    const { known, place: typedAt, inForm } = this
    records.typedPerson = { ...this.details, known, typedAt, inForm }
    records.save('typedPerson')
  }

  private async loadSaved(typed?: TypedPerson) {
    const { quoteNumber } = this
    const { userInfo } = records.QNIQUOTE ?? {}
    const underWay = userInfo?.quoteNumber === quoteNumber ? userInfo : undefined
    // Who isn't known yet must not be saved as somebody new.
    this.nextButton.set({ disabled: true })
    // What is here already is in sight while the services take their time, and can be typed over.
    this.known = { ...nobody, quoteNumber, ...(typed?.known ?? underWay) }
    this.show(this.known, typed)
    if (typed) this.keepTyped()

    const { ok, person, answers } = await takeUp(this)
    if (person) {
      if (!underWay) {
        records.clear(...quoteInProgress)
        records.zoz_QuoteDetails = answers
        records.save('zoz_QuoteDetails')
      }
      const typedOver = { ...this.corrections, inForm: this.inForm }
      this.known = person
      this.show(person, typedOver)
    } else {
      await say(ok ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR)
      if (!this.known.firstName) return router.redirectTo('Home/zoz/landing')
    }
    this.nextButton.set({ disabled: false })
  }

  /** Fills the form: what was typed lies over what is known. */
  private show(known: BasicDetails, typed: Partial<TypedPerson> = {}) {
    // Another life counts once the agent has confirmed it.
    this.basicinfo = known
    const details = { ...known, ...typed }
    for (const field of this.basicdetailsform.fields) {
      const value = details[field.name as keyof BasicDetails]
      if (value !== undefined) field.set({ value: value ?? '' })
    }
    this.dob.set({ value: formatDateWithSlash(details.dob) })
    fillIn(this.basicdetailsform, typed.inForm ?? {})
    this.showAge()
    this.askForPlans()
  }

  /** What is known now, with what the form says. */
  private get details(): BasicDetails {
    const { countryCode: _, ...typed } = this.basicdetailsform.values
    return {
      ...this.basicinfo,
      ...typed,
      dob: dobFormatToServer(this.dob.value) ?? '',
      age: this.age.value ?? 0,
    }
  }

  /** What no service takes of what stands here: the country's code, and a date that isn't whole yet. */
  private get inForm(): TypedPerson['inForm'] {
    const { countryCode } = this.basicdetailsform.values
    const { value, typedValue } = this.dob
    return { countryCode, dob: (!value && typedValue) || undefined }
  }

  /** What was typed over what is known. The rest may have been corrected elsewhere meanwhile. */
  private get corrections(): Partial<BasicDetails> {
    const { known } = this
    const isTyped = ([name, value]: [string, unknown]) => value !== known?.[name as keyof BasicDetails]
    return Object.fromEntries(Object.entries(this.details).filter(isTyped))
  }

  private showAge() {
    const { value } = this.dob
    const isDate = formatDateWithSlash(value) === value
    const age = calAge(isDate ? value : undefined)
    this.age.set({ value: Number.isNaN(age) ? null : age, message: '' })
  }

  /** The plans depend on the age and the gender alone: they are here by the time the agent has typed the rest. */
  private askForPlans() {
    if ((this.age.value ?? -1) >= 0 && this.gender.value) productList.ask(inquiryFor(this.details))
  }

  private onDateOfBirth() {
    this.showAge()
    this.askForPlans()
  }

  /**
   * Another life undoes the steps that came after. The agent is asked once, on the way on: phones report each turn of
   * their calendar as a change.
   */
  private async mayUndoSteps(): Promise<boolean> {
    const { details, basicinfo: before } = this
    if (!this.quoteNumber || !before.dob || !isAnotherLife(details, before)) return true
    const answer = await ask({
      title: text.TITLE_ALERT,
      text: markup(text.BASIC_DETAIL_CHANGE_ALERT),
      buttons: { cancel: text.CANCEL_TEXT, ok: text.OK },
    })
    if (answer === 'cancel') {
      this.show(before, { ...details, dob: before.dob, gender: before.gender })
      this.keepTyped()
      return false
    }
    // Its price was another life's.
    this.basicinfo = { ...before, dob: details.dob, gender: details.gender, percentageCompleted: '25' }
    undoSteps()
    return true
  }

  private async onNext() {
    if (!isValid(this.basicdetailsform, model.BasicInfo, { ...this.details, dob: this.dob.value })) return
    if (await this.mayUndoSteps()) this.quotetype.show()
  }

  /** Another device may have corrected the person since the form was filled. What was typed here lies over that. */
  private async latest(): Promise<{ details: BasicDetails; isOther: boolean }> {
    const { details, known, corrections } = this
    if (!known) return { details, isOther: false }
    const { person = known } = await fetchPerson(this)
    const latest = { ...person, ...corrections }
    return { details: latest, isOther: isAnotherLife(latest, person) }
  }

  private async submit(quoteActivity: QuoteActivity) {
    const { details, isOther } = await this.latest()
    if (isOther && !(await withoutPrice(this, async () => true))) return void say(text.NETWORK_ERROR)
    const isOtherKind = !!records.QNIQUOTE && records.QNIQUOTE.quoteActivity !== quoteActivity
    if (isOtherKind) records.clear(...quoteInProgress)
    if (!isOther && (isOtherKind || !records.zoz_QuoteDetails) && saveProgress(details))
      records.clear('zoz_QuoteDetails')

    if (!isSignedIn()) {
      this.begin(quoteActivity, details)
      return router.redirectTo('zoz/products')
    }
    await covered(this, Qevsecureutil.loadKey(this))
    const body = { ...details, countrycode: '91', zozType: quoteActivity }
    for (const name of ['email', 'phonenumber', 'quoteNumber', 'profileId'] as const)
      if (body[name]) body[name] = Qevsecureutil.makeDatahide(body[name])
    const reply = await callQuoteService<BasicDetailsSaveReply>(this, configUrl.zoz.QNICOMMON_BASICDETAILS, {
      body,
      mask: true,
    })
    if (!reply.ok) return void say(text.NETWORK_ERROR)
    const { profileId, ...sent } = textsOf(reply.body, ['quoteNumber', 'profileId'])
    // The service may leave out what the address says.
    const quoteNumber = sent.quoteNumber || this.quoteNumber
    const code = resultOf(reply.body)?.resultCode
    if (quoteNumber && (code === '3301' || code === '3302')) {
      this.begin(quoteActivity, { ...details, quoteNumber, profileId })
      // The way back leads to this quote, and not to an empty form.
      router.rename(quoteRoute('zoz/basicinfo'))
      return router.redirectTo(quoteRoute('zoz/products'))
    }
    if (code === '8040') {
      await alert(text.DUPLICATE_RECORD, text.DUPLICATE_RECORD_TEXT, text.OK)
      return router.redirectTo(quoteRoute('zoz/basicinfo', quoteNumber))
    }
    await say(code === '3303' ? text.GRID_EMPTY_TEXT : text.BACKEND_ERROR_MSG)
    if (code === '3303') router.redirectTo('Home/zoz/landing')
  }

  /** Writes the records that the next steps work on. */
  private begin(quoteActivity: QuoteActivity, userInfo: UserInfo) {
    const {
      isProductFirst = '',
      modeOfPayment = '',
      quoteDetailsFromId,
      wasDuplicate,
    } = records.QNIQUOTE ?? {}
    records.QNIQUOTE = {
      quoteActivity,
      userInfo,
      isProductFirst,
      modeOfPayment,
      isSameProduct: '',
      quoteDetailsFromId: quoteDetailsFromId ?? !!records.zoz_QuoteDetails,
      wasDuplicate: wasDuplicate || this.isDuplicate,
    }
    records.EAPP_AGE_DATA = userInfo.dob
    records.save('QNIQUOTE', 'EAPP_AGE_DATA')
    records.clear('typedPerson')
  }
}

/** What came after the person no longer holds. */
const undoSteps = () => records.clear('zoz_QuoteDetails', ...quoteInProgress)

export const qnibasicinfo = widget('qnibasicinfo', BasicInfo)
