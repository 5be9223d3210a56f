/*
 * Builds the project in a temporary clone, serves the result from a plain web server and drives a
 * browser through it, while the services and the content answer from hosts of their own. The setup
 * must finish first: it builds, writes the settings file and tells the services of each other's
 * addresses. The tests then share that one settings file, so whichever test rewrites it puts the
 * earlier text back before it ends. Further tests run the scripts themselves and compare their
 * output, or read what the build wrote.
 */
import { execFile } from 'node:child_process'
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { promisify } from 'node:util'
import type { Locator } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { configurls, environments, unfilled } from '../config/index'
import { type Services, startServices } from '../services/server'
import { sources } from './freshBuild'
import { servePlainly } from './plainServer'
import { goTo, signIn, startPortal } from './portal'
import { quotePlan } from './quotes'

/**
 * A production build as somebody else runs it: in a folder of a plain web server, which takes all texts for English ones,
 * with a script of settings that was written by hand, and with services and content on other hosts.
 */

const portal = startPortal()
/** A clone of its own: what somebody is about to deploy stays in this one. */
const clone = mkdtempSync(join(tmpdir(), 'varnel-production-'))
const files = join(clone, 'dist')
/**
 * What the first of the two builds printed, kept for the test that reads the list of unfilled
 * names from it.
 */
let built = ''
let site: Awaited<ReturnType<typeof servePlainly>>
let address = ''
let content: Services

beforeAll(async () => {
  for (const name of [...sources, 'package.json', 'tsconfig.json'])
    cpSync(name, join(clone, name), { recursive: true })
  // The clone gets no modules of its own. The target must be absolute, because a relative one
  // would be looked up from the clone's folder.
  symlinkSync(resolve('node_modules'), join(clone, 'node_modules'))
  // Two at once, as when the tests begin beside a build.
  ;[built] = await Promise.all([build('production'), build('production')])
  // The target is relative to the link, so both application names open the same built folder. It
  // has to wait for the build, which makes the folder that the link lies in.
  symlinkSync('Varnel', join(files, 'Pelvo'))
  site = await servePlainly(files, {}, 'iso-8859-1')
  address = site.address
  const { origin } = new URL(address)
  content = await startServices()
  content.portals.push(origin)
  portal.services.portals.push(origin)
  portal.services.content = content.address

  // Of the names that may be left out, one that had to be filled in
  const own = `var SERVER_IP_ADDRESS = '${portal.services.address}'
    var UI_SERVER_IP_ADDRESS = SERVER_IP_ADDRESS
    var PLATFORM_IP_ADDRESS = SERVER_IP_ADDRESS
    var AGENT_SUPPORT_MAIL = 'help@agents.test'\n`
  // The parts are joined into one plain script that runs from top to bottom. A later `var` of the
  // same name overrules an earlier one, and a line can use just what was set above it, so the
  // derived settings come last.
  const [common, derived] = ['common', 'derived'].map(name => readFileSync(`config/${name}.js`, 'utf8'))
  replaceSettings(common + own + derived)
}, 120_000)

/**
 * Runs a script of the clone, not of the working folder. The given variables overrule inherited
 * ones, and the rest of the environment stays. A script that exits with an error rejects the
 * promise, with its `stderr` on the error.
 */
const run = (script: string, env: Record<string, string>) =>
  promisify(execFile)('npx', ['tsx', script], { cwd: clone, env: { ...process.env, ...env } })
const build = async (ENVIRONMENT: string) => (await run('scripts/build.ts', { ENVIRONMENT })).stdout

afterAll(() => {
  // If the setup failed half-way, these two may never have been assigned, hence the question
  // marks. Removing the clone unlinks `node_modules` and leaves the folder behind the link alone.
  site?.close()
  content?.close()
  rmSync(clone, { recursive: true })
})

const settingsFile = join(files, 'VLCore/config/configurls.js')

/** By a file that seems old: browsers keep that for days without asking. */
function replaceSettings(text: string) {
  writeFileSync(settingsFile, text)
  // Both times are seconds since 1970. This has to follow the write, which would set the time of
  // change to now.
  utimesSync(settingsFile, 0, 0)
}

/** Whether a picture is there, and where from. */
const pictureFrom = (picture: Locator) =>
  picture.evaluate((image: HTMLImageElement) => image.naturalWidth > 0 && new URL(image.src).origin)

test('an agent signs in, sees her business, quotes, looks at posters and reads about a plan', async () => {
  const contentHost = new URL(content.address).origin
  const page = await portal.visit({ address: `${address}Varnel/` })
  await page.getByText('help@agents.test').waitFor()
  await signIn(portal, page)
  await page.getByRole('link', { name: 'My Business' }).click()
  await page.locator('.businessperformance').getByText('₹12,00,000.00').waitFor()

  await quotePlan(page, '614')

  await goTo(page, 'MarketingPosters/marketingposters')
  // Polled because the answer is `false` until the picture has loaded. A picture that came from
  // the portal's own host would give another origin and fail too.
  await expect.poll(() => pictureFrom(page.locator('.feedlist img').first())).toBe(contentHost)
  await page.getByRole('tab', { name: 'Videos' }).click()
  const film = page.locator('video').first()
  // `play()` gives a promise that is rejected when the film can not be loaded or played, so
  // waiting for it is the check.
  await film.evaluate((video: HTMLVideoElement) => video.play())

  await goTo(page, 'Products')
  await page.getByText('Term Plans').click()
  await page.getByText('Tobrenn II (635)').click()
  await page.getByText('18 to 60 years').waitFor()
})

test('she finds the other applications beside the portal, and so does whoever follows a mailed link', async () => {
  const page = await portal.visit({ address: `${address}Varnel/` })
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await signIn(portal, page)
  await page.getByLabel('Switch Application').selectOption('Customer Portal')
  await press('Yes')
  await page.waitForURL(`${address}Pelvo/#widgets`)
  await page.goBack()
  await press('Sign out')
  await press('Yes')
  await page.getByText('You have successfully logged out!').waitFor()
  expect(page.url()).toBe(`${address}Varnel/#Feedback`)

  await page.goto(`${address}Pelvo/#Register`)
  await page.getByLabel('Policy Number').fill('512340001')
  await page.getByLabel('Instalment Premium').fill('12500')
  await page.getByLabel('Date of Birth').fill('09031985')
  await page.getByText('Female').click()
  await page.locator('[name=mobileNumber]').fill('9833333333')
  await page.getByLabel('Email').fill('kavita@example.com')
  await page.getByRole('checkbox').check()
  await press('Proceed')
  await press('Yes')
  await expect.poll(() => portal.services.state.links.at(-1)).toContain(`${address}Pelvo/#Register/`)
  // The mailed link may differ from the open address just behind the `#`, and going there directly
  // would not load the page anew. The blank page between them makes it a fresh visit, as from a
  // mail program.
  await page.goto('about:blank')
  await page.goto(String(portal.services.state.links.at(-1)))
  await page.locator('[name=newpassword]').waitFor()
})

test('her phone app, made of the same files, shares a poster', async () => {
  // The service and the app must agree: the same user key on both sides, and the `kept` value here
  // equal to the `mpin` that the app brings along.
  portal.services.state.mpins.set('AG1001', { digits: '1234', kept: 'kept' })
  const mpinData = { mobileNum: '98', userKey: 'AG1001', mpin: 'kept', rememberme: true, userRole: 'Agent' }
  const page = await portal.openApp({ mpinData }, undefined, files)
  await page.getByText('Welcome, Asha Verma').waitFor()
  await goTo(page, 'MarketingPosters/marketingposters')
  await page.getByRole('button', { name: 'Share' }).first().click()
  expect(await page.evaluate(() => window.asked.at(-1))).toContain(`${content.address}BFFService/sales`)
})

test('customers find their own sign-in, and visitors their answers, on the same settings', async () => {
  const page = await portal.visit({ address: `${address}Pelvo/` })
  await page.getByLabel('Date of Birth').waitFor()
  await page.goto(`${address}CDNResources/data/visitorportal/html/faq.html`)
  await page.getByText('Agent FAQ').click()
  await page.getByText('Expand All').click()
  const mail = page.getByRole('link', { name: 'help@agents.test' }).first()
  expect(await mail.getAttribute('href')).toBe('mailto:help@agents.test')
  await page.goto(`${address}CDNResources/data/visitorportal/html/faq_hi.html`)
  await page.getByText('पोर्टल').first().waitFor()
})

test('replaced settings count at the next load, and a slip in them is told', async () => {
  const settings = readFileSync(settingsFile, 'utf8')
  const page = await portal.visit({ address: `${address}Varnel/` })
  await page.getByRole('link', { name: 'help@agents.test' }).waitFor()
  // `findIndex` counts from 0 and browsers count lines from 1. None of the slips adds a line, so
  // the number also holds for the changed text.
  const line = settings.split('\n').findIndex(text => text.includes('TrevinBFFService')) + 1
  const slips: [written: string, slip: string, said: string][] = [
    ['help@agents.test', 'support@agents.test', 'support@agents.test'],
    ["'TrevinBFFService'", "'TrevinBFFService", `configurls.js:${line}: Uncaught SyntaxError`],
    ['var sales_bff_context', 'var sales_context', 'configurls.js: sales_bff_context is not defined'],
    [portal.services.address, portal.services.address.slice(0, -1), 'configurls.js: SERVER_IP_ADDRESS must'],
    [portal.services.address, portal.services.address.slice(7), 'configurls.js: SERVER_IP_ADDRESS must'],
    [
      'var AGENT_SUPPORT',
      "var STAFF_MAIL_TAILS = '@a.test', AGENT_SUPPORT",
      'STAFF_MAIL_TAILS must be a list',
    ],
  ]
  for (const [written, slip, said] of slips) {
    // It starts from the intact text each time, so slips don't add up. With a string as pattern,
    // `replace` changes the first place alone.
    replaceSettings(settings.replace(written, slip))
    await page.goto(`${address}Varnel/?new`)
    await page.getByText(said).waitFor()
  }
  replaceSettings(settings)
  await page.getByRole('button', { name: 'Reload' }).click()
  await page.getByRole('link', { name: 'help@agents.test' }).waitFor()
  // The slips provoke errors in the page on purpose. Setting the length empties the same array
  // that the portal holds, where a new one would not reach it.
  portal.errors.length = 0
})

test('settings that no browser would follow from a safe page are told', async () => {
  const settings = readFileSync(settingsFile, 'utf8')
  replaceSettings(settings.replace(portal.services.address, 'http://services.test/'))
  const page = await portal.visit({
    before: context =>
      context.route('https://agents.test/**', async route => {
        const { pathname } = new URL(route.request().url())
        // The secure address exists in the browser alone, and the plain server answers for it.
        // With an address ending in `/agents/`, a request for `/agents/Varnel/` has that ending
        // replaced by its own path, and so reaches the `Varnel/` folder there.
        await route.fulfill({ response: await route.fetch({ url: address.replace('/agents/', pathname) }) })
      }),
    address: 'https://agents.test/agents/Varnel/',
  })
  await page.getByText('SERVER_IP_ADDRESS must begin with "https://", as this page does').waitFor()
  replaceSettings(settings)
  await page.getByRole('button', { name: 'Reload' }).click()
  await page.getByRole('link', { name: 'help@agents.test' }).waitFor()
  // The browser doesn't let it ask this machine without its user.
  await page.close()
  portal.errors.length = 0
})

test('a misspelt environment replaces nothing', async () => {
  // The script's complaint is found in the error's message, which includes what it wrote to
  // `stderr`. The settings file being there afterwards shows that the failed build left the
  // earlier output in place.
  await expect(build('produktion')).rejects.toThrow(`ENVIRONMENT is one of: ${environments().join(', ')}`)
  expect(existsSync(settingsFile)).toBe(true)
})

test('whoever names a port that is taken, or none, reads what to do', async () => {
  // The portal's services are listening on this port while the test runs, so it is surely taken.
  const { port } = new URL(portal.services.address)
  const slips: [port: string, said: RegExp][] = [
    [port, /^Port \d+ is taken.* PORT=\d+ npm start\n$/],
    ['abc', /^PORT is a number up to 65535, and not "abc".\n$/],
  ]
  // The patterns are anchored at both ends and a dot matches no line break, so one line must be
  // all that the script writes to `stderr`.
  for (const [PORT, said] of slips)
    await expect(run('services/start.ts', { PORT })).rejects.toMatchObject({
      stderr: expect.stringMatching(said),
    })
})

test('the build names what nobody has filled in', () => {
  // What follows the heading is split at white space into names. Without the heading `named` is
  // empty and `match` gives null, which counts as an empty list: right when nothing is left to
  // fill in.
  const [, named = ''] = built.split('Not filled in yet, in config/production.js:')
  expect(named.match(/\S+/g) ?? []).toEqual(unfilled(configurls('production')))
})

test('the build has the notices of all libraries with it', () => {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
  const notices = readFileSync(join(files, 'Varnel/licences.md'), 'utf8')
  // A heading alone isn't enough: after its line and any empty ones, a line must begin with a
  // letter, digit or underscore.
  for (const name of Object.keys(dependencies))
    expect(notices).toMatch(new RegExp(`^## ${name} .*\\n+\\w`, 'm'))
})
