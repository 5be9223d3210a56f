import edit from '@material-design-icons/svg/filled/edit.svg?raw'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { textsOf } from '#core/services/textsOf'
import { currentApp } from '#core/session/currentApp'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { answersIn } from '../answers'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { getCalculatedQuoteAge } from '../quoteAge'
import { isGuest } from '../quotepage/waysOn'
import { backTo, callQuoteService, illustrationRoute, isSignedIn, quoteRoute, say } from '../quoteService'
import { records } from '../records'
import type { CompareProductEntry, CompareQuoteReply, CompareQuoteRequest } from '../serviceTypes'
import { comparepolicygrid } from './ComparePolicyGrid'
import './CompareQuote.css'
import { getPlanName } from './planNames'

const text = locale.getConfigs(qnicommonLocale)
const { EDIT, TOO_OLD } = locale.getConfigs({
  IN_En: {
    EDIT: 'Edit',
    TOO_OLD: 'The customer is a year older by now, and too old for: ',
  },
  IN_Hi: {
    EDIT: 'बदलें',
    TOO_OLD: 'ग्राहक की आयु अब एक वर्ष अधिक है, और इन योजनाओं के लिए सीमा से ज़्यादा है: ',
  },
})

/** What goes back to the services as text, whatever came for it. */
const sentAsText = ['productCode', 'planType', 'planName', 'premium', 'sumAssured', 'policyTerm'] as const

/** Plans with their prices and benefits. One of them goes on to its illustration. */
export class CompareQuote extends QuoteScreen {
  override caption = text.COMPARE_QUOTE
  override step = 'quote' as const
  override next = 'zoz/illustration/:type/:id'

  comparepolicygrid = comparepolicygrid({
    onRadioButtonChange: () => this.onRadioButtonChange(),
  })
  panel = zv_container({
    hidden: true,
    items: [
      zv_container({
        cls: 'listhead',
        items: [
          zv_label({ text: html`<h2>${text.COMPARE_QUOTE}</h2>` }),
          zv_button({ icon: edit, tooltip: EDIT, handler: () => this.onEdit() }),
        ],
      }),
      this.comparepolicygrid,
      zv_label({ cls: 'note', text: text.GST_AS_OF }),
    ],
  })
  override content = [this.panel]

  quotefinal = zv_button({
    text: text.GET_ILLUSTRATION,
    cls: 'main',
    disabled: true,
    hidden: isGuest(),
    handler: () => this.onNext(),
  })
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onPageBack() }),
    zv_button({ text: text.EXIT, cls: 'main', hidden: !isGuest(), handler: onExit }),
    this.quotefinal,
  ]

  override async load(): Promise<void> {
    const { quote, answers } = this
    const { compareProductList = [], gridCQIndex } = answers
    const quoteDetailsList = compareProductList.map(entry => ({ ...entry, age: this.ageFor(entry) }))
    const haveAged = quoteDetailsList.some(({ age }, at) => age !== compareProductList[at].age)
    const request: CompareQuoteRequest = {
      quoteDetailsList,
      paymentFrequency: quote.modeOfPayment,
    }
    const { ok, body } = await callQuoteService<CompareQuoteReply>(
      this,
      configUrl.zoz.QNICOMMON_COMPAREQUOTE_DETAILS,
      { body: request, mask: true, reads: true },
    )
    const rows = rowsOf(body.quoteCompareIllustrationRS).map(row => {
      const told = textsOf(row, sentAsText)
      const asked = quoteDetailsList.find(({ productCode }) => productCode === told.productCode)
      // What a row lacks is as it was asked for.
      const lacking = sentAsText.filter(name => !told[name])
      const plan = { ...row, ...told, ...textsOf(asked ?? {}, lacking) }
      return { ...plan, productName: this.nameOf(plan) }
    })
    const isEmpty = !ok || !rows.length
    const priced = rows.map(({ productCode }) => productCode)
    const missing = quoteDetailsList.filter(({ productCode }) => !priced.includes(productCode))
    // The customer may have passed the limit of one plan, and not of the others.
    if (ok && haveAged && missing.length) await say(TOO_OLD + missing.map(this.nameOf).join(', '))
    else if (isEmpty) await say(ok ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR)
    if (isEmpty) return backTo('zoz/products', this.quoteNumber)
    // Another age, other prices: what was chosen before is to be chosen again.
    const gridIndex = haveAged || !rows[Number(gridCQIndex)] ? undefined : gridCQIndex
    Object.assign(answers, { compareProductList: quoteDetailsList, gridCQIndex: gridIndex })
    records.save('QUOTEREQ')
    this.comparepolicygrid.set({ rows, gridIndex, paymentFrequency: request.paymentFrequency })
    this.quotefinal.set({ disabled: gridIndex === undefined })
    this.panel.hidden = false
    // A phone held sideways has room for the figures alone.
    if (innerHeight < Math.min(480, innerWidth)) this.comparepolicygrid.scrollIntoView()
  }

  /** What was answered for a plan. */
  private formOf = (plan: { productCode: string }) =>
    this.answers.quoteFormsDataVM?.find(({ planDetails }) => planDetails.productCode === plan.productCode)

  /** A plan that has no name for comparisons keeps the one by which it was chosen. */
  private nameOf = (plan: { productCode: string; planName: string }) =>
    getPlanName(plan.productCode) || this.formOf(plan)?.planDetails.productName || plan.planName

  /** By which birthday a plan counts the age. */
  private ageCalculationOf = (plan: { productCode: string }) => this.formOf(plan)?.ageCalculation

  /** A comparison may be taken up again after a birthday. */
  private ageFor(entry: CompareProductEntry): number {
    const ageCalculation = this.ageCalculationOf(entry)
    return ageCalculation ? getCalculatedQuoteAge(ageCalculation) : entry.age
  }

  /** The choice outlives a reload, and the way to an illustration and back. */
  private onRadioButtonChange() {
    this.answers.gridCQIndex = this.comparepolicygrid.gridIndex
    records.save('QUOTEREQ')
    this.quotefinal.set({ disabled: false })
  }

  /** From here on the quote is one of the chosen plan, with the age and the terms that were compared. */
  onNext(): void {
    const { quote, answers } = this
    const { gridIndex = 0, rows } = this.comparepolicygrid
    const row = rows[gridIndex]
    const entry = answers.compareProductList?.find(({ productCode }) => productCode === row.productCode)
    if (entry) quote.age = entry.age
    Object.assign(answers, entry && answersIn('comparison', entry), {
      policyTerm: row.policyTerm,
      finalSumAssured: row.sumAssured,
      annualisedPremium: row.premium || '0',
      totalPremium: row.totalPremium,
      productCode: row.productCode,
      planType: row.planType,
      productName: row.planName,
      modeOfPayment: quote.modeOfPayment,
      ageCalculation: this.ageCalculationOf(row),
    })
    records.save('QUOTEREQ', 'QNIQUOTE')
    router.askFor(illustrationRoute('comparequote'))
  }

  onPageBack(): void {
    router.redirectTo(quoteRoute('zoz/products', this.quoteNumber))
  }

  onEdit(): void {
    const path = 'zoz/comparequotecoverage'
    router.redirectTo(quoteRoute(isSignedIn() ? `${path}/cq` : path, this.quoteNumber))
  }
}

function onExit() {
  const home = isSignedIn() ? 'DashBoard' : 'Login'
  router.redirectTo(currentApp.name === 'Pelvo' ? home : 'Home')
}

export const qnicomparequote = widget('qnicomparequote', CompareQuote)
