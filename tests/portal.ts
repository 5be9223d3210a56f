import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Browser, type BrowserContext, chromium, type Locator, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest'
import { built } from '../config/index'
import { findBrowser } from '../scripts/browser.mjs'
import { type Services, startServices } from '../services/server'
import type { Account } from '../services/state'
import { keptNames } from '../src/core/session/keptRecords'

const phoneBrowser = 'Mozilla/5.0 (Linux; Android 13) AppleWebKit/537.36 Chrome/140 Mobile Safari/537.36'

/** The built portal on services of its own, for walks in a browser. */
export interface Portal {
  services: Services
  /** A new visitor. What the page writes to the console as an error is kept in `errors`. */
  visit(options?: {
    phone?: boolean
    before?: (context: BrowserContext) => Promise<unknown>
    /** As a rule the portal that the services have with them. */
    address?: string
  }): Promise<Page>
  /**
   * Opens the portal from the phone app's own files, with a bridge that keeps records and notes what it is asked. As a
   * rule they are those of the usual build.
   */
  openApp(
    records?: Record<string, unknown>,
    before?: (context: BrowserContext) => Promise<unknown>,
    files?: string,
  ): Promise<Page>
  errors: string[]
}

/** Starts a portal for the tests of one file. It serves what was built, or another folder. */
export function startPortal(folder?: string): Portal {
  const portal = { errors: [] as string[] } as Portal
  let browser: Browser
  let appFiles = ''

  beforeAll(async () => {
    portal.services = await startServices(0, folder)
    browser = await chromium.launch({
      executablePath: findBrowser(),
      args: [
        '--allow-file-access-from-files',
        // Pages of others are never there, and are known not to be at once: a window that waits for one is no window yet.
        '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1',
        // The list below the address bar, which nobody sees here, costs each visitor more than the portal does.
        '--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup',
      ],
    })
  })

  afterAll(async () => {
    await browser?.close()
    portal.services?.close()
    if (appFiles) rmSync(appFiles, { recursive: true })
    expect(portal.errors).toEqual([])
    // What the stand-in refused, the real services would refuse too.
    expect(portal.services?.misfits).toEqual([])
  })

  // Who came in a test leaves with it: pages that nobody looks at slow down those after them.
  let visitors: BrowserContext[] = []
  beforeEach(() => {
    visitors = []
  })
  afterEach(async () => {
    await Promise.all(visitors.map(context => context.close()))
  })

  const newPage = async (context: BrowserContext) => {
    visitors.push(context)
    await context.addInitScript(reportUnknownRecords, keptNames)
    const page = await context.newPage()
    page.setDefaultTimeout(8000)
    page.on('pageerror', error => portal.errors.push(error.message))
    // The browser itself notes failed requests, which some walks provoke.
    page.on('console', message => {
      if (message.type() === 'error' && !message.text().startsWith('Failed to load resource'))
        portal.errors.push(message.text())
    })
    return page
  }

  portal.visit = async ({ phone, before, address = `${portal.services.address}Varnel/` } = {}) => {
    const context = await browser.newContext(
      phone
        ? { userAgent: phoneBrowser, viewport: { width: 390, height: 844 }, hasTouch: true }
        : { viewport: { width: 1280, height: 800 } },
    )
    await before?.(context)
    const page = await newPage(context)
    await page.goto(address)
    return page
  }

  portal.openApp = async (records = {}, before, files) => {
    if (!files && !appFiles) {
      appFiles = mkdtempSync(join(tmpdir(), 'varnel-'))
      cpSync(built, appFiles, { recursive: true })
      for (const name of ['VLCore/config/configurls.js', 'Varnel/index.html']) {
        const file = join(appFiles, name)
        const text = readFileSync(file, 'utf8')
        writeFileSync(file, text.replaceAll('http://127.0.0.1:8080', new URL(portal.services.address).origin))
      }
    }
    const context = await browser.newContext({
      userAgent: phoneBrowser,
      viewport: { width: 390, height: 844 },
    })
    await context.addInitScript(phoneBridge, records)
    await before?.(context)
    const page = await newPage(context)
    await page.goto(`file://${files ?? appFiles}/Varnel/index.html`)
    return page
  }

  return portal
}

declare global {
  interface Window {
    /** What the page asked of the phone, for tests. */
    asked: string[]
    /** The records that the phone keeps, for tests. */
    records: Record<string, string>
  }
}

/** Whatever the page stores has a row in the table of what is kept. Runs in the page, before its own scripts. */
function reportUnknownRecords(names: string[]) {
  const { setItem } = Storage.prototype
  Storage.prototype.setItem = function (name, value) {
    if (!names.includes(name.replace(/\/.*/, ''))) console.error(`The record ${name} has no row`)
    setItem.call(this, name, value)
  }
}

/** Runs in the page, before its own scripts. */
function phoneBridge(records: Record<string, unknown>) {
  window.asked = []
  window.records = Object.fromEntries(
    Object.entries(records).map(([key, value]) => [key, JSON.stringify(value)]),
  )
  const store = {
    get: async (key: string) => {
      if (!(key in window.records)) throw new Error(`No record ${key}`)
      return window.records[key]
    },
    set: async (key: string, value: string) => {
      window.records[key] = value
    },
  }
  window.phoneBridge = {
    device: { uuid: 'device-1', platform: 'Android' },
    network: { type: 'wifi' },
    dialogs: {
      confirm: async (message, title) => {
        window.asked.push(`${title}: ${message}`)
        return 2
      },
    },
    app: {
      version: async () => '6.6.0.0.0',
      packageName: async () => 'com.qev.agents',
      exit: () => window.asked.push('exit'),
    },
    store,
    secureStore: store,
    share: async content => {
      window.asked.push(JSON.stringify(content))
      return { completed: true }
    },
    browser: {
      open: address => {
        window.asked.push(`open ${address}`)
        return { onLoad: () => {}, close: () => {} }
      },
    },
  }
}

/** Keeps from the page whatever it asks for at these addresses from now on. Gives what lets it come. */
export async function delay(page: Page, ...addresses: string[]): Promise<() => void> {
  let letCome = () => {}
  const comes = new Promise<void>(done => {
    letCome = done
  })
  for (const address of addresses) await page.route(address, route => comes.then(() => route.continue()))
  return letCome
}

/** Opens a route, as a link would. */
export const goTo = (page: Page, route: string): Promise<void> =>
  page.evaluate(hash => {
    location.hash = hash
  }, route)

/** Taps what opens a window of its own, and gives that. */
export async function windowBehind(control: Locator): Promise<Page> {
  const [opened] = await Promise.all([control.page().waitForEvent('popup'), control.click()])
  return opened
}

/** Signs an agent in, up to the one-time password. */
export async function enterCredentials(page: Page, password = 'Agent@123'): Promise<void> {
  await page.getByLabel('User Code').fill('AG1001')
  await page.getByLabel('Password').fill(password)
  await page.keyboard.press('Enter')
}

/** Signs an agent in, up to the first page. */
export async function signIn({ services }: Portal, page: Page, password?: string): Promise<void> {
  await enterCredentials(page, password)
  await enterOtp({ services }, page)
  await page.getByText('Welcome, ').waitFor()
}

/** Lets somebody in who has no form to sign in with there. */
export async function letIn(
  { services }: Portal,
  page: Page,
  userId: string,
  application = 'Varnel',
): Promise<void> {
  await page.goto(`${services.address}${application}/`)
  const account = services.state.find(userId) as Account
  const { role: userRole = 'Agent', name: profileUserName } = account
  const token = services.state.signIn(account)
  const record = { securityInfo: token, accessToken: token, userId, userRole, profileUserName }
  await page.evaluate(session => void Object.assign(sessionStorage, session), record)
}

/**
 * Whoever is signed in arrives at one page from wherever there is nothing to see: the way back, the plain address,
 * addresses that lead nowhere or belong to others. Nothing of that stays in the history.
 */
export async function expectStart(page: Page, title: string): Promise<void> {
  const { pathname, hash } = new URL(page.url())
  const isThere = async () => {
    await page.waitForURL(`**${pathname}${hash}`)
    await page.getByRole('heading', { name: title, exact: true }).waitFor()
  }
  const starts = ['AgentWidgets', 'CreateAgent', 'widgets', 'HestmereLanding', 'Landing']
  const signIns = ['Login', 'MLogin', 'EMPLogin', 'Otp']
  const agents = hash === '#AgentWidgets' ? [] : ['AgentDashboard', 'agent/dashboard', 'PerformanceSummary']
  for (const address of ['EAPP', 'nowhere', 'RegisterVerification', ...signIns, ...starts, ...agents]) {
    await goTo(page, address)
    await isThere()
  }
  await page.goBack()
  await isThere()
  for (const application of [pathname, '/Varnel/', '/Admin/']) {
    await page.goto(new URL(application, page.url()).href)
    await isThere()
  }
}

/** Types the one-time password that the services sent last. */
export async function enterOtp(
  { services }: Pick<Portal, 'services'>,
  page: Page,
  label = 'Enter OTP',
): Promise<void> {
  await page.locator('.otp').waitFor()
  const [last] = [...services.state.otps.values()].slice(-1)
  await page.getByLabel(label).fill(last.otp)
  await page.keyboard.press('Enter')
}
