import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { asVisitor, button, messages, page, portal, read } from './agentOnPhone'
import { choosePlans, comparePlans, openAgain } from './quotes'

const cards = () => page.locator('.comparequotedataitem')
const back = () => page.locator('.zv_dock:visible').getByRole('button', { name: 'Back' })
const amount = () => page.locator('[name=sumAssured]')
const plan = (name: string) => page.getByRole('radio', { name })
const isAtPlans = () => page.locator('.qniproducts').waitFor()
/** Runs in the page. */
const isInSight = (element: Element) => {
  const { x, y, width, height } = element.getBoundingClientRect()
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2))
}

/** Runs in the page. Gives the figures that break, or leave their cells, when letters are large. */
function breakIn(cells: Element[]) {
  const { style } = document.documentElement
  style.fontSize = '28px'
  const broken = cells.filter(cell => {
    const range = new Range()
    range.selectNodeContents(cell)
    const isOnOneLine =
      range.getBoundingClientRect().height < 2 * Number.parseFloat(getComputedStyle(cell).fontSize)
    return !isOnOneLine || cell.scrollWidth > cell.clientWidth
  })
  style.fontSize = ''
  return broken.map(({ textContent }) => textContent)
}

test('three plans are compared, and the chosen one is illustrated and still chosen afterwards', async () => {
  await comparePlans(page)
  await plan('Garrowin').waitFor()
  // Everything is in sight without moving the page sideways.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
  await page.getByText('Premium (Yearly)').filter({ visible: true }).waitFor()
  const premiums = await page.locator('.totalPremium td').allInnerTexts()
  expect(premiums).toHaveLength(3)
  for (const premium of premiums) expect(premium).toMatch(/^₹[\d,]+\.\d\d$/)
  // With large letters, too, an amount stands on one line in its column.
  for (const width of [800, 390]) {
    await page.setViewportSize({ width, height: 844 })
    expect(await page.locator('.comparepolicygrid td').evaluateAll(breakIn)).toEqual([])
  }
  expect(await button('Get Illustration').isDisabled()).toBe(true)
  await plan('Garrowin').check()
  await page.reload()
  await button('Get Illustration').click()
  await page.locator('.illustration .panel').waitFor()
  const { QUOTEREQ } = await page.evaluate(() => ({
    QUOTEREQ: JSON.parse(sessionStorage.getItem('QUOTEREQ') ?? ''),
  }))
  expect(QUOTEREQ).toMatchObject({ productCode: '659', policyTerm: '16', premiumPayingTerm: '8' })

  for (const again of [() => back().click(), () => page.reload()]) {
    await again()
    await plan('Garrowin').waitFor()
    expect(await plan('Garrowin').isChecked()).toBe(true)
    expect(await button('Get Illustration').isEnabled()).toBe(true)
  }

  // Held sideways, the phone shows figures at once: nothing lies over them.
  await page.setViewportSize({ width: 844, height: 390 })
  await page.reload()
  const premium = page.locator('.totalPremium td').first()
  await expect.poll(() => premium.evaluate(isInSight)).toBe(true)
  await page.setViewportSize({ width: 390, height: 844 })

  await button('Edit').click()
  await cards().nth(2).waitFor()
  await expect.poll(() => page.getByLabel('Payment Frequency').inputValue()).toBe('Yearly')
  expect(await amount().inputValue()).toMatch(/^10,?00,?000$/)
  expect(await cards().nth(1).getByLabel('Policy Term').inputValue()).toBe('16')
})

test('a rider that was compared stays in the saved quote, though its plan’s form has none, until it is taken out', async () => {
  const { state } = portal.services
  const saved = () => ({ ...state.quotesOf(state.accounts[0]).quotes.at(-1)?.choices })
  await comparePlans(page, ['541', '659'])
  await button('Edit').click()
  await cards().filter({ hasText: 'Wintrask' }).getByLabel('Accident Benefit').check()
  await button('Quote').click()
  await plan('Wintrask').check()
  await button('Get Illustration').click()
  await expect.poll(saved).toMatchObject({ planCode: '541', riderEnable: 'Yes' })
  const before = saved()

  const rider = page.locator('.quickquotecoverage').getByLabel('Accident Benefit')
  const price = page.locator('.paymentmode:has(:checked)')
  await openAgain(page)
  expect(await rider.isChecked()).toBe(true)
  await button('Quote').click()
  await price.waitFor()
  expect(saved()).toEqual(before)

  for (const riderEnable of ['No', 'Yes']) {
    await button('Edit').click()
    await rider.setChecked(riderEnable === 'Yes')
    await button('Quote').click()
    await expect.poll(saved).toMatchObject({ riderEnable })
  }
  expect(saved()).toEqual(before)
})

test('a child who is nearly 8 is compared and illustrated as 8, with a cover from the first year on', async () => {
  await comparePlans(page, ['527', '569'], 7.7)
  await plan('Tavelund').check()
  await button('Get Illustration').click()
  await page.getByText('after 17 years').first().waitFor()
  await page.getByRole('tab', { name: 'Death' }).click()
  const covers = page.locator('.scenarios:visible > div').first().locator('dd')
  await covers.first().waitFor()
  expect(await covers.allInnerTexts()).toEqual([
    '₹10,00,000 in year 1',
    expect.stringMatching(/ in year 17$/),
  ])
  await button('Summary').click()
  await page.getByRole('alertdialog').getByText('8', { exact: true }).waitFor()
  await button('OK').click()
})

test('what is missing is told at each plan, and a plan is read about without losing the answers', async () => {
  await choosePlans(page, ['548', '659', '663'])
  await cards().nth(2).waitFor()
  await button('Quote').click()
  const [policy, premium] = ['Policy Term is mandatory', 'Premium Term is mandatory']
  expect(await messages()).toEqual([
    'Sum Assured is mandatory',
    'Payment Freqency is mandatory',
    ...[policy, policy, premium, policy, premium],
  ])
  await amount().fill('202500')
  await button('Quote').click()
  expect(await messages()).toContain('Sum assured should be multiples of 5,000 only')

  await page.reload()
  await cards().nth(2).waitFor()
  expect(await amount().inputValue()).toMatch(/^2,?02,?500$/)

  // A page is read with no rights at all: a script in it would stand beside the agent's session.
  const script = '<h2>Garrowin</h2><script>parent.harmed = true</script>'
  await page.route('**/QEVs_Garrowin.html', route =>
    route.fulfill({ contentType: 'text/html', body: script }),
  )
  const pages = page.getByRole('button', { name: 'Click Here' })
  expect((await pages.allTextContents()).map(name => name.trim())).toEqual([
    'Click Here New Gressan',
    'Click Here Garrowin',
  ])
  for (const leave of [() => back().click(), () => page.goBack()]) {
    await pages.last().click()
    await page.frameLocator('iframe').getByRole('heading', { name: 'Garrowin' }).waitFor()
    expect(await page.evaluate(() => 'harmed' in window)).toBe(false)
    await leave()
    await cards().first().waitFor()
    expect(await amount().inputValue()).toMatch(/^2,?02,?500$/)
  }
  // The browser says so.
  expect(portal.errors.splice(0).filter(error => !error.includes('Blocked script'))).toEqual([])
})

test('before the sign-in plans are compared, but not illustrated', () =>
  asVisitor(async () => {
    await comparePlans(page)
    await plan('Garrowin').check()
    expect(await button('Get Illustration').isVisible()).toBe(false)
    expect(await page.locator('.commontab').innerText()).not.toContain('Illustration')
    await button('Edit').click()
    await expect.poll(() => amount().inputValue()).toMatch(/^10,?00,?000$/)
  }))

test('plans that are paid for in different ways are refused', async () => {
  await choosePlans(page, ['614', '611'])
  await read('Selected Plans do not fit into the compare combination')
  await isAtPlans()
})

test('a plan whose least sum is above what another one covers is named', async () => {
  const limits = (minSumAssured: string, maxSumAssured: string) => ({
    modeList: [{ mode: 'Yearly' }],
    coverageDetail: [{ coverageType: 'Base', minSumAssured, maxSumAssured }],
  })
  portal.services.broken.set('coverageInfo', limits('500000', '100000'))
  await choosePlans(page, ['614', '647'])
  await read('Plans 614, 614 do not fit into the compare combination')
  await isAtPlans()
})

test.each([
  ['coverageInfo', new Refused(500), 'Unable to connect to server.Please try again later'],
  ['coverageInfo', { coverageDetail: [null, 'soon'] }, 'No data available'],
  ['quoteCompare', new Refused(500), 'Unable to connect to server.Please try again later'],
  ['quoteCompare', { quoteCompareIllustrationRS: 'soon' }, 'No data available'],
])('when %s answers %j, the agent is told and is back at the plans', async (service, answer, message) => {
  portal.services.broken.set(service, answer)
  if (service === 'quoteCompare') await comparePlans(page)
  else await choosePlans(page, ['614', '647'])
  await read(message)
  await isAtPlans()
})
