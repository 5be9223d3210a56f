import { kept } from '#core/session/kept'
import { personOf } from './person'
import { numberIn } from './quoteService'
import { type QniQuote, type QuoteReq, recordNames, records } from './records'

/** What the screens of the needs analysis leave for the quote: whom to insure, and the plan that they recommend. */
interface Recommendation {
  ZozBasicDetails: QniQuote['userInfo'] & { dateOfBirth?: string }
  ZozIntegration: Pick<QuoteReq, 'productCode' | 'policyTerm' | 'planType' | 'fnaId'> & {
    planName: string
    recommendedGoalAmount: QuoteReq['sumAssured']
  }
}

const recommended = <Name extends keyof Recommendation>(name: Name) =>
  kept.takeRecord(name) as Recommendation[Name] | undefined

/** Begins the quote of a plan that the needs analysis recommends. A reload, or the way back, goes on with its answers. */
export function beginFromNeedsAnalysis(id = ''): void {
  const [person, plan] = [recommended('ZozBasicDetails'), recommended('ZozIntegration')]
  if (!person || !plan) return
  records.clear(...recordNames)
  const dob = person.dateOfBirth || person.dob || ''
  records.QNIQUOTE = {
    quoteActivity: 'quickQuote',
    userInfo: personOf({ ...person, dob, quoteNumber: numberIn(id) }),
    age: person.age,
    isProductFirst: '',
    isSameProduct: '',
    modeOfPayment: '',
    quoteDetailsFromId: false,
    onEditQuote: false,
    fromFNAApp: '1',
  }
  records.QUOTEREQ = {
    productCode: String(plan.productCode ?? ''),
    productName: plan.planName,
    planType: plan.planType,
    policyTerm: plan.policyTerm,
    sumAssured: plan.recommendedGoalAmount,
    premiumPayingTerm: '0',
    survivalBenefitOption: '0',
    tobacco: null,
    fnaId: plan.fnaId,
  }
  records.EAPP_AGE_DATA = dob || undefined
  records.save('QNIQUOTE', 'QUOTEREQ', 'EAPP_AGE_DATA')
}

/** The way back to the recommendation, which ends the quote. Nothing where the quote began elsewhere. */
export function backToNeedsAnalysis(): string | undefined {
  const { QNIQUOTE, QUOTEREQ } = records
  if (QNIQUOTE?.fromFNAApp !== '1') return undefined
  records.clear('QUOTEREQ', 'QUOTEREQ_PRODUCTS', 'QNIQUOTE')
  return `fna/recommendation/${QUOTEREQ?.fnaId}`
}
