import { calAge, dobFormatToServer, formatDateWithSlash } from '#core/formats/dates'
import { isValid } from '#core/forms/form'
import { locale } from '#core/texts/locale'
import { ask } from '#framework/MessageBox'
import { html, markup } from '#framework/markup'
import { router } from '#framework/router'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_number } from '#widgets/fields/number'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_textupper } from '#widgets/fields/text'
import { zv_form } from '#widgets/layout/containers'
import { asRecord } from '../asRecord'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { ridercheckbox } from '../quoteform/RiderCheckBox'
import { isSignedIn, say } from '../quoteService'
import { records } from '../records'
import type { FamilyMember } from '../serviceTypes'
import {
  backToCoverage,
  fetchFamily,
  idOf,
  isSameMember,
  isTooMany,
  keepFamily,
  keepTypedMember,
  markAsEdited,
  newId,
  relationships,
  saveMember,
  showFamily,
} from './family'
import { familyLocale } from './familyLocale'
import { modelFor } from './model'
import './family.css'

const text = locale.getConfigs(qnicommonLocale)
const words = locale.getConfigs(familyLocale)

const genders = [
  { value: '1', text: text.MALE },
  { value: '2', text: text.FEMALE },
]

/** A member before anything is known. The services take the fields in this order. */
const nobody: FamilyMember = {
  firstName: '',
  middleName: '',
  lastName: '',
  gender: '',
  dateOfBirth: '',
  quoteNo: '',
  profileId: '',
  userID: '',
  userType: '',
  userRole: '',
  age: 0,
  relationship: '',
  hospitalCashBenefit: '',
  abRider: 'No',
  termRider: 'No',
}

/** Adds a member to the family that is insured, or changes one. */
export class CompareQuoteAddFamily extends QuoteScreen {
  override itemId = 'comparequoteaddfamily'
  override step = 'quote' as const
  override next = 'zoz/familydetails'
  /** The member to be changed, as the services or the visitor's family know it. */
  partyId = ''

  /** All that is known of the member, shown or not. What is typed gets there when it is saved. */
  private familyinfo: FamilyMember = { ...nobody, id: newId() }
  private family: readonly FamilyMember[] = []
  /** One whose save got no answer. */
  private unanswered?: FamilyMember

  relationshipField = zv_select({
    name: 'relationship',
    label: text.RELATIONSHIP,
    required: true,
    rows: relationshipsOf(records.QNIQUOTE?.userInfo.gender),
    displayField: 'displayvalue',
    cls: 'halfdesk',
    onChange: () => this.onFamilyMemberChange(),
  })
  dateOfBirth = zv_datepicker({
    name: 'dateOfBirth',
    label: text.DATE_OF_BIRTH,
    required: true,
    cls: 'long twodesk',
    onChange: () => this.calculateAgeMobile(),
  })
  age = zv_number({ name: 'age', label: text.AGE, readOnly: true, cls: 'figure short onedesk' })
  gender = zv_segmentedbutton({
    name: 'gender',
    label: text.GENDER,
    required: true,
    rows: genders,
    cls: 'halfdesk',
  })
  riderCheckBox = ridercheckbox({ cls: 'halfdesk', hidden: true })

  addfamilyform = zv_form({
    items: [
      zv_label({ text: html`<h2>${text.FAMILY_MEMBERS}</h2>` }),
      zv_textupper({
        name: 'firstName',
        label: text.NAME,
        required: true,
        maxLength: 25,
        cls: 'halfdesk',
      }),
      this.relationshipField,
      this.dateOfBirth,
      this.age,
      this.gender,
      zv_select({
        name: 'hospitalCashBenefit',
        label: text.HOSPITAL_CASH_BENEFIT,
        required: true,
        rows: [records.QUOTEREQ?.hcbList ?? []].flat().map(value => ({ value, text: value })),
        cls: 'large halfdesk',
      }),
      this.riderCheckBox,
    ],
  })
  override content = [this.addfamilyform]
  saveButton = zv_button({ text: text.SAVE, cls: 'main', handler: () => this.onNext() })
  override buttons = [
    zv_button({ text: words.BACK_IN_CAPITALS, cls: 'second', handler: () => this.onBack() }),
    this.saveButton,
  ]

  protected override bars(): Node[] {
    this.caption = `${text.FAMILY_MEMBERS}, ${this.partyId ? words.EDIT : words.ADD}`
    return super.bars()
  }

  constructor() {
    super()
    for (const change of ['input', 'change'])
      this.addfamilyform.addEventListener(change, () => this.keepTyped())
  }

  override async load(): Promise<void> {
    this.commontab.set({ illustrates: false })
    // What was typed earlier is there at once: who goes on with it doesn't wait for an answer.
    const { typed } = this
    if (typed) this.show({ ...this.familyinfo, ...typed })
    const { ok, family } = await fetchFamily(this)
    this.family = family
    if (!ok) await say(text.NETWORK_ERROR)
    const known = this.partyId && family.find(each => idOf(each) === this.partyId)
    if (known) {
      this.familyinfo = asRecord(known, this.familyinfo)
      this.show({ ...this.familyinfo, ...this.typed })
    } else if (this.partyId) showFamily(this.quoteNumber)
    // One whose save got no answer may be in the family by now.
    else if (!this.addfamilyform.isTypedIn && family.some(each => isSameMember(each, typed))) this.empty()
  }

  /** What was typed for this member and not saved. */
  private get typed(): Partial<FamilyMember> | undefined {
    const { typedMember } = this.answers
    return typedMember?.partyId === this.partyId ? typedMember : undefined
  }

  /** It outlives a reload, a way back and an expired session. What is as it was before isn't typed. */
  private keepTyped() {
    const { member, familyinfo, partyId } = this
    const differs = ([name, value]: [string, unknown]) => value !== familyinfo[name as keyof FamilyMember]
    keepTypedMember({ ...Object.fromEntries(Object.entries(member).filter(differs)), partyId })
  }

  /** Fills the fields that are empty. What stands in the others is the user's, who may have gone on meanwhile. */
  private show(member: FamilyMember) {
    const values = { ...member, dateOfBirth: formatDateWithSlash(member.dateOfBirth) }
    for (const field of this.addfamilyform.fields)
      if (!this.riderCheckBox.contains(field) && !field.value && !field.flaw)
        field.set({ value: values[field.name as keyof FamilyMember] ?? '' })
    this.calculateAgeMobile()
    this.onFamilyMemberChange()
    if (!this.riderCheckBox.hidden) this.riderCheckBox.choose(member.termRider, member.abRider)
  }

  private empty() {
    keepTypedMember()
    this.addfamilyform.reset()
    this.onFamilyMemberChange()
  }

  /** The relationship settles the gender, and who can have riders. */
  private onFamilyMemberChange() {
    const { value } = this.relationshipField
    const { gender, insuredType } = relationships[value] ?? {}
    this.gender.set({ rows: genders.map(row => ({ ...row, disabled: !!gender && row.value !== gender })) })
    if (gender) this.gender.set({ value: gender, message: '' })

    this.riderCheckBox.hidden = insuredType !== 'Spouse' || !records.QUOTEREQ?.containsRider
    if (this.riderCheckBox.hidden) this.riderCheckBox.choose()

    // Only a child can be a minor: a visitor has to give another date of birth.
    const isMinor = !!this.age.value && this.age.value < 18
    if (isMinor && value && insuredType !== 'Child' && !isSignedIn()) {
      this.dateOfBirth.set({ value: '' })
      this.age.set({ value: null })
    }
  }

  private calculateAgeMobile() {
    const age = calAge(this.dateOfBirth.value)
    this.age.set({ value: Number.isNaN(age) ? null : age, message: '' })
  }

  /** What was known, with what the form says. */
  private get member(): FamilyMember {
    const { relationship, ...typed } = this.addfamilyform.values
    return {
      ...this.familyinfo,
      ...typed,
      ...this.riderCheckBox.answers,
      relationship: String(relationship),
      insuredType: relationships[String(relationship)]?.insuredType,
      dateOfBirth: dobFormatToServer(this.dateOfBirth.value) ?? '',
      age: this.age.value ?? 0,
    }
  }

  private async onNext() {
    const { member } = this
    const { insuredType } = member
    const others = this.family.filter(each => !this.partyId || idOf(each) !== this.partyId)
    if (insuredType && isTooMany(member.relationship, others)) {
      await say(words.TOO_MANY[insuredType])
      // Who is changed can still be somebody else.
      if (this.partyId) return
      keepTypedMember()
      return backToCoverage()
    }
    const typed = { ...member, dateOfBirth: this.dateOfBirth.value }
    if (!isValid(this.addfamilyform, modelFor(member), typed)) return
    // A second tap, while the next screen is on its way, must not add the member again.
    this.saveButton.set({ disabled: true })
    if (isSignedIn() ? await this.save(member) : this.keep(member)) {
      keepTypedMember()
      return showFamily(this.quoteNumber)
    }
    this.saveButton.set({ disabled: false })
    toast(words.NOT_SAVED)
  }

  /** Saves the member, and never twice: after a save without an answer, the family tells whether it has happened. */
  private async save(member: FamilyMember): Promise<boolean> {
    if (this.unanswered && !(await this.findUnanswered())) return false
    const { profileId } = this.familyinfo
    const isSaved = await saveMember(this, { ...member, profileId })
    // Who has an id is only changed, and can be changed again.
    if (isSaved !== undefined || profileId) return !!isSaved
    this.unanswered = member
    await this.findUnanswered()
    return !!this.familyinfo.profileId
  }

  /**
   * Looks for the member whose save got no answer. One that is there has an id, by which it is changed from here on.
   * False when nobody can tell.
   */
  private async findUnanswered(): Promise<boolean> {
    const { ok, family } = await fetchFamily(this)
    const found = family.find(
      each => isSameMember(each, this.unanswered) && !this.family.some(known => idOf(known) === idOf(each)),
    )
    if (!found?.profileId) return ok
    this.family = family
    this.partyId = found.profileId
    this.familyinfo.profileId = found.profileId
    this.unanswered = undefined
    return true
  }

  /** A visitor's family has ids of its own, a new one each time that a member is saved. */
  private keep(member: FamilyMember): boolean {
    keepFamily([...this.family.filter(each => each.id !== this.partyId), { ...member, id: newId() }])
    return true
  }

  private async onBack() {
    const answer = await ask({
      title: text.TITLE_ALERT,
      text: markup(words.WILL_BE_LOST),
      buttons: { cancel: text.CANCEL_TEXT, ok: text.OK },
    })
    if (answer !== 'ok') return
    keepTypedMember()
    // After a reload or a sign-in there is no page of the quote before. Beneath this one is its form.
    if (!router.previous?.startsWith('zoz/')) return backToCoverage()
    markAsEdited()
    history.back()
  }
}

/** A man is offered no husband, and a woman no wife. */
function relationshipsOf(gender?: string) {
  const impossible = { 1: 'H', 2: 'W' }[gender ?? '']
  return text.Family_Relationship_Field.filter(({ value }) => value !== impossible)
}

export const comparequoteaddfamily = widget('comparequoteaddfamily', CompareQuoteAddFamily)
