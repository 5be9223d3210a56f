/*
 * Opens, saves and shares documents on faked platforms: a browser on a desktop or phone, and the
 * phone app, which is told by its user agent and a `file:` location. What reaches the phone bridge
 * is collected in `asked`, and what reaches a browser window in `shown`. Nearly all tests also
 * look at what is left behind: a mask, an open window, a box or an address that holds memory.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { endSession } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import type { PhoneBridge } from '#platform/phone'
import { downloadVarnelFile, openDocument, pdfAddress } from './downloads'
import { shareDocument } from './share'

/**
 * The third has neither of the two phone names in it, and so stands for a phone of another kind.
 */
const agents = {
  iPhone: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Mobile/15E148',
  Android: 'Mozilla/5.0 (Linux; Android 13) Chrome/140 Mobile',
  other: 'Mozilla/5.0 (Mobile; KAIOS/2.5)',
  desktop: 'Mozilla/5.0 (X11; Linux x86_64) Chrome/140',
}
const report = 'https://services.example/report.pdf?Authorization=t'

let asked: unknown[]
const bridge: PhoneBridge = {
  browser: {
    open: (...call) => {
      asked.push(call)
      return { onLoad() {}, close() {} }
    },
  },
  share: async content => {
    asked.push(content)
    return { completed: true }
  },
}

/**
 * The spy changes only what the browser says of itself; the bridge is there in either case, so the
 * location makes the difference between app and browser.
 */
function runOn(agent: keyof typeof agents, app = false) {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agents[agent])
  if (app) vi.stubGlobal('location', new URL('file:///app/index.html'))
}

const isMasked = () => !!document.querySelector('.mask')

beforeEach(() => {
  asked = []
  window.phoneBridge = bridge
  // The name that signs the message of a shared report.
  kept.set('profileUserName', 'Asha Verma')
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  localStorage.clear()
})

test.each([
  ['iPhone', [[report, '_blank', 'location=no,EnableViewPortScale=yes']]],
  ['Android', [[report, '_system', 'location=yes']]],
  ['other', []],
] as const)('in the phone app a report opens as %s phones open files', (agent, expected) => {
  runOn(agent, true)
  // Not awaited: the bridge must have been called by the time this returns, and no mask may
  // remain.
  downloadVarnelFile(report, 'Portfolio')
  expect(asked).toEqual(expected)
  expect(isMasked()).toBe(false)
})

// Phone number and mail address each take a line of their own after the name. A record that is
// missing or can't be parsed leaves the name alone, and the share still takes place.
test.each([
  ['{"mobileNumber":9876543210,"emailId":"asha@qev.example"}', 'Asha Verma\n9876543210\nasha@qev.example'],
  [undefined, 'Asha Verma'],
  ['no record', 'Asha Verma'],
])('the phone app shares a report with the agent’s contact details %s', async (record, agent) => {
  runOn('other', true)
  if (record) kept.set('AgentDetails', record)
  // The last argument asks for the share sheet, which works on this phone although opening a file
  // does not.
  await downloadVarnelFile(report, 'Portfolio', true)
  const message = `Dear Customer, Please find Portfolio from QEV India, Thank you,\n${agent}`
  expect(asked).toEqual([{ subject: 'Portfolio', message, files: [report] }])
  expect(isMasked()).toBe(false)
})

const told = () => document.querySelector('.toast')?.textContent

// Closing the share sheet is the user's own choice, so it brings no message; a failure and a
// missing ability each bring one.
test.each<[string, PhoneBridge, string | undefined]>([
  ['fails', { share: () => Promise.reject(new Error('no application')) }, 'could not share'],
  ['the user closes', { share: async () => ({ completed: false }) }, undefined],
  ['the phone can’t offer', {}, 'not possible'],
])('a share that %s leaves the page usable', async (_, phone, text) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // A toast of the previous case would otherwise be taken for this one's.
  document.querySelector('.toast')?.remove()
  window.phoneBridge = phone
  await shareDocument(new AbortController(), { name: 'Portfolio', address: report })
  if (text) await vi.waitFor(() => expect(told()).toContain(text))
  else expect(told()).toBeUndefined()
  expect(isMasked()).toBe(false)
})

// One throws at once and the other gives a rejected promise: a handler for only one kind would
// miss the other. The cast is needed because `open` is typed to give a window.
test.each([
  [
    'breaks',
    () => {
      throw new Error('Broken')
    },
  ],
  ['refuses', () => Promise.reject(new Error('Refused')) as never],
])('whoever wants a report on a phone whose browser %s reads that it can’t be opened', async (_, open) => {
  runOn('Android', true)
  window.phoneBridge = { browser: { open } }
  downloadVarnelFile(report, 'Portfolio')
  await vi.waitFor(() => expect(box()).toContain('could not open this'))
})

test.each([
  ['after a while', () => vi.advanceTimersByTimeAsync(30_000)],
  ['with the application', async () => document.dispatchEvent(new Event('visibilitychange'))],
])('a share of which nothing is heard gives the page back %s', async (_, pass) => {
  vi.useFakeTimers()
  // This promise never settles, as when the phone reports nothing back. The mask must then go by
  // the clock, or when the visibility of the page changes.
  const opened = vi.fn(() => new Promise<undefined>(() => {}))
  window.phoneBridge = { share: opened }
  void shareDocument(new AbortController(), { name: 'Portfolio', address: report })
  await vi.advanceTimersByTimeAsync(100)
  expect([opened.mock.calls.length, isMasked()]).toEqual([1, true])
  await pass()
  // Lets the callbacks that follow the event run; no time passes.
  await vi.advanceTimersByTimeAsync(0)
  expect(isMasked()).toBe(false)
  vi.useRealTimers()
})

/** A window as a browser opens it for a tap. */
function newWindow() {
  // Collects the addresses that the window is sent to. Its document is a real one, so that the
  // waiting text can be written into it.
  const shown: string[] = []
  const opened = {
    document: document.implementation.createHTMLDocument(),
    closed: false,
    close() {
      opened.closed = true
    },
    location: { replace: (address: string) => shown.push(address) },
  }
  vi.spyOn(window, 'open').mockReturnValue(opened as unknown as Window)
  return { opened, shown }
}

const pdf = new Blob(['%PDF'], { type: 'application/pdf' })
/**
 * Runs of white space become one space, so that the expected texts don't depend on the markup of
 * the box.
 */
const box = () => document.querySelector('dialog')?.textContent?.replace(/\s+/g, ' ')
// A box left open would be read by the next test as its own.
afterEach(() => document.querySelector('dialog')?.remove())

// HTTP 200 is not enough: the file must have content and must not be JSON, which is how a service
// reports an error. In the failing cases the window that was opened in advance is closed again.
test.each([
  ['shows a report', { status: 200, text: '', file: pdf }, 1, false, undefined],
  ['says that there is none', { status: 404, text: '' }, 0, true, expect.stringContaining('Server error')],
  [
    'takes no error page for a report',
    { status: 200, text: '', file: new Blob(['{}'], { type: 'application/json' }) },
    0,
    true,
    expect.stringContaining('Server error'),
  ],
  [
    'takes an empty file for none',
    { status: 200, text: '', file: new Blob() },
    0,
    true,
    expect.stringContaining('Server error'),
  ],
])('a desktop %s', async (_, reply, documents, isClosed, said) => {
  runOn('desktop')
  const { opened, shown } = newWindow()
  vi.spyOn(http, 'send').mockResolvedValue(reply)
  await downloadVarnelFile(report, 'Portfolio')
  expect([shown.length, opened.closed, box()]).toEqual([documents, isClosed, said])
  expect(isMasked()).toBe(false)
})

/**
 * The screen can be passed in, so that two taps come from the same object. Without `base64Str`,
 * `documentOf` gives no address, which counts as a failure.
 */
const illustration = (signal: AbortSignal, screen = { signal }) =>
  openDocument<{ base64Str: string }>(screen, 'https://services.example/pdf', {
    name: 'Illustration',
    documentOf: ({ base64Str }) => base64Str && pdfAddress(base64Str),
  })

test('a file that no browser shows is saved under its name, and leaves no window', async () => {
  runOn('desktop')
  const { opened, shown } = newWindow()
  const file = new Blob(['rows'], { type: 'application/vnd.ms-excel' })
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: '', file })
  // Saving goes through a click on a link; the replacement counts it and starts no download.
  const clicked = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()
  await downloadVarnelFile(report, 'Portfolio')
  expect([clicked.mock.calls.length, shown.length, opened.closed]).toEqual([1, 0, true])
})

test.each([
  ['opens', { base64Str: btoa('%PDF') }, 1, undefined],
  ['is no Base64', { base64Str: '%' }, 0, expect.stringContaining('Server error')],
  ['is missing', {}, 0, expect.stringContaining('Server error')],
])('a document that a service sends %s', async (_, body, documents, said) => {
  runOn('desktop')
  const { opened, shown } = newWindow()
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: JSON.stringify(body) })
  // Not awaited yet: browsers block a window that is opened long after the tap, so it has to come
  // before the first wait.
  const done = illustration(new AbortController().signal)
  // The window is there before the service is asked, and says why.
  expect(opened.document.body.textContent).toBe('Loading the document…')
  await done
  expect([shown.length, opened.closed, box()]).toEqual([documents, !documents, said])
})

test('two quick taps open one document, which takes no memory once its window is closed', async () => {
  // Only these timers are faked. Promises run as usual, so the taps can be awaited while the clock
  // stands still.
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearInterval'] })
  runOn('desktop')
  const { opened, shown } = newWindow()
  const givenBack = vi.spyOn(URL, 'revokeObjectURL')
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: JSON.stringify({ base64Str: btoa('%PDF') }) })
  const { signal } = new AbortController()
  const screen = { signal }
  const tap = () => illustration(signal, screen)
  await tap()
  await tap()
  expect(shown).toHaveLength(1)
  vi.advanceTimersByTime(60_000)
  // The window may still be reading or reloading the document, so its address is kept for as long
  // as it is open.
  expect(givenBack).not.toHaveBeenCalled()
  opened.close()
  vi.advanceTimersByTime(60_000)
  // The one address shown is given back, and exactly once.
  expect(givenBack.mock.calls).toEqual([shown])

  // The faked `open` gives the same object each time, so it is marked as open again. By now the
  // tap is no longer a quick second one, and a new document is shown.
  opened.closed = false
  await tap()
  expect(shown).toHaveLength(2)
  vi.useRealTimers()
})

test('a window that waits closes with its screen', () => {
  runOn('desktop')
  const { opened } = newWindow()
  // The service never answers, so the call can't be awaited; only the end of the screen can close
  // the window.
  vi.spyOn(http, 'send').mockReturnValue(new Promise(() => {}))
  const screen = new AbortController()
  illustration(screen.signal)
  screen.abort()
  expect(opened.closed).toBe(true)
})

test('a document stays when the session expires, and goes when the agent signs out', async () => {
  runOn('desktop')
  vi.spyOn(http, 'send').mockResolvedValue({
    status: 200,
    text: JSON.stringify({ base64Str: btoa('%PDF-') }),
  })
  const { opened, shown } = newWindow()
  await illustration(new AbortController().signal)
  expect(shown).toHaveLength(1)
  // Two expiries in a row leave the window open, and the sign-out after them still finds and
  // closes it: an expiry must not make the document forgotten.
  for (const signedOut of [false, false, true]) {
    endSession({ signedOut })
    expect(opened.closed).toBe(signedOut)
  }
})

test('where the browser opens no window, the document can be downloaded', async () => {
  runOn('desktop')
  // Null is what a browser gives when it blocks a pop-up.
  vi.spyOn(window, 'open').mockReturnValue(null)
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: '', file: pdf })
  const clicked = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()
  downloadVarnelFile(report, 'Portfolio')
  await vi.waitFor(() => expect(box()).toContain('Pop-up Blocker is enabled!'))
  // The last button of the box starts the download, so the link is clicked after a new tap of the
  // user.
  document.querySelector<HTMLElement>('dialog button:last-child')?.click()
  await vi.waitFor(() => expect(clicked).toHaveBeenCalledOnce())
})

test('where the browser saves documents, no window waits for one', async () => {
  runOn('Android')
  window.phoneBridge = {}
  // The real property can't be assigned, so an object that inherits everything else from the
  // navigator overrides it.
  vi.stubGlobal('navigator', Object.create(navigator, { pdfViewerEnabled: { value: false } }))
  const open = vi.spyOn(window, 'open')
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: '', file: pdf })
  const saved: string[] = []
  // A plain function and no arrow, because `this` has to be the link that was clicked.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.download)
  })
  await downloadVarnelFile(report, 'Portfolio')
  // The name gets the ending that fits the type of the file, and no window was opened even for a
  // moment.
  expect([saved, open.mock.calls]).toEqual([['Portfolio.pdf'], []])
})

test('the phone app hands a document that has no address to the share sheet', async () => {
  runOn('Android', true)
  vi.spyOn(http, 'send').mockResolvedValue({ status: 200, text: '{"base64Str":"JVBERg=="}' })
  await illustration(new AbortController().signal)
  // The content itself travels in a `data:` address, since there is no address of a file that the
  // phone could fetch.
  expect(asked).toEqual([
    expect.objectContaining({ subject: 'Illustration', files: ['data:application/pdf;base64,JVBERg=='] }),
  ])
})
