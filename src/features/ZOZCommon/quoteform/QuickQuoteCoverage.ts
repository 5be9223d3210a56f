import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { coverageInfo } from '../ahead'
import { createBaseView } from '../base'
import { planOf } from '../plans'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { isSignedIn, quoteRoute, say } from '../quoteService'
import { type QniQuote, type QuoteReq, quoteInProgress, records } from '../records'
import { forms } from './forms'

const text = locale.getConfigs(qnicommonLocale)

/** The third step of a quote: how much cover, and for how long. Each plan brings a form of its own. */
export class QuickQuoteCoverage extends QuoteScreen {
  override itemId = 'quickquotecoverage'
  override step = 'quote' as const
  override next = 'zoz/quote'

  private plan = planOf(records.QUOTEREQ?.productCode)
  form = forms[this.plan.form]()

  override content = [this.form.set({ hidden: true })]
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onPageBack() }),
    this.form.quoteButton,
  ]

  override async load(): Promise<void> {
    this.commontab.set({ illustrates: !!this.plan.illustrationStep })
    const { age, userInfo } = records.QNIQUOTE as QniQuote
    const answers = records.QUOTEREQ as QuoteReq
    if (!isSignedIn() && !createBaseView().basicDetails) return router.redirectTo('zoz/basicinfo')

    const { productCode } = answers
    const { ok, body } = await coverageInfo.answer(this, { productCode, age: Number(age ?? userInfo.age) })
    const coverageDetail = rowsOf(body.coverageDetail)
    const [first] = coverageDetail
    if (!ok || !first) {
      await say(ok ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR)
      return router.redirectTo(quoteRoute('zoz/products'))
    }
    answers.noOfLives = first.noofLives || ' '
    answers.ageCalculation =
      first.ageCalculation === 'Nearest Birthday' ? 'Nearest Birthday' : 'Last Birthday'
    const { modeList, annuityList } = body
    this.form.load({ ...body, coverageDetail, modeList: rowsOf(modeList), annuityList: rowsOf(annuityList) })
    this.form.takeBack()
    records.save('QUOTEREQ')
    this.form.set({ hidden: false }).focus()
  }

  onPageBack(): void {
    const { fromFNAApp } = records.QNIQUOTE ?? {}
    const fnaId = records.QUOTEREQ?.fnaId
    if (fromFNAApp !== '1') return router.redirectTo(quoteRoute('zoz/products'))
    records.clear(...quoteInProgress)
    for (const name of ['ZozBasicDetails', 'ZozIntegration']) localStorage.removeItem(name)
    router.redirectTo(`fna/recommendation/${fnaId}`)
  }
}

export const quickquotecoverage = widget('quickquotecoverage', QuickQuoteCoverage)
