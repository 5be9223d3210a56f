import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { reopened } from '#features/ZOZCommon/answers'
import { comparequotedataitem } from '#features/ZOZCommon/comparequote/CompareQuoteDataItem'
import { forms } from '#features/ZOZCommon/quoteform/forms'
import { premiumParts } from '#features/ZOZCommon/quotepage/PaymentModes'
import { type QniQuote, type QuoteReq, records } from '#features/ZOZCommon/records'
import * as requests from '#features/ZOZCommon/requests'
import type { PremiumRow, QuoteAnswers } from '#features/ZOZCommon/serviceTypes'
import { render } from '#framework/markup'
import { router } from '#framework/router'
import { type Plan, plans } from '../plans'
import { coverageOf } from './coverage'
import { illustration, quoteCompare } from './illustration'
import { quote, variation } from './quote'

// A plan and a rider that are sold here alone.

vi.mock('#features/ZOZCommon/riders', async load => {
  const table = await load<typeof import('#features/ZOZCommon/riders')>()
  const sample = {
    label: { IN_En: 'Sample Rider', IN_Hi: 'नमूना राइडर' },
    kept: 'hasSample',
    member: 'sampleEnable',
    illustrated: 'sampleRider',
  }
  Object.assign(table.riders, { sample })
  table.riderNames.push('sample' as 'rider')
  return table
})
vi.mock('#features/ZOZCommon/plans', async load => {
  const table = await load<typeof import('#features/ZOZCommon/plans')>()
  const asks = ['policyterm', 'rider', 'sample']
  return { ...table, planOf: (number: string) => ({ ...table.planOf(number), asks }) }
})
const plan: Plan = {
  ...plans[0],
  number: '999',
  name: 'Sample',
  riders: { rider: 0.001, sample: 0.002 } as object,
}
plans.push(plan)

/** Ticks a box, or answers another field. */
function answer(form: Element, name: string, value?: string) {
  const field = form.querySelector(`[name=${name}]`) as HTMLInputElement
  if (value) field.value = value
  else field.checked = true
  for (const event of ['input', 'change']) field.dispatchEvent(new Event(event, { bubbles: true }))
}

const chosen = { planType: 'Endowment', productName: plan.name, productCode: plan.number }

beforeEach(() => {
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
  const userInfo = { firstName: 'Asha', lastName: 'Rao', gender: '2', dob: '1990-08-14', age: 35 }
  records.QNIQUOTE = { quoteActivity: 'quickQuote', userInfo, age: 35 } as QniQuote
  records.QUOTEREQ = { ...chosen }
})

/** What a price says that it is made of. */
function partsOf(price: Partial<PremiumRow>) {
  const card = document.createElement('div')
  render(premiumParts(price, true), card)
  return card
}

test.each([{ sold: [] }, { sold: ['rider'] }, { sold: ['sample'] }, { sold: ['rider', 'sample'] }])(
  'a plan that is sold with $sold is asked, compared and priced with nothing else',
  ({ sold }) => {
    const coverage = coverageOf({ ...plan, riders: Object.fromEntries(sold.map(name => [name, 0.001])) })
    const boxes = (form: Element) =>
      [...form.querySelectorAll<HTMLInputElement>('[type=checkbox]')]
        .filter(box => !box.closest('[hidden]'))
        .map(({ name }) => name)

    const form = forms.quoteinfoform()
    document.body.append(form)
    form.load(coverage)
    expect(boxes(form)).toEqual(sold)
    const card = comparequotedataitem({ planDetails: chosen })
    card.updateRecord(coverage)
    document.body.append(card)
    expect(boxes(card)).toEqual(sold)

    const named = [...partsOf({ riderPremium: 0 }).querySelectorAll('.rider')].map(each => each.textContent)
    const labels = { rider: 'Accident Benefit: No', sample: 'Sample Rider: No' }
    expect(named).toEqual(sold.map(name => labels[name as keyof typeof labels]))
  },
)

test('a rider of its own is asked, priced, compared, illustrated, saved and handed over', () => {
  const form = forms.quoteinfoform()
  document.body.append(form)
  form.load(coverageOf(plan))
  answer(form, 'coverageamount', '200000')
  answer(form, 'policyterm', '20')
  answer(form, 'sample')
  form.generateQuote()
  const answers = records.QUOTEREQ as QuoteReq
  expect(answers).toMatchObject({ isChecked: false, hasSample: true })

  const [price] = quote(requests.quoteRequest(''), false).quickCalculationList ?? []
  expect(price.riderPremium).toBe(400)
  expect(partsOf(price).textContent).toMatch(
    /Rider Premium\s*Accident Benefit: No\s*Sample Rider: Yes\s*₹400/,
  )

  const { paymentFrequency, totalPremium, basicPremium } = price
  Object.assign(answers, {
    modeOfPayment: paymentFrequency,
    isQuotePF: paymentFrequency,
    totalPremium,
    finalSumAssured: '200000',
    annualisedPremium: basicPremium,
  })
  expect(
    variation(requests.variationRequest('', 300_000) as unknown as QuoteAnswers, false).riderPremium,
  ).toBe(600)
  expect(quote(requests.documentRequest(), false).quickCalculationList?.[0]).toEqual(price)
  expect(illustration(requests.illustrationRequest(false)).sumOfTotalPremiums).toBe(totalPremium * 20)
  expect(requests.planDetails()).toMatchObject({ riderEnable: 'NO', sampleEnable: 'YES' })
  expect(reopened(requests.saveRequest(''))).toMatchObject({ isChecked: 'No', hasSample: 'Yes' })

  const card = comparequotedataitem({ planDetails: chosen })
  card.updateRecord(coverageOf(plan))
  document.body.append(card)
  answer(card, 'policyterm', '20')
  answer(card, 'sample')
  const compared = { quoteDetailsList: [card.entry(200_000)], paymentFrequency }
  expect(quoteCompare(compared).quoteCompareIllustrationRS?.[0].totalPremium).toBe(totalPremium)
})
