import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { callQuoteService } from './quoteService'
import type { ChosenPlan } from './records'
import type { QuoteSaveRequest } from './serviceTypes'

/** Tells the services how far a quote is: a plan was chosen, or has to be chosen anew. The agent goes on meanwhile. */
export function saveProgress(quoteNumber: string, plan?: ChosenPlan): void {
  const body: QuoteSaveRequest = {
    quoteNumber: Qevsecureutil.makeDatahide(quoteNumber),
    quoteActivity: 'quickQuote',
    planType: plan?.planType ?? null,
    planCode: plan?.productCode ?? null,
    planName: plan?.productName ?? null,
    sumAssured: null,
    policyTerm: null,
    premiumPayingTerm: null,
    servivalBenefitOption: null,
    modeOfPremiumPayment: null,
    plan: null,
    percentageCompleted: plan ? '50' : '25',
    directSave: true,
  }
  callQuoteService(undefined, configUrl.zoz.QNICOMMON_QUICKQUOTE_QUOTE_SAVE, { body })
}
