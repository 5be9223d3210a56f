import { execFileSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync, statSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { extname, join } from 'node:path'
import type { Locator } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { type Services, startServices } from '../services/server'
import { goTo, signIn, startPortal } from './portal'
import { quotePlan } from './quotes'

/**
 * A production build as somebody else runs it: on a plain web server, with a script of settings that was written by
 * hand, and with services and content on other hosts.
 */

const portal = startPortal()
const files = mkdtempSync(join(tmpdir(), 'varnel-production-'))
let built = ''
let site: Server
let address = ''
let content: Services

beforeAll(async () => {
  const env = { ...process.env, ENVIRONMENT: 'production', DIST: files }
  built = execFileSync('npx', ['tsx', 'scripts/build.ts'], { env, encoding: 'utf8' })
  symlinkSync('Varnel', join(files, 'Pelvo'))
  site = await serve(files)
  const { origin } = new URL(address)
  content = await startServices()
  content.portals.push(origin)
  portal.services.portals.push(origin)
  portal.services.content = content.address

  // Of the names that may be left out, one that had to be filled in
  const settings = ['production', 'common'].map(name => readFileSync(`config/${name}.js`, 'utf8')).join('')
  replaceSettings(`${settings.replace('https://portal.qev.example/', portal.services.address)}
    var AGENT_SUPPORT_MAIL = 'help@agents.test'`)
})
afterAll(() => {
  site?.close()
  content?.close()
  rmSync(files, { recursive: true })
})

const settingsFile = join(files, 'VLCore/config/configurls.js')

/** By a file that seems old: browsers keep that for days without asking. */
function replaceSettings(text: string) {
  writeFileSync(settingsFile, text)
  utimesSync(settingsFile, 0, 0)
}

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
}

/** Says when a file was changed and nothing else, so that browsers decide for themselves how long to keep it. */
async function serve(folder: string): Promise<Server> {
  const server = createServer(({ url = '', headers }, response) => {
    const path = decodeURIComponent(new URL(url, 'http://site').pathname)
    const file = join(folder, path, path.endsWith('/') ? 'index.html' : '')
    const changed = statSync(file, { throwIfNoEntry: false })?.mtime.toUTCString()
    if (!changed) return response.writeHead(404).end()
    if (headers['if-modified-since'] === changed) return response.writeHead(304).end()
    response.writeHead(200, { 'Last-Modified': changed, 'Content-Type': types[extname(file)] ?? '' })
    response.end(readFileSync(file))
  })
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`
  return server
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
  await expect.poll(() => pictureFrom(page.locator('.feedlist img').first())).toBe(contentHost)
  await page.getByRole('tab', { name: 'Videos' }).click()
  const film = page.locator('video').first()
  await film.evaluate((video: HTMLVideoElement) => video.play())

  await goTo(page, 'Products')
  await page.getByText('Term Plans').click()
  await page.getByText('Tobrenn II (635)').click()
  await page.getByText('18 to 60 years').waitFor()
})

test('her phone app, made of the same files, shares a poster', async () => {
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
})

test('replaced settings count at the next load, and a slip in them is told', async () => {
  const settings = readFileSync(settingsFile, 'utf8')
  const page = await portal.visit({ address: `${address}Varnel/` })
  await page.getByRole('link', { name: 'help@agents.test' }).waitFor()
  const line = settings.split('\n').findIndex(text => text.includes('TrevinBFFService')) + 1
  const slips: [written: string, slip: string, said: string][] = [
    ['help@agents.test', 'support@agents.test', 'support@agents.test'],
    ["'TrevinBFFService'", "'TrevinBFFService", `configurls.js:${line}: Uncaught SyntaxError`],
    ['var sales_bff_context', 'var sales_context', 'configurls.js: sales_bff_context is not defined'],
    [portal.services.address, portal.services.address.slice(0, -1), 'configurls.js: SERVER_IP_ADDRESS must'],
    [portal.services.address, portal.services.address.slice(7), 'configurls.js: SERVER_IP_ADDRESS must'],
  ]
  for (const [written, slip, said] of slips) {
    replaceSettings(settings.replace(written, slip))
    await page.goto(`${address}Varnel/?new`)
    await page.getByText(said).waitFor()
  }
  replaceSettings(settings)
  await page.getByRole('button', { name: 'Reload' }).click()
  await page.getByRole('link', { name: 'help@agents.test' }).waitFor()
  portal.errors.length = 0
})

test('the build names what nobody has filled in', () => {
  expect(built.split(/\s+/)).toEqual(expect.arrayContaining(['SERVER_IP_ADDRESS', 'MAPS_KEY']))
})

test('the build has the notices of all libraries with it', () => {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
  const notices = readFileSync(join(files, 'Varnel/licences.md'), 'utf8')
  for (const name of Object.keys(dependencies))
    expect(notices).toMatch(new RegExp(`^## ${name} .*\\n+\\w`, 'm'))
})
