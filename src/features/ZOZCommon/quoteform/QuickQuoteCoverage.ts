import type { Reply } from '#core/services/call'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_container } from '#widgets/layout/containers'
import { backToNeedsAnalysis } from '../needsAnalysis'
import { coverageInfo, offerIn } from '../planServices'
import { type Plan, planOf } from '../plans'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { completedAge, noPriceText } from '../quoteAge'
import { backTo, quoteRoute, say } from '../quoteService'
import { records } from '../records'
import type { Coverage, CoverageConfiguration } from '../serviceTypes'
import type { EntryForm } from './EntryForm'
import { forms } from './forms'
import { baseCoverage } from './offer'

const text = locale.getConfigs(qnicommonLocale)

/** The third step of a quote: how much cover, and for how long. Each plan brings a form of its own. */
export class QuickQuoteCoverage extends QuoteScreen {
  override itemId = 'quickquotecoverage'
  override caption = text.COVERAGES_INFO
  override step = 'quote' as const
  override next = 'zoz/quote'

  protected plan = planOf(records.QUOTEREQ?.productCode)
  protected illustrates = !!this.plan.illustrationStep
  private form = this.formFor(this.plan)

  formcontainer = zv_container()
  quoteButton = zv_button({
    text: text.QUOTE_SMALL,
    cls: 'main',
    disabled: true,
    handler: () => this.form.generateQuote(),
  })
  override content = [this.formcontainer]
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.onPageBack() }),
    this.quoteButton,
  ]

  protected formFor({ form }: Plan): EntryForm {
    return forms[form]()
  }

  override async load(): Promise<void> {
    this.commontab.set({ illustrates: this.illustrates })

    const { ok, body } = await this.configuration()
    const configuration = offerIn(body)
    if (!ok || !this.isSold(configuration.coverageDetail)) {
      await say(ok ? noPriceText() : text.NETWORK_ERROR)
      return backTo('zoz/products', this.quoteNumber)
    }
    this.form.set({ quoteButton: this.quoteButton.set({ disabled: false }) })
    this.form.load(configuration)
    this.form.restoreAnswers()
    records.save('QUOTEREQ')
    // Only now, so that its fields are drawn once.
    this.formcontainer.add(this.form)
  }

  /** An annuity has no terms that follow from a coverage: it is sold, too, where none is for the user's channel. */
  private isSold(coverages: readonly Coverage[]): boolean {
    return this.plan.coverageBy === 'channelType'
      ? coverages.length > 0
      : !!baseCoverage(this.plan, coverages)
  }

  /** What the plan offers at this age. */
  protected configuration(): Promise<Reply<CoverageConfiguration>> {
    const productCode = records.QUOTEREQ?.productCode ?? ''
    return coverageInfo.answer(this, { productCode, age: completedAge() })
  }

  onPageBack(): void {
    router.redirectTo(backToNeedsAnalysis() ?? quoteRoute('zoz/products'))
  }
}

export const quickquotecoverage = widget('quickquotecoverage', QuickQuoteCoverage)
