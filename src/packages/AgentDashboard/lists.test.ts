/*
 * Mounts the five list screens against replies set on http.send and reads their articles back into
 * plain objects for comparison. The tests cover how rows are written and sorted, the choice of a
 * year or a claim type, replies that come late or fail, and replies without usable rows. Agent,
 * user type and clock are set before each test, because the screens take their heading and their
 * first year from them. A screen may be mounted only after its reply is set.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http, type Request, type Response } from '#framework/http'
import { agentclaimsInformation } from './ClaimsInformation'
import { commissiongrowthdataview } from './CommissionGrowthDataView'
import { policypersistencydetails } from './PolicyPersistencyDetails'
import { portfoliodetails } from './PortfolioDetails'
import { targetpolicies } from './TargetPolicies'

const send = vi.spyOn(http, 'send')
const json = (body: unknown): Response => ({ status: 200, text: JSON.stringify(body) })
/**
 * In the order of sending, whether or not a reply has come.
 */
const requests = () => send.mock.calls.map(([request]: [Request]) => request)

/** The headings of the rows on the page, and below each caption its value. */
const shown = (): { title: string[]; [caption: string]: unknown }[] =>
  [...document.querySelectorAll('article')].map(article => ({
    title: ['h3', 'p', '.mark'].map(part => article.querySelector(part)?.textContent ?? ''),
    ...Object.fromEntries(
      [...article.querySelectorAll('dt')].map(({ textContent, nextElementSibling }) => [
        textContent,
        nextElementSibling?.textContent,
      ]),
    ),
  }))

/**
 * Setting the value from code fires no event, so it is sent by hand. It doesn't bubble: a handler
 * has to sit on the select itself to hear it. The value must be among the options, or the select
 * ends up empty.
 */
const choose = (value: string) => {
  const select = document.querySelector('select') as HTMLSelectElement
  select.value = value
  select.dispatchEvent(new Event('change'))
}

beforeEach(() => {
  // Each opens its list anew, and doesn't come back to the one before.
  history.replaceState(null, '')
  // The name holds markup on purpose: the heading has to show the tags as text.
  kept.setRecord('clubDetails', { agentName: '<b>Asha</b>', agentCode: 'AG1001' })
  // The last day of FY 2019-20, which is why the target policies are first asked for with 2019.
  vi.setSystemTime('2020-03-31T12:00')
  kept.set('userType', 'AGENT')
  kept.set('agencyCode', 'AG1001')
})

afterEach(() => {
  document.body.replaceChildren()
  // A reset also drops replies that were queued for one call and not used, so they can't answer
  // the next test.
  send.mockReset()
  vi.useRealTimers()
})

// Two ways of writing amounts meet here: 1234567.4 reads ₹ 1,234,567 in groups of three,
// '150000.9' reads ₹1,50,000 with its fraction cut off. What is missing differs by list: a
// commission reads "---", a premium ₹0, and a term leaves " Years" or nothing. A date that can't
// be read, such as 'soon', stays empty.
test.each([
  [
    'agentPolicyDetails/2019',
    targetpolicies,
    {
      portfolioDetails: [
        { planType: 'PENSION', policyNumber: '64', doc: '2017-04-07', policyTerm: '20', premium: 1234567.4 },
      ],
    },
    {
      title: ['PENSION', '64', ''],
      DOC: '07/04/2017',
      Term: '20 Years',
      'First Premium': '₹ 1,234,567',
      'First Year Commission': '---',
    },
  ],
  [
    'agentPortfolioDetails/fullyear',
    portfoliodetails,
    {
      portfolioDetails: [
        { planType: 'WHOLE LIFE PLANS', policyNumber: '64', policyStatus: 'lapsed', sumAssured: '150000.9' },
      ],
    },
    { title: ['Whole life', '64', 'Lapsed'], 'Sum Assured': '₹1,50,000', Premium: '₹0', 'Mobile Number': '' },
  ],
  [
    'commissionGrowthDetails/fullyear',
    commissiongrowthdataview,
    {
      commissionGrowthDetails: [
        { planNumber: 114, policyNo: 64, month: '2019-06-30', netCommission: '2500.5', doc: 'soon' },
      ],
    },
    {
      title: ['114', '64', ''],
      DOC: '',
      'Total Commission': '₹2,500.5',
      'Earning Date (m/Y)': '06/2019',
      Term: ' Years',
    },
  ],
  [
    'policyPersistency',
    policypersistencydetails,
    {
      policyPersistency: [
        { planNumber: 114, policyNo: 64, dateOfCommencement: '2019-06-30', status: 'Active' },
      ],
    },
    {
      title: ['Plan 114', 'Policy Number 64', 'Inforce'],
      'Date Of Commencement': '30/06/2019',
      Term: '',
      Status: 'Inforce',
    },
  ],
  [
    'agents/claims?page=1&start=0&limit=25',
    agentclaimsInformation,
    { claims: [{ planName: 'Gold', policyNumber: 64, sumAssured: 150000, claimType: 'Death' }] },
    { title: ['Gold', '64', ''], 'Sum Assured': '₹ 150,000', 'Claim Type': 'Death' },
  ],
])('the list of %s shows what its service sends', async (address, screen, reply, row) => {
  send.mockResolvedValue(json({ ...reply, status: 200 }))
  document.body.append(screen())
  // Exactly one row has to be there, but it may have more captions than the case names.
  await vi.waitFor(() => expect(shown()).toMatchObject([row]))
  // The question mark is escaped because the address becomes a pattern, and the end is anchored so
  // that nothing may follow the year or the limit.
  expect(requests()[0].address).toMatch(new RegExp(`/agentDashboard/${address.replaceAll('?', '\\?')}$`))
  expect(document.querySelector('h2')?.textContent).toMatch(/^<b>Asha<\/b>\n(Agent|User) Code.?AG1001$/)
})

// The length decides, not the first digits alone: 9112345678 begins with 91 but has ten digits, so
// it still gets +91 in front. With twelve digits, 919812345678 gets only the plus sign. Spaces and
// brackets are dropped before counting.
test.each([
  ['9812345678', '+919812345678'],
  ['9112345678', '+919112345678'],
  ['919812345678', '+919812345678'],
  ['98123 <45678>', '+919812345678'],
])('the mobile number %s is dialled as %s', async (mobileNumber, number) => {
  send.mockResolvedValue(json({ portfolioDetails: [{ mobileNumber }] }))
  document.body.append(targetpolicies())
  const link = () => document.querySelector('article a')
  await vi.waitFor(() => expect(link()?.textContent).toBe(number))
  expect(link()?.getAttribute('href')).toBe(`tel:${number}`)
})

test('policies of one sum assured follow their premiums, then their dates', async () => {
  // Each row holds sum assured, premium and date; its position becomes the policy number, by which
  // the result is recognised.
  const policies = [
    [200, 1, '2019-01-01'],
    [100, 9, '2019-01-01'],
    [100, 10, '2019-02-01'],
    [100, 10, '2018-12-01'],
  ]
  send.mockResolvedValue(
    json({
      portfolioDetails: policies.map(([sumAssured, premium, doc], at) => ({
        sumAssured,
        premium,
        doc,
        policyNumber: at,
      })),
    }),
  )
  document.body.append(portfoliodetails())
  // Policy 1 leads with the premium 9, which as text would come after 10. Policies 3 and 2 share
  // the premium 10, so the earlier date goes first, and 0 has the larger sum assured.
  await vi.waitFor(() => expect(shown().map(({ title }) => title[1])).toEqual(['1', '3', '2', '0']))
})

test('the last choice of a year counts, whichever reply comes last', async () => {
  const answers: ((response: Response) => void)[] = []
  // Keeps the resolve function of each request in the order of sending: 0 is the one from
  // mounting, 1 is for 2018 and 2 for 2019.
  send.mockImplementation(() => new Promise(answer => answers.push(answer)))
  const reply = (policyNo: number) => json({ commissionGrowthDetails: [{ policyNo }] })
  document.body.append(commissiongrowthdataview())
  choose('2018')
  choose('2019')
  // Answered newest first, so both outdated replies arrive after the valid one and would overwrite
  // it if the screen took them.
  answers[2](reply(2019))
  answers[1](reply(2018))
  answers[0](reply(0))
  await vi.waitFor(() => expect(shown()[0]?.title[1]).toBe('2019'))
  expect(shown()).toHaveLength(1)

  // Whoever comes back to the page asks for that year as well.
  document.body.replaceChildren(commissiongrowthdataview())
  // The last part of the address is the year. The fourth request comes from the second mounting
  // and goes straight to 2019, without fullyear first.
  const years = requests().map(({ address }) => address.split('/').at(-1))
  expect(years).toEqual(['fullyear', '2018', '2019', '2019'])
  // The service takes the agent's name with all years alone.
  expect(requests().map(({ headers }) => headers?.userCode)).toEqual(['AG1001', ...Array(3)])
})

test('a list that did not arrive can be asked for again', async () => {
  send.mockResolvedValueOnce({ status: 500, text: '' })
  document.body.append(targetpolicies())
  await vi.waitFor(() => expect(document.querySelector('.again button')).toBeTruthy())
  // Queued only after the failure is on the page, so these rows can come from nothing but the new
  // request of the button.
  send.mockResolvedValueOnce(json({ portfolioDetails: [{ policyNumber: 1 }] }))
  document.querySelector<HTMLElement>('.again button')?.click()
  await vi.waitFor(() => expect(shown()).toHaveLength(1))
})

test('a year that can not be had leaves the list and its year as they were, and says so', async () => {
  send.mockResolvedValueOnce(json({ portfolioDetails: [{ policyNumber: 1 }] }))
  document.body.append(portfoliodetails())
  await vi.waitFor(() => expect(shown()).toHaveLength(1))
  send.mockResolvedValueOnce({ status: 500, text: '' })
  choose('2018')
  await vi.waitFor(() => expect(document.querySelector('dialog h2')?.textContent).toBe('Connection failed.'))
  expect(shown()).toHaveLength(1)
  // The select has to go back to the year whose rows are still shown, or the two would contradict
  // each other.
  expect(document.querySelector('select')?.value).toBe('fullyear')
  expect(document.querySelector('.mask')).toBeNull()

  // A reply without a list is an answer and not a failure: it replaces the old rows with the
  // notice.
  send.mockResolvedValueOnce(json({ portfolioDetails: null }))
  choose('2019')
  await vi.waitFor(() => expect(document.querySelector('.empty')?.textContent).toBe('No Details Available'))
})

test('claims of one type are found among those that are there', async () => {
  const claims = ['Maturity', 'Death', 'death claim', undefined].map(claimType => ({ claimType }))
  send.mockResolvedValue(json({ claims }))
  document.body.append(agentclaimsInformation())
  await vi.waitFor(() => expect(shown()).toHaveLength(4))
  choose('Death')
  // The type is looked for within the text and regardless of case, so "death claim" is found too.
  // The claim without a type is left out.
  expect(shown().map(row => row['Claim Type'])).toEqual(['Death', 'death claim'])
  choose('Maturity')
  // Going from one type to another has to search all claims again, not just the two left by the
  // choice before.
  expect(shown()).toHaveLength(1)
  expect(send).toHaveBeenCalledTimes(1)
})

test('claims show once all of them are there, in order', async () => {
  // The sums assured fall from 30 to 1 while the policy numbers rise, so sorting by sum has to
  // turn the whole list round.
  const claims = Array.from({ length: 30 }, (_, at) => ({ policyNumber: at, sumAssured: 30 - at }))
  const page = (start: number) => json({ claims: claims.slice(start, start + 25) })
  // The first page is full with 25 claims, so a second is asked for, and that one fails.
  send.mockResolvedValueOnce(page(0)).mockResolvedValueOnce({ status: 500, text: '' })
  document.body.append(agentclaimsInformation())
  await vi.waitFor(() => expect(document.querySelector('.again button')).toBeTruthy())
  // The later ones would push away what is being read.
  expect(shown()).toEqual([])
  // Trying again starts over with the first page; the 25 claims that had already arrived are not
  // reused.
  send.mockResolvedValueOnce(page(0)).mockResolvedValueOnce(page(25))
  document.querySelector<HTMLElement>('.again button')?.click()
  await vi.waitFor(() => expect(shown()).toHaveLength(30))
  // Policy 29 has the sum 1 and comes first, policy 0 with 30 comes last.
  expect(shown().map(({ title }) => Number(title[1]))).toEqual(
    claims.map(({ policyNumber }) => 29 - policyNumber),
  )
  // The second page brings only 5 claims, fewer than the limit, and no third is asked for.
  expect(requests().at(-1)?.address).toMatch(/page=2&start=25&limit=25$/)
})

test.each([
  ['portfolioDetails', targetpolicies],
  ['portfolioDetails', portfoliodetails],
  ['policyPersistency', policypersistencydetails],
  ['commissionGrowthDetails', commissiongrowthdataview],
  ['claims', agentclaimsInformation],
])('without rows in %s, the list says so, whatever came in their place', async (root, screen) => {
  // Three kinds of useless reply: the list is missing, is text, or holds entries that are no rows.
  // The screen is made anew for each.
  for (const nonsense of [{}, { [root]: 'text' }, { [root]: [null, 'text'] }]) {
    send.mockResolvedValue(json(nonsense))
    const page = screen()
    document.body.replaceChildren(page)
    // While loading there are no rows either, so without this wait the next check would pass
    // before the reply was read.
    await vi.waitFor(() => expect(page.list.ariaBusy).not.toBe('true'))
    expect(shown()).toEqual([])
    // The wording may differ between the screens; an empty space in place of the rows is what must
    // not happen.
    expect(page.list.textContent?.trim()).not.toBe('')
  }
})
