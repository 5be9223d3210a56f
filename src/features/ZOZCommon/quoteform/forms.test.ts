/*
 * Drives the entry forms through the page as somebody filling them in would, and checks what they
 * show, what they send and what they leave in `records.QUOTEREQ`. `open` fills the records, makes
 * a form, loads it and restores earlier answers; `type`, `choose` and `quote` then act on it. They
 * share `form`, `sent` and `reply`, so `open` has to come before the other helpers, and a reply
 * has to be set before the quote that it answers.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { planOf } from '../plans'
import { records } from '../records'
import type { Coverage, CoverageConfiguration } from '../serviceTypes'
import { describedform } from './DescribedForm'
import type { EntryForm } from './EntryForm'
import { forms } from './forms'
import { quickquotecoverage } from './QuickQuoteCoverage'
import { quoteform } from './QuoteForm'

/**
 * Lies under every coverage given to `open`, so a test names just what differs. The largest sum
 * equals `noLimit` in `amountRules.ts`, which is why the range reads as "and above" and not as two
 * sums.
 */
const base: Partial<Coverage> = {
  coverageType: 'Base',
  minSumAssured: '100000',
  maxSumAssured: '99999999999',
  sumMultiple: '5000',
  policyTermType: 'Range',
  minPolicyTerm: '10',
  maxPolicyTerm: '35',
  maxAgeAtMaturity: '75',
}
const modeList = [{ mode: 'Yearly', minPremiumAmount: '2400', maxPremiumAmount: null }]
/**
 * `optionRow` keeps the digits alone, so this option is chosen by typing '1'.
 */
const annuityList = [{ annuityOption: 'Option 1', annuityPercentage: 'For life' }]

let form: EntryForm
let sent: Record<string, unknown>[] = []
/**
 * Turned into JSON when a request is sent, so a test can change it between two quotes.
 */
let reply = {}

beforeEach(() => {
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  // `quote` takes the first dialog of the whole document, so one left by an earlier test would be
  // pressed in place of the new one.
  document.body.replaceChildren()
  sent = []
  // Going on to another screen does nothing here, which leaves the form in place to be read after
  // a quote.
  vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
  // Each request is noted and then succeeds as far as HTTP goes. A refusal by the service is told
  // by the `status` inside `reply`, not by the 200.
  http.send = async ({ body }) => {
    sent.push(body as Record<string, unknown>)
    return { status: 200, text: JSON.stringify(reply) }
  }
})

/** Opens the form of a plan for somebody of 35 years, who may have answered it before. */
function open(
  productCode: string,
  coverages: Partial<Coverage>[],
  before = {},
  age = 35,
  { make = forms[planOf(productCode).form] as () => EntryForm, formFields = [] as object[] } = {},
) {
  const userInfo = { firstName: 'Asha', lastName: 'Rao', gender: '2', dob: '', age }
  records.QNIQUOTE = { userInfo, age, onEditQuote: false } as typeof records.QNIQUOTE
  // Has to be there before the form is loaded: the list of policy terms is worked out with the
  // term kept here.
  records.QUOTEREQ = { planType: '', productName: '', productCode, ...before }
  form = make()
  const coverageDetail = coverages.map(own => ({ ...base, ...own }))
  form.load({ coverageDetail, modeList, annuityList, formFields } as CoverageConfiguration)
  form.restoreAnswers()
  document.body.append(form)
}

/**
 * Lists are found this way too, whatever the cast says. A name that isn't in the form gives
 * `null`, which fails at its first use.
 */
const input = (name: string) => form.querySelector(`[name=${name}]`) as HTMLInputElement
const told = () => form.querySelector('.hint')?.textContent
function type(name: string, value: string) {
  const field = input(name)
  field.value = value
  // A value set by script fires no events, so those that the fields listen for are sent by hand.
  for (const event of ['input', 'change', 'blur']) field.dispatchEvent(new Event(event, { bubbles: true }))
}
function choose(name: string, value: string) {
  const choice = form.querySelector(`[name=${name}][value=${value}]`) as HTMLInputElement
  // Script can tick a disabled choice, which nobody at the screen could. This makes the test fail
  // instead, also when the choice has no fieldset.
  expect(choice.closest('fieldset')?.disabled).toBe(false)
  choice.checked = true
  choice.dispatchEvent(new Event('change', { bubbles: true }))
}
const chosen = (name: string) => form.querySelector<HTMLInputElement>(`[name=${name}]:checked`)?.value
/** Presses Quote, and closes the box that answers a premium. */
async function quote() {
  form.generateQuote()
  // A timer fires after the promise callbacks that are already waiting, so the faked answer has
  // been dealt with by then.
  await new Promise(done => setTimeout(done))
  const button = document.querySelector<HTMLElement>('dialog button')
  button?.click()
  await new Promise(done => setTimeout(done))
  return document.querySelector('dialog')
}

test.each(['635', '646'])(
  'plan %s: who smokes does so on every basis, and what a premium buys stays in sight for as long as it holds',
  async productCode => {
    open(productCode, [{}])
    type('coverageamount', '500000')
    type('policyterm', '20')
    choose('tobacco', 'Yes')
    choose('quote', 'premium')
    // The number would mean something else on the new basis, so it is emptied, while the other
    // answers stay.
    expect([input('coverageamount').value, input('policyterm').value, chosen('tobacco')]).toEqual([
      '',
      '20',
      'Yes',
    ])
    type('coverageamount', '50000')
    type('paymentFrequency', 'Yearly')
    // An answer without sums: the premium and its basis must stay as they were typed.
    reply = { status: '3411' }
    await quote()
    expect([input('coverageamount').value, chosen('quote')]).toEqual(['50000', 'premium'])

    reply = { minSumAssured: '455000', maxSumAssured: '560000' }
    await quote()
    // The second request, as the refused one was noted first. The service gets a word for smoking,
    // where the quote keeps `true`.
    expect(sent[1]).toMatchObject({ tobacoStatus: 'Smoker', premiumAmount: '50000', policyTerm: '20' })
    expect([chosen('quote'), chosen('tobacco'), input('policyterm').value]).toEqual(['coverage', 'Yes', '20'])
    expect(told()).toBe('Recommended: ₹4,55,000–₹5,60,000')
    type('coverageamount', '500000')
    // A sum typed within the recommended range leaves the recommendation standing. It was worked
    // out for 20 years, so the change to 25 brings back the coverage's own limits.
    expect(told()).toContain('₹4,55,000')
    type('policyterm', '25')
    expect(told()).toBe('1,00,000 and above')
    await quote()
    expect(records.QUOTEREQ).toMatchObject({ tobacco: true, sumAssured: '500000', policyTerm: '25' })
  },
)

test('plan 526: the policy term is the same, whether the premium is paid at once or over the years', () => {
  // 12 years lie both in this range of 5 to 15 and in the 10 to 35 of the other coverage, so the
  // answer can be carried over.
  const regular = { channelType: 'RegularPremium' as const, minPolicyTerm: '5', maxPolicyTerm: '15' }
  open('526', [regular, { premiumPayingTermType: 'Fixed', premiumPayingTermFixed: '1' }])
  type('policyterm', '12')
  choose('quote', 'regular')
  expect(input('regularterms').value).toBe('12')
})

test('plan 638: who smokes can still say no after the sum has become too small for it', async () => {
  open('638', [{ tobaccoUsage: 'No' }, { tobaccoUsage: 'Yes', minSumAssured: '5000000' }])
  type('coverageamount', '6000000')
  type('policyterm', '20')
  choose('tobacco', 'Yes')
  type('coverageamount', '3000000')
  await quote()
  // 3,000,000 is less than the 5,000,000 that the smokers' coverage asks for. The 'No' below
  // brings back the limit of 100,000, and the same sum passes.
  expect(form.querySelector('.errormsg:not([hidden])')?.textContent).toContain('50,00,000')
  // The quote that has a price keeps its own limits, whatever is tried out for another one.
  expect(records.QUOTEREQ).not.toHaveProperty('minSumAssured')
  choose('tobacco', 'No')
  await quote()
  expect(records.QUOTEREQ).toMatchObject({
    tobacco: false,
    sumAssured: '3000000',
    minSumAssured: '100000',
  })
})

test('plan 617 keeps to the limits of its last base coverage, whatever riders follow', async () => {
  open('617', [{ minSumAssured: '50000' }, { coverageType: 'Rider', minSumAssured: '1000' }])
  expect(told()).toBe('50,000 and above')
  type('coverageamount', '60000')
  type('payoutperiod', '10')
  await quote()
  expect(records.QUOTEREQ).toMatchObject({ minSumAssured: '50000', containsRider: true })
})

const rider = { coverageType: 'Rider' } as const
// `undefined` means that the question isn't shown and nothing is kept. `false` and 'No' differ:
// the first is still asked and kept as `false`, the second isn't asked.
test.each([
  ['a rider', { isChecked: 'Yes' }, [rider], 'rider', true],
  ['a rider that isn’t sold any more', { isChecked: 'Yes' }, [], 'rider', undefined],
  ['a rider that was just taken out', { isChecked: false }, [rider], 'rider', false],
  ['no rider', { isChecked: 'No' }, [rider], 'rider', undefined],
  ['a smoker', { tobacco: 'Yes' }, [], 'tobacco', true],
] as const)(
  'plan 541, whose form asks for neither, is opened with what the quote has: %s',
  async (_, before, others, name, expected) => {
    const terms = { policyTerm: '20', premiumPayingTerm: '10' }
    open('541', [{ premiumPayingTermType: 'Fixed', premiumPayingTermFixed: '10' }, ...others], {
      ...terms,
      ...before,
    })
    const field = form.querySelector(`[name=${name}]`)
    // A field can be in the form and yet hidden, which counts as not asked.
    expect(!!field && !field.closest('[hidden]')).toBe(expected !== undefined)
    type('coverageamount', '500000')
    await quote()
    const kept = Object.keys(before)[0] as keyof typeof records.QUOTEREQ
    expect([records.QUOTEREQ?.sumAssured, records.QUOTEREQ?.[kept]]).toEqual(['500000', expected])
  },
)

test('plan 552: each policy term has its own premium-paying term, also when the age rules out the first ones', () => {
  const terms: Partial<Coverage> = {
    policyTermType: 'Custom',
    policyTermCustom: ['16', '21', '25'],
    minAgeAtMaturity: '40',
    premiumPayingTermType: 'Custom',
    premiumPayingTermCustom: ['10', '15', '16'],
  }
  open('552', [terms], {}, 20)
  // At 20, a term of 16 years ends at 36, short of the 40 required, while 21 and 25 end at 41 and
  // 45. The text is these two choices run together.
  expect(form.querySelector('[name=policyterm]')?.textContent?.trim()).toBe('2125')
  type('policyterm', '21')
  // Terms are paired by their place in the full list: 21 is second there, as is 15. Counted in the
  // shortened list it would be 10.
  expect(input('premiumterm').value).toBe('15')
})

test('plan 622: the premium-paying term of an earlier answer is not sent with another one', async () => {
  open('622', [{ maxAgeAtMaturity: '90' }], { policyTerm: '20', premiumPayingTerm: '20' }, 45)
  type('coverageamount', '500000')
  type('policyterm', '30')
  await quote()
  // The 20 years paid before went with the old policy term and must not survive the change to 30.
  expect(records.QUOTEREQ).toMatchObject({ policyTerm: '30', premiumPayingTerm: '0' })
})

test.each([
  ['362', 'direct', 2],
  ['624', 'direct', 2],
  // A coverage that names no channel is for all of them.
  ['362', undefined, 2],
  ['624', undefined, 2],
  ['614', 'direct', undefined],
] as const)(
  'what a coverage adds goes along with the annuities alone: plan %s, channel %s',
  async (productCode, channelType, additions) => {
    open(productCode, [{ channelType, additions: 2 }])
    type('coverageamount', '500000')
    if (additions) type('annuityoption', '1')
    else type('policyterm', '20')
    await quote()
    expect(records.QUOTEREQ).toMatchObject({ sumAssured: '500000', minSumAssured: '100000' })
    expect(records.QUOTEREQ?.additions).toBe(additions)
  },
)

test.each([
  ['their own forms', quickquotecoverage, ['516', '614', '640', '611']],
  ['the form that a data file describes', quoteform, ['516', '614']],
])('some plans have the step "Illustration" above %s', (_, make, expected) => {
  // The screen is given no plan, so it can only learn of it from the records that `open` has set.
  const hasStep = (productCode: string) => {
    open(productCode, [{}])
    const screen = make()
    screen.load()
    return screen.commontab.illustrates
  }
  expect(['516', '614', '640', '611', '638'].filter(hasStep)).toEqual(expected)
})

test('a data file says what is asked, in which order and words, and with which answers to begin', async () => {
  // The file's 'true' and 'false' become the form's own 'Yes' and 'No', by which `choose` finds
  // them.
  const possibleValues = [
    { boxLabel: 'I do', inputValue: 'true' },
    { boxLabel: 'I never did', inputValue: 'false' },
  ]
  const smoker = { fieldType: 'Radio', questionText: 'Do you smoke?', possibleValues, answer: 'Yes' }
  const formFields = [
    { id: 'tobaccoTermField', ...smoker },
    { id: 'hobby', fieldType: 'Text', questionText: 'Hobby', answer: 'Chess' },
    { id: 'policyTermField', fieldType: 'Dropdown', questionText: 'How long?', answer: '20' },
    { id: 'sumAssuredField', fieldType: 'Number', questionText: 'Sum', answer: '6000000' },
    { id: 'paymentFrequencyTermField', fieldType: 'Dropdown', questionText: 'How often?' },
    { id: 'riddle', fieldType: 'Sphinx' },
    { id: 'survivalBenefitTermField', fieldType: 'Dropdown', questionText: 'Of another plan' },
  ]
  const smokers = { tobaccoUsage: 'Yes', minSumAssured: '5000000' } as const
  const openAgain = (typed = {}) =>
    open('638', [{ tobaccoUsage: 'No' }, smokers], { typed }, 35, { make: describedform, formFields })
  openAgain()
  choose('tobacco', 'No')
  type('coverageamount', '')
  // What was typed wins over the file's answers, even when it is empty: the amount stays blank
  // instead of going back to 6,000,000. The untouched policy term still begins with 20.
  openAgain(records.QUOTEREQ?.typed)
  expect([chosen('tobacco'), input('coverageamount').value, input('policyterm').value]).toEqual([
    'No',
    '',
    '20',
  ])

  openAgain()
  const captions = [...form.querySelectorAll('label, legend')].filter(
    each => !each.closest('[hidden], .choice'),
  )
  // The order is the file's, after the basis. The payment frequency isn't asked on the basis of
  // coverage, and the unknown field type and the other plan's question are left out.
  expect(captions.map(each => each.textContent?.split('*')[0].trim())).toEqual([
    'Calculation Basis',
    'Do you smoke?',
    'Hobby',
    'How long?',
    'Sum Assured (₹)',
  ])
  type('hobby', 'Go')
  await quote()
  const given = { tobacco: true, policyTerm: '20', sumAssured: '6000000', minSumAssured: '5000000' }
  expect(records.QUOTEREQ).toMatchObject(given)
  // A question that the quote doesn't know is shown, but neither its name nor its answer is kept.
  expect(JSON.stringify(records.QUOTEREQ)).not.toMatch(/hobby|Go/)

  choose('quote', 'premium')
  type('coverageamount', '50000')
  type('paymentFrequency', 'Yearly')
  reply = { minSumAssured: '5455000', maxSumAssured: '5560000' }
  await quote()
  // One request in all: the quote by sum before it sent nothing.
  expect(sent).toEqual([expect.objectContaining({ premiumAmount: '50000', tobacoStatus: 'Smoker' })])
})
