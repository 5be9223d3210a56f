import { type ChildProcess, spawn } from 'node:child_process'
import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { afterAll, beforeAll, expect, vi, test as walk } from 'vitest'
import { built } from '../config/index'
import { hasWebKit } from '../scripts/browser.mjs'
import { endpoints, type Services, startServices } from '../services/server'

const iPhone =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.5 Mobile/15E148 Safari/604.1'

/** As long as a step may take on a busy machine. A test of several screens may take a few of them. */
const patience = 20_000
vi.setConfig({ testTimeout: 9 * patience, hookTimeout: 3 * patience })

/** A walk in WebKit. Where that isn't installed, it is left out. */
export const test = walk.skipIf(!hasWebKit())

/**
 * The portal in WebKit, the engine of every browser on an iPhone. A walk is a row of steps in the words of who uses it:
 * `tap('Next')`, `type('First Name', 'Meena')`, `see('Basic Details')`. Each one waits until it can be done.
 */
export interface WebKit {
  services: Services
  /** What the page wrote to its console as an error. */
  errors: string[]
  open(address: string): Promise<void>
  reload(): Promise<void>
  back(): Promise<void>
  /** Taps what has this name or shows this text, such as a button, a link or a choice. */
  tap(name: string): Promise<void>
  /** Types into the field of this label, in place of what stands there. */
  type(label: string, text: string): Promise<void>
  /** Takes the first choice that a field of this label offers. */
  choose(label: string): Promise<void>
  /** Taps the calendar in the field of this label. */
  openCalendar(label: string): Promise<void>
  /** Waits for a text that can be seen. */
  see(text: string): Promise<void>
  /** Taps what opens a window of its own, waits until all is there, and closes it. Gives its address. */
  windowBehind(name: string, isThere?: () => boolean): Promise<string>
  /** Runs a function in the page, which knows only its arguments. */
  run<Result, Values extends unknown[]>(
    action: (...values: Values) => Result,
    ...values: Values
  ): Promise<Result>
  /** Writes a picture of the page, for whoever looks into a fault. */
  picture(file: string): Promise<void>
}

/** Starts the portal and a browser for the tests of one file. */
export function startWebKit(): WebKit {
  const webkit = { errors: [] as string[] } as WebKit
  let files = ''
  const processes: ChildProcess[] = []
  let session = ''

  beforeAll(async () => {
    files = mkdtempSync(join(tmpdir(), 'varnel-webkit-'))
    cpSync(built, files, { recursive: true })
    reportErrors(files, webkit.errors)
    webkit.services = await startServices(0, files)
    const display = await startDisplay(processes)
    const port = await freePort()
    processes.push(start('WebKitWebDriver', [`--port=${port}`], { DISPLAY: display }))
    const driver = `http://127.0.0.1:${port}`
    await until(async () => (await fetch(`${driver}/status`)).ok)
    const options = { args: ['--automation', `--user-agent=${iPhone}`] }
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } }
    const { sessionId } = (await ask(`${driver}/session`, { capabilities })) as { sessionId: string }
    session = `${driver}/session/${sessionId}`
    // The browser's own buttons need a little more room than a phone has.
    await ask(`${session}/window/rect`, { width: 390, height: 844 })
  })

  afterAll(async () => {
    if (session) await ask(session, undefined, 'DELETE').catch(() => {})
    for (const process of processes.reverse()) process.kill()
    webkit.services?.close()
    rmSync(files, { recursive: true })
    expect(webkit.errors).toEqual([])
    // What the stand-in refused, the real services would refuse too.
    expect(webkit.services?.misfits).toEqual([])
  })

  /** Tries something until it can be done. If it never can, the error says what the page showed instead. */
  const step = (aim: string, action: () => Promise<boolean>) =>
    until(action).catch(async ({ cause }) => {
      // biome-ignore lint/performance/useDomNodeTextContent: as it stands on the screen, line by line
      const shown = await run(() => `${location.hash}\n${document.body.innerText.replace(/\s*\n\s*/g, '\n')}`)
      throw new Error(`Couldn't ${aim}. The page showed ${shown}`, { cause })
    })

  const { run, tap } = Object.assign(webkit, {
    open: address => ask(`${session}/url`, { url: address }),
    reload: () => ask(`${session}/refresh`, {}),
    back: () => ask(`${session}/back`, {}),
    run: (action, ...args) =>
      ask(`${session}/execute/sync`, { script: `return (${action})(...arguments)`, args }),
    see: text => step(`see "${text}"`, async () => !!(await run(find, text, 'text'))),
    tap: name =>
      step(`tap "${name}"`, async () => {
        await ask(`${session}/element/${idOf(await run(find, name, 'control'))}/click`, {})
        return true
      }),
    type: (label, text) =>
      step(`type into "${label}"`, async () => {
        const field = `${session}/element/${idOf(await run(find, label, 'field'))}`
        await ask(`${field}/clear`, {})
        await ask(`${field}/value`, { text })
        return true
      }),
    choose: label =>
      step(`choose a "${label}"`, async () => {
        const field = `${session}/element/${idOf(await run(find, label, 'field'))}`
        const option = await ask(`${field}/element`, {
          using: 'css selector',
          value: 'option:not([value=""])',
        })
        await ask(`${session}/element/${idOf(option)}/click`, {})
        return true
      }),
    openCalendar: label =>
      step(`open the calendar of "${label}"`, async () => {
        const field = `${session}/element/${idOf(await run(find, label, 'field'))}`
        const calendar = await ask(`${field}/element`, { using: 'xpath', value: '..//input[@type="date"]' })
        await ask(`${session}/element/${idOf(calendar)}/click`, {})
        return true
      }),
    windowBehind: async (name, isThere = () => true) => {
      const windows = () => ask<string[]>(`${session}/window/handles`)
      const [page] = await windows()
      await tap(name)
      let address = ''
      await step(`see a window behind "${name}"`, async () => {
        const handle = (await windows()).find(other => other !== page)
        await ask(`${session}/window`, { handle })
        address = await ask(`${session}/url`)
        return !/^(about:|$)/.test(address) && isThere()
      })
      await ask(`${session}/window`, undefined, 'DELETE')
      await ask(`${session}/window`, { handle: page })
      return address
    },
    picture: async file =>
      writeFileSync(file, Buffer.from((await ask(`${session}/screenshot`)) as string, 'base64')),
  } as Pick<
    WebKit,
    | 'open'
    | 'reload'
    | 'back'
    | 'run'
    | 'see'
    | 'tap'
    | 'type'
    | 'choose'
    | 'openCalendar'
    | 'windowBehind'
    | 'picture'
  >)

  return webkit
}

/** Runs in the page: finds what a person would, in the uppermost box if one is open. */
function find(name: string, kind: 'text' | 'control' | 'field'): Element | undefined {
  const boxes = [...document.querySelectorAll('dialog')].filter(box => box.matches(':modal'))
  const place = kind === 'text' ? document.body : (boxes.at(-1) ?? document.body)
  const kinds = {
    text: '*',
    control: 'a, button:enabled, label, summary',
    field: 'label, [aria-label]',
  }
  // biome-ignore lint/performance/useDomNodeTextContent: what is hidden doesn't count
  const textOf = (element: HTMLElement) => (element.ariaLabel || element.innerText || '').trim()
  const all = [...place.querySelectorAll<HTMLElement>(kinds[kind])].filter(
    element => element.checkVisibility({ checkVisibilityCSS: true }) && textOf(element).includes(name),
  )
  // The whole text counts before a part of it, and the innermost element before those around it.
  const match = all.findLast(element => textOf(element) === name) ?? all.at(-1)
  return kind === 'field' && match instanceof HTMLLabelElement ? (match.control ?? undefined) : match
}

/** How the protocol names an element that a script has found. */
function idOf(element: unknown): string {
  if (!element) throw new Error('There is none')
  return Object.values(element)[0]
}

/** Asks the browser's driver, in the W3C's WebDriver protocol. */
async function ask<Value>(address: string, body?: object, method = body ? 'POST' : 'GET'): Promise<Value> {
  const reply = await fetch(address, { method, body: body && JSON.stringify(body) })
  const { value } = (await reply.json()) as { value: Value & { message?: string } }
  if (!reply.ok) throw new Error(value.message)
  return value
}

async function until(action: () => Promise<boolean>): Promise<void> {
  const end = Date.now() + patience
  let reason: unknown
  while (Date.now() < end) {
    try {
      if (await action()) return
    } catch (error) {
      reason = error
    }
    await pause(50)
  }
  throw new Error('Waited in vain', { cause: reason })
}

/** Starts a program that ends with this one, whatever becomes of it. */
const start = (name: string, args: string[], env = {}) =>
  spawn('setpriv', ['--pdeathsig', 'KILL', name, ...args], {
    env: { ...process.env, ...env },
    stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
  })

/** A screen that nobody sees. It chooses a free number by itself. */
async function startDisplay(processes: ChildProcess[]): Promise<string> {
  const screen = start('Xvfb', ['-displayfd', '3', '-screen', '0', '1280x1000x24', '-nolisten', 'tcp'])
  processes.push(screen)
  const number = await new Promise(done => screen.stdio[3]?.once('data', done))
  return `:${String(number).trim()}`
}

const freePort = () =>
  new Promise<number>(done => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as { port: number }
      server.close(() => done(port))
    })
  })

/** The browser's driver doesn't tell what the page writes to the console. So the page tells it, before its own scripts. */
function reportErrors(files: string, errors: string[]) {
  const service = 'ConsoleErrors'
  endpoints[service] = ({ query }) => {
    errors.push(query.get('text') ?? '')
    return ''
  }
  const report = (address: string) => {
    let isLeft = false
    // What is still on its way then breaks off, and says so. An iPhone doesn't tell the page that it is about to go.
    addEventListener('beforeunload', event => {
      isLeft = true
      event.stopImmediatePropagation()
    })
    const send = (text: unknown) =>
      isLeft || navigator.sendBeacon(`${address}?text=${encodeURIComponent(String(text))}`)
    const { error } = console
    console.error = (...texts) => {
      error(...texts)
      send(texts.join(' '))
    }
    addEventListener('error', ({ message }) => message && send(message))
    addEventListener('unhandledrejection', ({ reason }) => send(reason))
  }
  const settings = join(files, 'VLCore/config/configurls.js')
  writeFileSync(settings, `(${report})('/${service}');\n${readFileSync(settings, 'utf8')}`)
}
