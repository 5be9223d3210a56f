import type { CoverageConfiguration } from '../serviceTypes'
import type { EarlierAnswer } from './EntryForm'
import { QuoteInfoForm } from './QuoteInfoForm'

/** From this sum on, the insurer's terms differ for those who smoke. */
const tobaccoCountsFrom = 5_000_000

/** The form of the term plans. The amount comes first: only then can the rest be answered. */
export class QuoteInfoFormTerm extends QuoteInfoForm {
  private isAmountKnown = false

  override load(configuration: Partial<CoverageConfiguration>): void {
    super.load(configuration)
    this.coverageamount.set({ onChange: () => this.onBlurField(), onBlur: () => this.onBlurField() })
    this.quoteButton.set({ disabled: true })
    this.field('tobacco')?.set({ disabled: true })
  }

  protected override get canStartFromPremium(): boolean {
    return super.canStartFromPremium && this.isAmountKnown
  }

  override fill(earlier: EarlierAnswer): void {
    super.fill(earlier)
    if (this.coverageamount.value) this.onBlurField()
  }

  /** The amount has been given, or another one. */
  onBlurField(): void {
    const amount = this.coverageamount.value ?? 0
    const countsTobacco = this.plan.coverageBy === 'tobaccoUsage'
    this.isAmountKnown = true
    this.quoteButton.set({ disabled: countsTobacco && !amount })
    // Who said yes before can still say no.
    if (amount || !countsTobacco)
      this.field('tobacco')?.set({ disabled: countsTobacco && amount < tobaccoCountsFrom && !this.smokes })
    this.show()
  }
}
