/*
 * Walks through posters, circulars, news, forms and greetings as an agent, as a visitor and in the
 * phone app. Besides the page itself, the tests read `portal.services.log` for what was asked and
 * `window.asked` for what the phone was told to send. Through `portal.services.broken` they put
 * errors, made-up data or silence in place of answers. Log and `broken` belong to the one portal
 * of the file, so a test that breaks something has to clear it for those that follow.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { Refused } from '../services/server'
import { goTo, signIn, startPortal } from './portal'

const portal = startPortal()

/** How often the content service was asked for a feed. */
const requests = (feed: string) =>
  portal.services.log.filter(({ address }) => address.includes(`dashboard/${feed}/`)).length

/** Opens a file, waits until a new window shows it, and gives its type. */
async function typeOf(page: Page, button: string): Promise<string | undefined> {
  // The two waits come before the click in the array, so both listen when it happens; a quick
  // response or window would otherwise be missed. The response is awaited on the context, which
  // also hears other windows, and the type 'fetch' leaves out files that are loaded as pictures.
  const [response, popup] = await Promise.all([
    page
      .context()
      .waitForEvent(
        'response',
        each => /\/files\//.test(each.url()) && each.request().resourceType() === 'fetch',
      ),
    page.waitForEvent('popup'),
    page.getByRole('button', { name: button }).filter({ visible: true }).first().click(),
  ])
  const type = response.headers()['content-type']
  // What isn't a document stands at its own address, since the services take its rights.
  await expect.poll(() => popup.url()).toMatch(type === 'application/pdf' ? /^blob:/ : response.url())
  await popup.close()
  expect(response.status()).toBe(200)
  return type
}

test('from home an agent gets to every list, and to the files behind it', async () => {
  const page = await portal.visit()
  await signIn(portal, page)
  // The text shows that the list has arrived, the button opens its first file, and the type is
  // what the service must send for that file.
  const screens: [entry: string, text: string, button: string, type: string][] = [
    ['Posters and Videos', 'Child plans', 'Download', 'image/svg+xml'],
    ['Circulars', 'Dated: 18/12/2026', 'Download', 'application/pdf'],
    ["What's New", '.....', 'Read More', 'text/html; charset=utf-8'],
    ['Forms and Brochures', 'Helvista', 'Download', 'application/pdf'],
    ['Grievance', 'Where to turn first', 'Click here for the list', 'application/pdf'],
  ]
  for (const [entry, text, button, type] of screens) {
    await page.getByRole('link', { name: entry }).click()
    await page.getByText(text).first().waitFor()
    expect(await typeOf(page, button), entry).toBe(type)
    await page.getByRole('button', { name: 'Back' }).click()
    await page.getByText('Welcome, ').waitFor()
  }
  // The log counts from the portal's start, so these numbers hold only while no earlier test opens
  // the two lists. Files don't count, as their addresses go on with `dashboard/files/`.
  expect([requests('circulars'), requests('news')]).toEqual([1, 1])

  await goTo(page, 'MarketingPosters/marketingposters')
  await page.getByRole('tab', { name: 'Videos' }).click()
  // The two locators are looked up anew at each use, so they can be made before the videos are
  // there.
  const [first, film] = [0, 1].map(at => page.locator('video').nth(at))
  const time = (video: typeof film) => video.evaluate(({ currentTime }: HTMLVideoElement) => currentTime)
  // A video that plays has lost its 'Play' button, so `first()` means the first video in round one
  // and the second in round two.
  for (const video of [first, film]) {
    // The sign covers the picture until it plays.
    await page
      .getByRole('button', { name: 'Play' })
      .first()
      .click({ position: { x: 10, y: 10 } })
    await expect.poll(() => time(video)).toBeGreaterThan(0)
  }
  // Starting the second video has paused the first, and leaving the tab pauses the second.
  expect(await first.evaluate((video: HTMLVideoElement) => video.paused)).toBe(true)
  await page.getByRole('tab', { name: 'Posters' }).click()
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.paused)).toBe(true)
  await page.getByRole('tab', { name: 'Videos' }).click()
  // The reload comes while 'Videos' is open, and the film has to be visible afterwards with no
  // click on the tab: the chosen tab outlives a reload.
  await page.reload()
  await film.waitFor()
  // A second route leads to the same screen.
  await goTo(page, 'MarketingPosters/tomarketingposters')
  await page.getByRole('heading', { name: 'Marketing Posters and Videos' }).waitFor()
})

test('a search finds words of title and description, and the groups of forms show their own', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  const rows = page.locator('.feedlist article')
  await goTo(page, 'MarketingPosters/qevcirculars')
  await expect.poll(() => rows.count()).toBe(7)
  const search = page.getByLabel('Search')
  // Case doesn't count, nor do blanks around the word, and a part of a word is enough. The empty
  // search brings all seven rows back.
  for (const [typed, found] of [
    ['HELVISTA', 1],
    [' concession ', 1],
    ['conc', 1],
    ['nothing like it', 0],
    ['', 7],
  ] as const) {
    await search.fill(typed)
    // Read once and not polled: the rows must already be filtered when `fill` returns.
    expect(await rows.count(), typed).toBe(found)
  }
  await goTo(page, 'MarketingPosters/forms')
  await page.getByText('Change of address').waitFor()
  await page.getByLabel('Select Forms').selectOption('SALARY SAVING SCHEME')
  await page.getByText('Authorisation for deduction from salary').waitFor()
  expect(await rows.count()).toBe(1)
})

test('visitors find the forms, and no brochures beside them', async () => {
  // Nobody signs in here, which is why the brochures are empty and the circulars below are
  // refused.
  const page = await portal.visit({ phone: true })
  await goTo(page, 'MarketingPosters/formbrochures')
  await page.getByText('No Records Found').waitFor()
  await page.getByRole('tab', { name: 'FORMS' }).click()
  await page.getByText('Change of address').waitFor()

  // What only agents get leads to the sign-in.
  await goTo(page, 'MarketingPosters/qevcirculars')
  await page.getByText('Your session has expired, please login again.').waitFor()
  await page.waitForURL('**#MLogin')
})

test('a list that does not arrive, or arrives as nonsense, is not shown as an empty one', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  // An error and data of the wrong shape both count as failure. In the third row the empty entry
  // and the one marked 'english' in small letters are dropped, which leaves a true empty list. In
  // the last, a number as date and a missing description don't stop the row, and the tags in the
  // title are shown as text.
  const answers: [answer: object | string, text: string][] = [
    [new Refused(500, 'Bad gateway'), 'Unable to Connect the service'],
    [{ items: { data: 'none' } }, 'Unable to Connect the service'],
    [{ items: { data: [null, { langCode: 'english', title: 'Other' }] } }, 'No Records Found'],
    [
      {
        items: {
          data: [{ langCode: 'English', title: '<i>Text</i>', createdAt: 7, contentDescription: null }],
        },
      },
      '<i>Text</i>',
    ],
  ]
  for (const [answer, text] of answers) {
    portal.services.broken.set('dashboard/circulars', answer)
    await goTo(page, 'MarketingPosters/qevcirculars')
    await page.getByText(text).waitFor()
    // Going home between two rounds makes the list open anew, so that it meets the next answer.
    await goTo(page, 'AgentWidgets')
    await page.getByText('Welcome, ').waitFor()
  }
  portal.services.broken.set('dashboard/circulars', new Refused(503))
  await goTo(page, 'MarketingPosters/qevcirculars')
  const again = page.getByRole('button', { name: 'Try Again' })
  await again.waitFor()
  // A search in it finds nothing, and says nothing of it.
  await page.getByLabel('Search').fill('Festival')
  expect(await page.getByRole('status').count()).toBe(0)
  // Must come before the click, or the second attempt would be refused like the first.
  portal.services.broken.clear()
  await again.click()
  // 'Festival' still stands in the search field, so the row that is awaited has to pass that
  // search too.
  await page.getByText('Festival holidays').waitFor()
})

test('a long word or a wide table leaves the page as wide as the phone', async () => {
  const page = await portal.visit({ phone: true })
  // Underscores instead of blanks leave the line no ordinary place to break.
  const contentDescription = 'Form_3750_change_of_nomination_and_address_2027.pdf'
  const body = `<table><tr>${'<td>Officer</td>'.repeat(20)}</tr></table>`
  const item = {
    langCode: 'English',
    title: 'PS-ALTERATION',
    headline: 'Grievance',
    contentDescription,
    body,
  }
  // One answer serves both routes: 'forms' shows the long description, 'grievanceredressal' the
  // table in the body.
  portal.services.broken.set('sales/dashboard', { totalrecords: 1, items: { data: [item] } })
  for (const [route, text] of [
    ['forms', contentDescription],
    ['grievanceredressal', 'PS-ALTERATION'],
  ]) {
    await goTo(page, `MarketingPosters/${route}`)
    const shown = page.getByText(text)
    await shown.waitFor()
    // The expected width is that of the phone's window; anything that stuck out to the right would
    // make it larger.
    expect(await page.evaluate(() => document.documentElement.scrollWidth), route).toBe(390)
    // A box that hides what overflows would pass the check of the page, so the text's own box is
    // measured too.
    expect(await shown.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth), route).toBe(0)
  }
  // A picture within a text isn't the poster itself.
  const image = `${portal.services.address}CDNResources/data/visitorportal/images/app-agents.svg`
  const sign = { ...item, contentDescription: `<img alt="New" src="${image}" width="24" height="24">` }
  portal.services.broken.set('sales/dashboard', { items: { data: [sign] } })
  await goTo(page, 'MarketingPosters/marketingposters')
  const picture = page.getByAltText('New').first()
  // The picture must keep the 24 by 24 of its tag and not be stretched like a poster.
  // `toMatchObject` leaves the position out of the comparison.
  await expect.poll(() => picture.boundingBox()).toMatchObject({ width: 24, height: 24 })
  portal.services.broken.clear()
})

// In the first row the lists themselves get no answer, so they stay busy. In the second the lists
// come and only their files hang, so items are there to be waited for.
test.each([
  ['lists', 'sales/dashboard', '.feedlist[aria-busy=true]'],
  ['pictures', 'sales/dashboard/files', '.feedlist .item'],
])('%s that never arrive hold up nothing else', async (_, address, sign) => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  portal.services.broken.set(address, 'hang')
  for (const name of ['Posters and Videos', 'Greetings', 'Circulars', "What's New", 'Forms and Brochures']) {
    await page.getByRole('link', { name }).click()
    await page.locator(sign).first().waitFor()
    await page.goBack()
  }
  // Browsers open a limited number of connections to one host under HTTP/1.1. Requests left
  // hanging by the five screens before could use them up, and this one would then not load.
  await page.getByRole('link', { name: 'My Business' }).click()
  await page.locator('.businessperformance[data-outcome=loaded]').waitFor()
  portal.services.broken.clear()
})

test('the phone app sends a poster, and a greeting as it was written', async () => {
  // The same user key and the same `kept` value stand in the phone's data below. With them the app
  // gets to the welcome without the sign-in form.
  portal.services.state.mpins.set('AG1001', { digits: '1234', kept: 'kept' })
  const page = await portal.openApp({
    mpinData: { mobileNum: '98', userKey: 'AG1001', mpin: 'kept', rememberme: true, userRole: 'Agent' },
  })
  await page.getByText('Welcome, Asha Verma').waitFor()
  // If nothing was asked, the empty text makes `JSON.parse` throw, so the test fails here instead
  // of comparing nothing.
  const lastAsked = async () => JSON.parse((await page.evaluate(() => window.asked.at(-1))) ?? '')
  const files = `${portal.services.address}BFFService/sales/dashboard/files`

  await goTo(page, 'MarketingPosters/marketingposters')
  await page.getByRole('button', { name: 'Share' }).first().click()
  const contacts = '+919840012340\nasha.verma@agents.qev.example'
  // The phone is given the file's address, not its content, and the agent's name and contacts
  // close the message.
  expect(await lastAsked()).toEqual({
    subject: 'Child plans',
    message: `Dear Customer, Please find Child plans poster from QEV India, Thankyou,\nAsha Verma\n${contacts}`,
    files: [`${files}/posters/child-plans-English.svg`],
  })

  // What has no file has nothing to send.
  const data = [{ langCode: 'English', title: 'Text alone' }]
  portal.services.broken.set('dashboard/circulars', { totalrecords: 1, items: { data } })
  await goTo(page, 'MarketingPosters/qevcirculars')
  await page.getByText('Text alone').waitFor()
  expect(await page.getByRole('button', { name: 'Share' }).count()).toBe(0)
  portal.services.broken.clear()

  await goTo(page, 'MarketingPosters/greetings')
  await page.getByRole('tab', { name: 'Wedding Anniversary Greetings' }).click()
  await page.getByAltText('Happy Anniversary').first().click()
  // The tags and the ampersand must arrive in the message exactly as typed.
  await page.getByLabel('Dear Customer').fill('Dear <b>Kavita</b> & Ravi,')
  // Leaves the form and opens the same card again. The greeting that is sent below still has
  // Kavita and Ravi, so the words have outlived that.
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByAltText('Happy Anniversary').first().click()
  // Five digits are too few: the preview is refused, and without it there is no 'Share'.
  await page.getByLabel('Agent Mobile Number').fill('98400')
  await page.getByRole('button', { name: 'Preview' }).click()
  await page.getByText('Please enter agent mobile number').waitFor()
  expect(await page.getByRole('button', { name: 'Share' }).count()).toBe(0)
  await page.getByLabel('Agent Mobile Number').fill('9840012345')
  await page.getByRole('button', { name: 'Preview' }).click()
  await page.getByLabel('Message').fill('Many happy years!')
  await page.getByRole('button', { name: 'Share' }).click()
  // The parts are joined by blank lines. The number is the typed 9840012345, not the 9840012340 of
  // the contact data.
  expect(await lastAsked()).toEqual({
    subject: 'Wedding Anniversary Greetings',
    message:
      'Dear <b>Kavita</b> & Ravi,\n\nMany happy years!\n\nThankyou,\n\nAsha Verma\n9840012345\nasha.verma@agents.qev.example',
    files: [`${files}/greetings/anniversary-favorite.svg`],
  })
  // One step back from the preview leads to the cards, past the form.
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByAltText('Happy Anniversary').first().waitFor()
})

test('contact data that failed to arrive at the sign-in are in a greeting all the same', async () => {
  const { broken, log } = portal.services
  const page = await portal.visit({ phone: true })
  broken.set('getAgContact', new Refused(500))
  // Empties the shared list in place. Requests from sign-ins of earlier tests would otherwise
  // satisfy the poll below at once.
  log.length = 0
  await signIn(portal, page)
  // The refusal may be lifted only after the request has been made, or the contact data would
  // arrive at the sign-in after all.
  await expect.poll(() => log.some(({ address }) => address.includes('getAgContact'))).toBe(true)
  broken.clear()
  await goTo(page, 'MarketingPosters/greetingsForm')
  // The number can come only from a second request that succeeds, so the field is polled until it
  // is filled.
  await expect.poll(() => page.getByLabel('Agent Mobile Number').inputValue()).toBe('9840012340')
  expect(await page.getByLabel('Agent Email Id').inputValue()).toBe('asha.verma@agents.qev.example')
})

test('a greeting that was begun is not for the next customer, nor for the next agent', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  const customer = page.getByLabel('Dear Customer')
  for (const name of ['Kavita', 'Ravi']) {
    await page.getByRole('link', { name: 'Greetings' }).click()
    await page.getByAltText('Happy Birthday').first().click()
    // In the second round this shows that Kavita's words are gone, although they had survived the
    // reload.
    expect(await customer.inputValue()).toBe('Dear Customer,')
    await customer.fill(`Dear ${name},`)
    await page.reload()
    await expect.poll(() => customer.inputValue()).toBe(`Dear ${name},`)
    await page.getByRole('button', { name: 'Back' }).click()
    // Two cards stand side by side, also where the form's page came first.
    const top = async (at: number) =>
      (await page.getByAltText('Happy Birthday').nth(at).boundingBox())?.y ?? -at
    // A card without a box counts as 0 or -1 by its place, so two missing cards are not taken for
    // level ones, and the poll goes on.
    await expect.poll(async () => (await top(0)) === (await top(1))).toBe(true)
    await page.getByRole('button', { name: 'Back' }).click()
  }
  await goTo(page, 'signout')
  await page.getByRole('button', { name: 'OK' }).click()
  // Looks through everything that both storages hold. Kavita's name was replaced in the second
  // round, so Ravi's is the one that could be left.
  expect(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))).not.toContain('Ravi')
})

test('two greetings in two tabs keep their cards and words', async () => {
  const page = await portal.visit({ phone: true })
  await signIn(portal, page)
  await page.getByRole('link', { name: 'Greetings' }).click()
  await page.getByAltText('Happy Birthday').first().click()
  await page.getByLabel('Dear Customer').fill('Dear Kavita,')

  // A window opened by script begins with a copy of this tab's session storage. The second tab
  // therefore starts from the same session, and from then on each changes its own copy.
  const [other] = await Promise.all([
    page.waitForEvent('popup'),
    page.evaluate(() => void window.open(location.href)),
  ])
  await goTo(other, 'MarketingPosters/greetings/weddinganiversary')
  await other.getByAltText('Happy Anniversary').first().click()
  await other.getByLabel('Dear Customer').waitFor()

  // The reload makes the first tab read what was kept. If the tabs shared one place for it, the
  // anniversary card chosen in the other would turn up here.
  await page.reload()
  await expect.poll(() => page.getByLabel('Dear Customer').inputValue()).toBe('Dear Kavita,')
  await page.getByRole('button', { name: 'Preview' }).click()
  expect(await page.locator('.preview img').getAttribute('src')).toContain('/birthday-')
  await page.getByText('shared from the QEV Agents App').waitFor()
})
