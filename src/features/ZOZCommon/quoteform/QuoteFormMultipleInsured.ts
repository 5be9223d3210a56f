/*
 * Asks for the lives, term, cash benefit and riders of a family quote, and ties them to the family
 * that the services keep. While the fields are fitted to the coverages, a request for the family
 * runs in the background; its reply decides whether the quote button can be pressed or the user is
 * sent to the family screen. Earlier answers are put back by fill, which relies on what load has
 * set. On the way to a price, goOn saves changed ages for several lives, and checks after that
 * wait that the form is still in sight.
 */
import groups from '@material-design-icons/svg/filled/groups.svg?raw'
import addPerson from '@material-design-icons/svg/filled/person_add.svg?raw'
import type { Model } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { alert } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_container, zv_form } from '#widgets/layout/containers'
import { agesFor, fetchFamily, isTooOld, saveMember } from '../family/family'
import { qnicommonLocale } from '../qnicommonLocale'
import { quoteRoute, say } from '../quoteService'
import type { QuoteReq } from '../records'
import type { CoverageConfiguration, FamilyMember } from '../serviceTypes'
import { type EarlierAnswer, EntryForm } from './EntryForm'
import { factList } from './facts'
import { choose, giveAnswer, offerTo, quoteField } from './quoteField'
import { ridercheckbox } from './RiderCheckBox'
import { premiumPayingTerm } from './terms'

const text = locale.getConfigs(qnicommonLocale)

/**
 * isNow is a function in each language, so each sentence can put the name and the age where its
 * word order needs them.
 */
const { livesMissing, isNow } = locale.getConfigs({
  IN_En: {
    livesMissing: 'Number of Lives is mandatory',
    isNow: (name: string, age: number) => `${name} is ${age} years old by now.`,
  },
  IN_Hi: {
    livesMissing: 'बीमित व्यक्तियों की संख्या चुनना ज़रूरी है',
    isNow: (name: string, age: number) => `${name} की आयु अब ${age} वर्ष है।`,
  },
})

/**
 * The present age comes first, and the limit for the relationship is joined to the end. For an age
 * of 66 and a maximum of 65, the English text starts with "... is 66 years old by now." and closes
 * with 65.
 */
const tooOldText = ({ firstName, age, relationship }: FamilyMember) =>
  `${isNow(firstName, age)} ${text.MAXIMUM_AGE_ENTRY_MSG}${agesFor(relationship).max}`

const model: Model = {
  lives: [{ type: 'presence', message: livesMissing }],
  policyterm: [{ type: 'presence', message: text.POLICY_TERM_MANDATORY }],
  hospitalCashBenefit: [{ type: 'presence', message: text.HOSPITAL_CASH_BENEFIT_MANDATORY }],
}

/**
 * The form of the family health plan. Its other screens lie over this one, which stays as it is meanwhile. It has no
 * amount: what is paid follows from the cash benefit of everyone who is insured.
 */
export class QuoteFormMultipleInsured extends EntryForm {
  facts = zv_label({ cls: 'facts' })
  lives = zv_segmentedbutton({
    name: 'lives',
    label: text.NUMBER_OF_LIVES,
    required: true,
    rows: [
      { value: 'Single Life', text: text.INDVIDUAL },
      { value: 'Multi Life', text: text.MULTI_LIFE },
    ],
    value: 'Multi Life',
    cls: 'halfdesk',
    onChange: () => this.onLifeChangeModern(),
  })
  addmember = zv_button({
    text: text.ADD_MEMBER,
    icon: addPerson,
    cls: 'second',
    handler: () => router.redirectTo(quoteRoute('zoz/addfamily')),
  })
  viewmember = zv_button({
    text: text.FAMILY_MEMBERS,
    icon: groups,
    cls: 'second',
    handler: () => this.onViewFamily(),
  })
  policyterm = quoteField('policyterm')
  hospitalCashBenefit = quoteField('hospitalCashBenefit')
  riderCheckBox = ridercheckbox()

  /**
   * Class fields are set from top to bottom, so the form has to stand below the fields that it
   * lists, and items below the form.
   */
  form = zv_form({
    items: [
      this.facts,
      zv_label({ text: html`<h2>${text.COVERAGES_INFO}</h2>` }),
      this.lives,
      zv_container({ cls: 'family halfdesk', items: [this.addmember, this.viewmember] }),
      this.policyterm,
      this.hospitalCashBenefit,
      this.riderCheckBox,
    ],
  })
  override items = [this.form]

  override load(configuration: Partial<CoverageConfiguration>): void {
    const coverages = configuration.coverageDetail ?? []
    // Taken before super.load, while answers and offer are read after it. What is written back
    // below is thus the choice that stood before the base class loaded.
    const { noOfLives } = this.answers
    super.load(configuration)
    const { answers, offer } = this
    // The rider needs both the flag in the answers and a coverage of this name. If the flag is
    // true but the plan lists no such coverage, containsRider becomes false and the box is hidden.
    const hasTermRider = coverages.some(({ coverageName }) => coverageName === 'Term Rider')
    Object.assign(answers, {
      noOfLives: noOfLives || 'Multi Life',
      containsRider: answers.containsRider && hasTermRider,
      hcbList: offer.coverage.hospitalCashBenefit,
      insuredTypeMinMaxAgeData: coverages.map(({ insuredType, minEntryAge, maxEntryAge }) => ({
        insuredType,
        minEntryAge,
        maxEntryAge,
      })),
    })
    this.facts.set({
      text: factList([
        [text.BASE_COVERAGE_OPTIONS, word(offer.coverage.coverageName)],
        [text.CALCULATION_BASIS, text.COVERAGE_SMALL],
      ]),
    })
    for (const field of [this.policyterm, this.hospitalCashBenefit]) offerTo(field, offer)
    // fill looks at this flag to decide whether to restore rider answers, so it has to be set
    // before fill runs.
    this.riderCheckBox.hidden = !answers.containsRider
    // Not awaited: load returns while the request is under way, and the reply is handled after the
    // caller has gone on.
    this.loadFamilyDetalis()
  }

  protected override fill(earlier: EarlierAnswer): void {
    // The services don't keep it, and another answer has another price: who opens a saved quote is asked again, unless
    // a family is saved with it.
    choose(this.lives, earlier('noOfLives'))
    this.onLifeChangeModern()
    giveAnswer(this.policyterm, earlier('policyTerm'))
    giveAnswer(this.hospitalCashBenefit, earlier('hcbvalue'))
    if (!this.riderCheckBox.hidden) this.riderCheckBox.choose(earlier('termRider'), earlier('abRider'))
  }

  /** Everyone in the family needs a cash benefit before there can be a price, and an age that the plan insures. */
  private async loadFamilyDetalis() {
    // If the request fails, the button and the number of lives stay as they are.
    const { ok, family } = await fetchFamily(this.place, false)
    if (!ok) return
    // A family that exists settles an unanswered number of lives. An answer already given is left
    // alone.
    if (family.length && !this.lives.value) {
      choose(this.lives, 'Multi Life')
      this.onLifeChangeModern()
    }
    // One member without a benefit makes this false. For an empty family, every gives true and
    // find gives undefined, so the button is enabled.
    const isComplete = family.every(member => member.hospitalCashBenefit)
    const tooOld = family.find(isTooOld)
    // Set before the test of isLeft, so the button has its state even when another screen lies
    // over the form.
    this.quoteButton.set({ disabled: !isComplete || !!tooOld })
    if ((isComplete && !tooOld) || this.isLeft) return
    // Age goes before a missing benefit: when both apply, the message on age is the one shown.
    // Both ways lead on to the family screen.
    if (tooOld) await alert(text.TITLE_ALERT, tooOldText(tooOld), text.OK)
    else await say(text.IMOROPER_FAMILY_DETAIL_SALERT_MSG)
    this.onViewFamily()
  }

  /** The services price everyone by the age that they know. Who had a birthday since is saved with another one. */
  private async saveAges(): Promise<boolean> {
    const { ok, aged } = await fetchFamily(this.place)
    // The members are saved side by side. With nobody to save the list is empty and counts as
    // saved, so the result rests on ok alone; a single failed save makes it false.
    const saved = await Promise.all(aged.map(member => saveMember(this.place, member)))
    return ok && saved.every(Boolean)
  }

  /** Another screen of the family lies over the form. An answer that comes late must not take its place. */
  private get isLeft() {
    return !!this.closest('[hidden]')
  }

  /**
   * Built anew at each use, so a quote number that was given in the meantime is picked up.
   */
  private get place() {
    return { signal: this.signal, quoteNumber: this.quote.userInfo.quoteNumber ?? '' }
  }

  private onViewFamily() {
    router.redirectTo(quoteRoute('zoz/familydetails'))
  }

  onLifeChangeModern(): void {
    // An unanswered number of lives disables both buttons too. Code that sets the choice itself,
    // as in fill and loadFamilyDetalis, calls this method right after.
    const disabled = this.lives.value !== 'Multi Life'
    for (const button of [this.addmember, this.viewmember]) button.set({ disabled })
  }

  protected override rules = () => model

  protected override answersGiven(): Partial<QuoteReq> {
    const { age, coverage } = this.offer
    const policyTerm = String(this.policyterm.value)
    return {
      noOfLives: this.lives.value,
      policyTerm,
      premiumPayingTerm: premiumPayingTerm(coverage, { quoteAge: age, policyTerm }, policyTerm),
      hcbvalue: String(this.hospitalCashBenefit.value),
      ...this.riderCheckBox.answers,
    }
  }

  protected override async goOn(): Promise<void> {
    // A single life skips the request altogether. For several lives, going on waits until the ages
    // are saved.
    const isKnown = this.lives.value !== 'Multi Life' || (await this.saveAges())
    // Tested again after the wait and before the error message, so neither the message nor the
    // next step comes up over another screen.
    if (this.isLeft) return
    if (!isKnown) return void say(text.NETWORK_ERROR)
    this.quote.modeOfPayment = ''
    super.goOn()
  }
}

export const quoteformmultipleinsured = widget('quoteformmultipleinsured', QuoteFormMultipleInsured)
