/*
 * Follows a quote from the person through the choice of plans to the cover, and from the list of
 * saved quotes back into it. The tests act on one shared page and look at fields, at the records
 * in session storage and at the log of the services. A test that changes the window, the letter
 * size or a service sets it back, because the next one goes on with the same page. People are
 * typed under new names, so that a quote doesn't run into an earlier one unless a test means it
 * to.
 */
import { expect, test } from 'vitest'
import { decrypt } from '../services/secrets'
import { Refused } from '../services/server'
import { button, messages, page, portal, read } from './agentOnPhone'
import { goTo, signIn } from './portal'
import { begin } from './quotes'

const field = (name: string) => page.locator(`[name=${name}]`)
const plan = (number: string) => page.locator('.productsdataitem', { hasText: `(Plan-${number})` })
/**
 * The first of the main buttons, as a screen may have more than one.
 */
const next = () => page.locator('.quotescreen .main button').first()
const back = () => page.locator('.quotescreen .zv_dock .second button')
/**
 * The address after the hash sign, which is where the portal keeps its screens.
 */
const route = () => new URL(page.url()).hash.slice(1)
/**
 * Gives null both for a record that is missing and for one that holds null.
 */
const record = (name: string) =>
  page.evaluate(name => JSON.parse(sessionStorage.getItem(name) ?? 'null'), name)
/** What was asked of a service since the last time, with the quote's number in the clear. */
function asked(service: string) {
  const { log } = portal.services
  const bodies = log.filter(({ address }) => address.endsWith(service)).map(({ body }) => body)
  // Emptying the log is what makes the next call tell only of later requests. It drops the entries
  // of other services as well, so anything else wanted from the log has to be read before.
  log.length = 0
  return (bodies as Record<string, string>[]).map(({ quoteNumber, ...body }) => ({
    ...body,
    quoteNumber: decrypt(quoteNumber),
  }))
}

let people = 0
/** Types a person whom no quote knows yet. */
async function typePerson(dob = '14/08/1990') {
  await goTo(page, 'AgentWidgets')
  await page.getByRole('link', { name: 'New Quote' }).click()
  // Each call takes the next letter, so the first person is Ramesh a and the second Ramesh b.
  // There are 13 letters, and a further person would be named undefined.
  await field('firstName').fill(`Ramesh ${'abcdefghijklm'[people++]}`)
  await field('lastName').fill('Patil')
  await field('dob').fill(dob)
  await page.getByText('Male', { exact: true }).click()
}
async function toPlans(kind: 'Quick Quote' | 'Compare Quotes') {
  // Impatient thumbs tap twice.
  await next().dblclick()
  await page.getByRole('button', { name: kind }).click()
  await page.locator('.productsdataitem').first().waitFor()
}

test('from home to the cover of a plan without a needless tap, and back with all that was typed', async () => {
  await page.getByRole('link', { name: 'New Quote' }).click()
  await field('firstName').waitFor()
  // The keys go to whatever has the focus, so this also proves that the first field has it on
  // arrival. Two Tabs pass by a field that may stay empty, and the date is typed as bare digits,
  // for which the form sets the slashes.
  for (const key of ['Ramesh', 'Tab', 'Tab', 'Patil', 'Tab', '14081990', 'Tab'])
    await (key === 'Tab' ? page.keyboard.press(key) : page.keyboard.type(key))
  await page.getByText('Male', { exact: true }).click()
  await field('phonenumber').fill('+91 98200-12345')
  // The country's prefix, the space and the hyphen are dropped, and the ten digits remain.
  expect(await field('phonenumber').inputValue()).toBe('9820012345')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Quick Quote' }).waitFor()
  await page.keyboard.press('Enter')
  // What the next step needs is asked for once, and before the agent goes there: not for the plans on the way.
  const services = () => {
    // Takes the name that follows /zoz/ in the address. Requests to other places give undefined
    // and are filtered out, and so are those for the person.
    const names = portal.services.log.map(({ address }) => address.split('/zoz/')[1]).filter(Boolean)
    return names.filter(name => !name.startsWith('basicdetails'))
  }
  await plan('659').click()
  // The keys are sent without a pause: two up and one down from 659 end on 614. The cover is then
  // asked for once, though the choice moved over several plans.
  await Promise.all(['ArrowUp', 'ArrowUp', 'ArrowDown'].map(key => page.keyboard.press(key)))
  await plan('614').locator(':checked').waitFor()
  await expect.poll(services).toEqual(['productList', 'coverageInfo'])
  await next().click()
  await page.locator('.quickquotecoverage form').waitFor()
  // The tap adds the save alone. The cover had been fetched while the agent was still looking at
  // the plans.
  expect(services()).toEqual(['productList', 'coverageInfo', 'quoteSave'])

  await page.reload()
  await page.locator('.quickquotecoverage form').waitFor()
  // After a reload the steps that are done still name the person and the plan.
  expect(await page.locator('.commontab .done').allInnerTexts()).toEqual([
    expect.stringContaining('Ramesh'),
    expect.stringContaining('Galdric'),
  ])
  await page.goBack()
  await plan('614').locator(':checked').waitFor()
  await page.goBack()
  await expect.poll(() => field('lastName').inputValue()).toBe('Patil')
  expect(await field('dob').inputValue()).toBe('14/08/1990')
})

test('what is wrong with a person is told at the field, until it is corrected', async () => {
  await goTo(page, 'AgentWidgets')
  await page.getByRole('link', { name: 'New Quote' }).click()
  await next().click()
  expect(await messages()).toEqual([
    'First Name is mandatory',
    'Last Name is mandatory',
    'Date of Birth is mandatory',
    'Gender is mandatory',
  ])
  // The first of them is in sight and stays there, also where the page has just come back to its end.
  await page.setViewportSize({ width: 360, height: 640 })
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  // The page notes its scroll position in the history entry. The reload has to wait for that note,
  // or it would start at the top and the check below would prove nothing.
  await expect.poll(() => page.evaluate(() => scrollY > 0 && history.state.top === scrollY)).toBe(true)
  await page.reload()
  await next().click()
  expect(await messages()).toHaveLength(4)
  // Measured from the top edge of the window, so the field has been scrolled back into sight.
  expect((await field('firstName').boundingBox())?.y).toBeGreaterThan(60)
  await page.setViewportSize({ width: 390, height: 844 })
  // Who types at once means the first of them.
  await page.keyboard.type('Ramesh')
  expect(await field('firstName').inputValue()).toBe('Ramesh')
  // A birthday at the end of next year makes the age negative. No message shows yet, because
  // faults are told when the agent wants to go on.
  await typePerson(`31/12/${new Date().getFullYear() + 1}`)
  expect(await messages()).toEqual([])
  await field('firstName').fill('R2')
  await field('phonenumber').fill('982001234')
  await field('email').fill('ramesh@')
  await next().click()
  expect(await messages()).toEqual([
    'Please enter valid name',
    'Age should be greater than or equal to 0',
    'Mobile Number must be of 10 digits',
    'Please enter valid email',
  ])
})

test('a key that didn’t arrive is asked for again by the first tap that needs it', async () => {
  portal.services.broken.set('appdatacss', new Refused(500))
  // With the stored copies gone, the reload has to ask for the key, and that request is refused.
  // The service works again only after the person is typed, so the tap in toPlans is the first
  // chance to get it.
  await page.evaluate(() =>
    ['appdatacss', 'appdatacssNum'].forEach(name => void sessionStorage.removeItem(name)),
  )
  await page.reload()
  await typePerson()
  portal.services.broken.clear()
  await toPlans('Quick Quote')
})

test('an open keyboard has the room of the buttons, which lie over no field once it has gone', async () => {
  // A window this low stands for a phone whose keyboard is open.
  await page.setViewportSize({ width: 390, height: 400 })
  await goTo(page, 'AgentWidgets')
  await page.getByRole('link', { name: 'New Quote' }).click()
  const topOf = (part: string) => page.locator(part).evaluate(each => each.getBoundingClientRect().top)
  await field('email').waitFor()
  // The buttons lie below the lower edge of the window, so they take no room from the fields.
  expect(await topOf('.zv_dock')).toBeGreaterThan(400)

  await page.setViewportSize({ width: 390, height: 600 })
  const toEnd = () => page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  await expect
    .poll(async () => {
      // Scrolls again at each try, since the page may still grow after the window has changed.
      await toEnd()
      return (await topOf('.zv_dock')) - (await topOf('[name=email]'))
    })
    .toBeGreaterThan(48)
  await page.setViewportSize({ width: 390, height: 844 })
})

/** Runs in the page. Gives the fields that stand beside one another, but not level. */
const unevenFields = (fields: Element[]) => {
  const tops = fields.map(field => field.getBoundingClientRect().top)
  // Tops up to 1 pixel apart count as level, and 48 or more apart as different rows. Tops of 100
  // and 106 are therefore reported, and tops of 100 and 180 are not. The function is sent to the
  // page as text, so it must not use anything defined outside itself.
  const isBeside = (top: number, other: number) => Math.abs(top - other) > 1 && Math.abs(top - other) < 48
  return fields.filter((_, at) => tops.some(top => isBeside(top, tops[at]))).map(field => field.id)
}

test('fields side by side are level on any device, with large letters, too', async () => {
  await goTo(page, 'zoz/basicinfo')
  await field('email').waitFor()
  // Playwright has no call of its own for the standard letter size, so it is set through the
  // protocol of the browser.
  const browser = await page.context().newCDPSession(page)
  for (const width of [360, 390, 768, 1000])
    for (const standard of [16, 20, 24]) {
      await page.setViewportSize({ width, height: 844 })
      await browser.send('Page.setFontSizes', { fontSizes: { standard } })
      const fields = page.locator('.qnibasicinfo form :is([type=text], [type=email], select)')
      // Width and letter size stand on both sides, so that a failure says at which of the twelve
      // combinations it happened.
      expect([width, standard, await fields.evaluateAll(unevenFields)]).toEqual([width, standard, []])
    }
  // The size would otherwise stay for the tests that follow on the same page.
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 16 } })
  await browser.detach()
  await page.setViewportSize({ width: 390, height: 844 })
})

test('another plan or date of birth is saved with the quote, and undoes what it was chosen for', async () => {
  await typePerson()
  await toPlans('Quick Quote')
  // One plan is one choice: the arrows move it, and the next stop is a button.
  await plan('562').locator('input').focus()
  await page.keyboard.press('ArrowDown')
  await plan('537').locator(':checked').waitFor()
  await page.keyboard.press('Tab')
  await page.locator('.zv_dock .second button:focus').waitFor()

  const number = (await record('QNIQUOTE')).userInfo.quoteNumber
  // Called for its side effect: it empties the log, so that the saves counted below begin here.
  asked('quoteSave')
  // Plan 614 is confirmed twice and 647 once. Two saves are expected for the three taps, since
  // confirming the same plan changes nothing.
  for (const code of ['614', '614', '647']) {
    await plan(code).click()
    await next().click()
    await page.locator('.quickquotecoverage form').waitFor()
    await back().click()
    await plan(code).locator(':checked').waitFor()
  }
  // Arrays must agree in length as well, so an additional save would fail here.
  expect(asked('quoteSave')).toMatchObject(
    ['614', '647'].map(planCode => ({ planCode, quoteNumber: number, percentageCompleted: '50' })),
  )

  await back().click()
  const dob = field('dob')
  await expect.poll(() => dob.inputValue()).toBe('14/08/1990')
  // A phone tells of each turn of its calendar. The agent is asked once.
  const calendar = page.locator('.picker [type=date]')
  // Three turns of the calendar end on 13 July 1980. One question follows at the next tap, and
  // Cancel brings back the date that the quote was saved with.
  for (const day of ['1990-08-13', '1990-07-13', '1980-07-13']) await calendar.fill(day)
  await next().click()
  await button('Cancel').last().click()
  await expect.poll(() => dob.inputValue()).toBe('14/08/1990')
  await dob.fill('14/08/1980')
  await next().click()
  await read('this action will refresh your quote details')
  // The stored request was made for the old age, so it must go before a plan is chosen again.
  await expect.poll(() => record('QUOTEREQ')).toBeNull()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  await page.locator('.productsdataitem').first().waitFor()
  // One save, without a plan and back at 25 percent. The date that was cancelled has left no
  // trace.
  expect(asked('quoteSave')).toMatchObject([
    { planCode: null, quoteNumber: number, percentageCompleted: '25' },
  ])
})

test('three plans at most are compared, whatever the filter shows of them', async () => {
  await typePerson()
  await toPlans('Compare Quotes')
  for (const code of ['614', '647']) await plan(code).click()
  await button('Money Back').click()
  // The filter hides 614, but it still counts as chosen. With 647 and 556 that makes three, so the
  // tap on 558 has no effect.
  expect(await plan('614').count()).toBe(0)
  await plan('556').click()
  await plan('558').click()
  expect(await plan('558').locator(':checked').count()).toBe(0)
  await button('Compare(3)').waitFor()
  await page.reload()
  await button('Compare(3)').waitFor()
  await button('All').click()
  // A second tap takes 556 out again and makes room for 517.
  await plan('556').click()
  await plan('517').click()
  await next().click()
  await read('The selected products cannot be compared')
  // The three were recorded although they can't be compared, and the agent finds the choice again
  // after the reload.
  expect(await record('QUOTEREQ_PRODUCTS')).toHaveLength(3)
  await page.reload()
  await button('Compare(3)').waitFor()
})

test('saved quotes are found by name, number and date, and opened with their plan', async () => {
  await goTo(page, 'Home/zoz/landing')
  const cards = page.locator('.qnilandingdataitem')
  await cards.first().waitFor()
  const all = await page.locator('.count').innerText()
  const { state } = portal.services
  // Takes a quote that was carried through to its price. The cast only quiets the compiler: if
  // there is no such quote, the destructuring throws.
  const { person, choices } = state
    .quotesOf(state.accounts[0])
    .quotes.find(({ person }) => person.percentageCompleted === '100') as NonNullable<
    ReturnType<ReturnType<typeof state.quotesOf>['find']>
  >

  const search = async (criterion: string, values: Record<string, string>) => {
    await button('Search').click()
    await field('criteria').selectOption(criterion)
    for (const [name, value] of Object.entries(values)) await field(name).fill(value)
    await page.keyboard.press('Enter')
  }
  // The British format gives day, month and year with slashes, as the form expects them.
  const today = new Date().toLocaleDateString('en-GB')
  // A start in 2099 lies after today and is refused. The dialog stays open, so the correction
  // needs one field only.
  await search('Date', { toDate: today, fromDate: '01/01/2099' })
  await page.getByText('From date cannot be greater than current date').waitFor()
  await field('fromDate').fill(today)
  await page.keyboard.press('Enter')
  await expect.poll(() => page.locator('.count').innerText()).not.toBe(all)
  await search('ZOZApplicantName', { criteriaValue: 'Nobody' })
  await read('No application details found')
  // A search without a result gives back the full list instead of an empty one.
  await expect.poll(() => page.locator('.count').innerText()).toBe(all)
  await search('ZOZApplicationID', { criteriaValue: person.quoteNumber })
  await expect.poll(() => cards.count()).toBe(1)

  const open = async () => {
    await cards.getByText(person.quoteNumber).click()
    await expect.poll(() => field('firstName').inputValue()).toBe(person.firstName)
  }
  await open()
  await page.goBack()
  // The search is still in force after the way back and shows as a button with its number.
  await button(`Quote Number: ${person.quoteNumber}`).waitFor()
  expect(await cards.count()).toBe(1)
  await open()
  // A look at comparisons takes nothing away from a price.
  await toPlans('Compare Quotes')
  await back().click()
  await expect.poll(() => field('firstName').inputValue()).toBe(person.firstName)
  await toPlans('Quick Quote')
  // A quote that was opened with its plan offers that plan alone, also after the look at
  // comparisons.
  expect(await page.locator('.productsdataitem').count()).toBe(1)
  await plan(String(choices?.planCode)).locator(':checked').waitFor()

  await goTo(page, 'Home/zoz/landing')
  await cards.filter({ hasText: person.quoteNumber }).getByRole('button', { name: 'Buy' }).click()
  await page.getByText('This area is not part of this portal yet.').waitFor()
  // The application is told through local storage that it was reached from a quote.
  expect(await page.evaluate(() => localStorage.EAPP_ZOZ)).toContain('"fromZOZ":true')
})

test('the way back from a saved quote leads to its place in the list, as does a reload', async () => {
  await goTo(page, 'AgentWidgets')
  await page.getByRole('link', { name: 'Saved Quotes' }).click()
  // The keyboard goes on from the row that was opened, also at the top of the list.
  await page.locator('.item:nth-child(2) .opens').click()
  await field('firstName').waitFor()
  await page.goBack()
  await page.locator('.item:nth-child(2) .opens:focus').waitFor()

  const card = page.locator('.qnilandingdataitem').nth(25)
  // A trial scrolls the row into view and waits until it could be tapped, but doesn't tap. The
  // place measured next is then the one that the real tap leaves from.
  await card.locator('.opens').click({ trial: true })
  // Rounded, since a browser may place a row at fractions of a pixel.
  const place = async () => Math.round((await card.boundingBox())?.y ?? 0)
  const left = await place()
  await card.locator('.opens').click()
  await field('firstName').waitFor()
  // The opened quote begins at its top and doesn't inherit the position of the list.
  expect(await page.evaluate(() => scrollY)).toBe(0)
  await page.goBack()
  await expect.poll(place).toBe(left)
  await card.locator('.opens:focus').waitFor()
  await page.reload()
  await expect.poll(place).toBe(left)

  // A list that has become shorter ends where it ends, and somebody else's begins at its top.
  const { broken } = portal.services
  // Eight rows are too few for the remembered position, so the page can only go as far as its end.
  const basicDetails = Array.from({ length: 8 }, (_, at) => ({ quoteNumber: `ZOZ${at}`, firstName: 'Asha' }))
  broken.set('zoz/dashboard', { basicDetails })
  await page.reload()
  await page.getByText('ZOZ7').waitFor()
  const toEnd = () => page.evaluate(() => document.documentElement.scrollHeight - innerHeight - scrollY)
  // The distance that is still left to scroll, which is 0 at the very end.
  await expect.poll(toEnd).toBe(0)
  broken.clear()
  // Marks the remembered position as that of another user, so the signed-in one must not be taken
  // there.
  await page.evaluate(() => history.replaceState({ ...history.state, userId: 'AG1002' }, ''))
  await page.reload()
  await card.waitFor()
  expect(await page.evaluate(() => scrollY)).toBe(0)
})

test('saved quotes that were refused or didn’t arrive are asked for again', async () => {
  const { broken } = portal.services
  // The first is an answer that arrives and reports a failure inside, the second a request refused
  // with status 503. The agent sees the same message for both.
  for (const answer of [{ status: 500 }, new Refused(503)]) {
    broken.set('zoz/dashboard', answer)
    // Leaves the list first. In the second round the address would otherwise not change, and the
    // list wouldn't be opened anew.
    await goTo(page, 'AgentWidgets')
    await goTo(page, 'Home/zoz/landing')
    await page.getByText('Unable to connect to server').waitFor()
    broken.clear()
    await button('Try Again').click()
    await page.locator('.qnilandingdataitem').first().waitFor()
  }
})

test('who is typed a second time has all plans to choose from, and the one that was saved is marked', async () => {
  const { state } = portal.services
  const { quotes } = state.quotesOf(state.accounts[0])
  // The fallback to an empty object lets the next line say what is lacking, instead of a failure
  // inside the destructuring.
  const { person, choices } = quotes.find(({ choices }) => choices?.planCode) ?? {}
  if (!person || !choices) throw new Error('No plan was saved')
  await goTo(page, 'AgentWidgets')
  await page.getByRole('link', { name: 'New Quote' }).click()
  for (const name of ['firstName', 'lastName', 'phonenumber', 'email'] as const)
    await field(name).fill(person[name])
  // The service stores year, month and day with hyphens. Turned round, 1990-08-14 becomes
  // 14/08/1990.
  await field('dob').fill(person.dob.split('-').reverse().join('/'))
  await page.getByText(person.gender === '1' ? 'Male' : 'Female', { exact: true }).click()
  await next().click()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  await read('Record with the same details already exists')
  // The address now ends in the number of the quote that was found. The entry without a number
  // stays behind it in the history, which is what the way back relies on.
  await page.waitForURL(/basicinfo\/\w+$/)
  // Whoever meant somebody else has only to go back.
  await page.goBack()
  await page.waitForURL(/basicinfo$/)
  await expect.poll(() => field('firstName').inputValue()).toBe(person.firstName)
  await page.goForward()
  await page.waitForURL(/basicinfo\/\w+$/)
  await toPlans('Quick Quote')
  await plan(String(choices.planCode)).locator(':checked').waitFor()
  // More than ten plans, in contrast to a quote opened from the list, which shows its own plan
  // alone.
  expect(await page.locator('.productsdataitem').count()).toBeGreaterThan(10)
})

test('what a visitor typed is there after a reload and after the sign-in', async () => {
  // A visitor in a separate window who hasn't signed in, so what was typed can't come from a saved
  // quote.
  const visitor = await portal.visit({ phone: true })
  const name = visitor.getByLabel('First Name')
  await begin(visitor, 30, 'Quick Quote')
  await visitor.locator('.productsdataitem').first().waitFor()
  await visitor.reload()
  await visitor.getByRole('button', { name: 'Back' }).last().click()
  await expect.poll(() => name.inputValue()).toMatch('Asha')
  await visitor.reload()
  await expect.poll(() => name.inputValue()).toMatch('Asha')

  await goTo(visitor, 'MLogin')
  await signIn(portal, visitor)
  // The sign-in may not lose what was typed before. The portal leads from the plans back to the
  // person, whose name is still there.
  await goTo(visitor, 'zoz/products')
  await expect.poll(() => name.inputValue()).toMatch('Asha')

  // So are the country's code, which no service takes, and a date that is still being typed.
  const [country, birth] = ['countryCode', 'dob'].map(field => visitor.locator(`[name=${field}]`))
  await country.selectOption('+44')
  // Four digits are an unfinished date. The form has set one slash, and 09/03 must come back just
  // so, neither dropped nor completed.
  await birth.fill('0903')
  await visitor.reload()
  await expect.poll(() => name.inputValue()).toMatch('Asha')
  expect([await country.inputValue(), await birth.inputValue()]).toEqual(['+44', '09/03'])
})

test('who leaves a screen that waits for a service waits no longer, nor after coming back', async () => {
  // The service gives no answer at all, so the mask over the screen stays until the screen is
  // left.
  portal.services.broken.set('zoz/dashboard', 'hang')
  await goTo(page, 'Home/zoz/landing')
  await page.locator('.mask').waitFor()
  await goTo(page, 'AgentWidgets')
  await page.locator('.mask').waitFor({ state: 'detached' })
  // The second visit has to ask anew. If it waited for the first request, the list would never
  // come.
  portal.services.broken.clear()
  await goTo(page, 'Home/zoz/landing')
  await page.locator('.qnilandingdataitem').first().waitFor()
})

test('a step without its quote begins with the life to be insured', async () => {
  await goTo(page, 'Home/zoz/landing')
  await page.locator('.qnilandingdataitem').first().waitFor()
  for (const step of ['products', 'quotecoverage', 'quotecoverage/quote']) {
    await goTo(page, `zoz/${step}`)
    await field('firstName').waitFor()
    // The address has changed too, so a reload from here stays with the person and doesn't return
    // to the step that lacks a quote.
    expect(route()).toBe('zoz/basicinfo')
  }
})

test.each([
  ['refuses', new Refused(500)],
  ['answers nonsense', 'null'],
])('a service that %s is told, and nothing typed is lost', async (_, answer) => {
  const { broken } = portal.services
  await typePerson()
  // Set after typing, so that the fault meets the step from the person to the plans.
  broken.set('zoz/', answer)
  await next().click()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  await read('Unable to connect to server.Please try again later')
  expect(await field('lastName').inputValue()).toBe('Patil')

  broken.clear()
  await toPlans('Quick Quote')
  broken.set('zoz/', answer)
  await page.reload()
  await read('Unable to connect to server.Please try again later')
  // The reload is followed by two messages, one after the other. The portal then falls back to the
  // person, with the typed name in place.
  await read('Unable to connect to server.Please try again later')
  await expect.poll(() => field('lastName').inputValue()).toBe('Patil')
})
