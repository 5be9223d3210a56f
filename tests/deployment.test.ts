/*
 * Plays deployments against a copy of the built portal in a temporary folder, served by a plain
 * server, while the services of the shared portal answer its requests. Each call of deploy gives
 * the files new names and rewrites what refers to them, so that a page loaded earlier asks for
 * files that are gone. The tests then check that the user gets on with the new version, and that a
 * missing file can be asked for again without endless reloading. Versions add up in the one
 * folder, so later tests run on what earlier ones deployed.
 */
import {
  cpSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  utimesSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { built } from '../config/index'
import { servePlainly } from './plainServer'
import { enterOtp, goTo, startPortal } from './portal'

const folder = mkdtempSync(join(tmpdir(), 'varnel-deployed-'))
cpSync(built, folder, { recursive: true })
const pageFile = join(folder, 'Varnel/index.html')

const portal = startPortal()
let site: Awaited<ReturnType<typeof servePlainly>>

beforeAll(async () => {
  site = await servePlainly(folder, { 'Cache-Control': 'no-cache' })
  portal.services.portals.push(new URL(site.address).origin)
  const settings = join(folder, 'VLCore/config/configurls.js')
  const text = readFileSync(settings, 'utf8')
  // The copy is served from another address than the services. The line that derives their address
  // from the page's own origin is therefore replaced by the real one.
  writeFileSync(settings, text.replace(/`.*location.origin.*`/, `'${portal.services.address}'`))
  utimesSync(pageFile, 0, 0)
})
afterAll(() => {
  // If the server never started, there is nothing to close, but the folder must still go.
  site?.close()
  rmSync(folder, { recursive: true })
})

let versions = 0

/** Replaces the portal by a version of other code, which has other files: their names tell of their content. */
function deploy() {
  const version = ++versions
  const names = ['IN_En', 'IN_Hi'].flatMap(language =>
    readdirSync(join(folder, 'Varnel', language)).map(name => ({ language, name })),
  )
  // An earlier version's mark is replaced, not added to: main.js becomes main-v1.js, and at the
  // next deployment main-v2.js.
  const renamed = (name: string) => name.replace(/(-v\d+)?(\.\w+)$/, `-v${version}$2`)
  // Built from the names before any file is renamed. The dots are escaped, as they would otherwise
  // match any character.
  const known = new RegExp(names.map(({ name }) => name.replaceAll('.', '\\.')).join('|'), 'g')
  const rewrite = (file: string) => writeFileSync(file, readFileSync(file, 'utf8').replace(known, renamed))
  // Scripts and styles are rewritten under their old names and then renamed. Other files are
  // renamed only: read as text and written back, an image would be spoilt.
  for (const { language, name } of names) {
    const file = join(folder, 'Varnel', language, name)
    if (/\.(js|css)$/.test(name)) rewrite(file)
    renameSync(file, join(folder, 'Varnel', language, renamed(name)))
  }
  rewrite(pageFile)
  // It allows the scripts of the page as they were.
  writeFileSync(
    pageFile,
    readFileSync(pageFile, 'utf8').replace(/<meta http-equiv="Content-Security-Policy".*/, ''),
  )
  // Images that can be reproduced give all files one time: a server takes the new page for the old one.
  utimesSync(pageFile, 0, 0)
}

test('who has the portal open when a new version is deployed goes on with that', async () => {
  const page = await portal.visit({ phone: true, address: `${site.address}Varnel/` })
  await page.getByLabel('Password').waitFor()
  // A mark on the window lasts as long as the document does. Its absence later proves that the
  // page was loaded anew.
  await page.evaluate(() => Object.assign(window, { isOld: true }))
  deploy()
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill('Agent@123')
  await page.keyboard.press('Enter')
  await enterOtp(portal, page)
  await page.getByText('Welcome, ').waitFor()
  expect(await page.evaluate(() => 'isOld' in window)).toBe(false)

  await page.getByRole('link', { name: 'New Quote' }).click()
  await page.getByLabel('First Name').fill('Meena')
  await page.getByLabel('Last Name').fill('Rao')
  await page.getByLabel('Date of Birth').fill('14/08/1990')
  await page.getByText('Female', { exact: true }).click()
  // Deployed once more with the form filled in. That the next steps go through shows that the
  // customer's details outlast the change.
  deploy()
  await page.getByRole('button', { name: 'Next' }).click()
  await page.getByRole('button', { name: 'Quick Quote' }).click()
  await page.getByText('(Plan-548)').waitFor()

  // Whoever comes back later has the old page still, as the server says that it is the latest.
  await page.goto('about:blank')
  deploy()
  await page.goto(`${site.address}Varnel/`)
  await page.getByText('Welcome, ').waitFor()
  portal.errors.length = 0
})

test('a file that the server lacks for a while can be asked for again, and the page is not loaded for ever', async () => {
  const page = await portal.visit({ address: `${site.address}Varnel/` })
  await page.getByLabel('Password').waitFor()
  let loads = 0
  page.on('load', () => loads++)
  const files = '**/AgentLocator*'
  await page.route(files, route => route.abort())
  await goTo(page, 'LoginAgentLocator/Login')
  const again = page.getByRole('button', { name: 'Try Again' })
  // The wait starts before the click, as the load could otherwise be over before anyone listens.
  await Promise.all([page.waitForEvent('load'), again.click()])
  await again.waitFor()
  // One reload for one click: when the file is still missing afterwards, the page offers the
  // button again instead of reloading by itself.
  expect(loads).toBe(1)
  await page.unroute(files)
  await again.click()
  await page.getByRole('heading', { name: 'Agent Locator' }).waitFor()
  portal.errors.length = 0
})
