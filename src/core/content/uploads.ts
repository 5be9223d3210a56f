import { addressIn, fill, offerAgain, openLoading } from '#core/pages/loadingWindow'
import { isPdf, openOnPhone, showFile, tellBlocked, typed } from '#core/services/downloads'
import { openExternal } from '#core/services/openExternal'
import { applicationAt, neighbour } from '#core/session/currentApp'
import { session } from '#core/session/endSession'
import { answerFor } from '#framework/asker'
import { isPhoneApp, phone } from '#platform/phone'
import { safeAddress } from '#platform/safeAddress'

/**
 * What others have uploaded: the content service's files and pages, and whatever texts of theirs lead to. Where it lies
 * on the portal's own host, a script in it could act as the portal. So it is shown without the portal's rights there.
 */

/** Opens a file or page that the content service names: in the phone app as phones do, else in a new window. */
export function openContent(address: unknown): void {
  if (isPhoneApp()) openOnPhone(address)
  else openUpload(address)
}

/**
 * Opens an address in the window that waits for it, or in a new one: then call this in the tap itself, as `openLoading`
 * wants it. Says whether the address was acceptable.
 */
export function openUpload(address: unknown, opened?: Window): boolean {
  const safe = safeAddress(address)
  if (!safe) return false
  if (isUpload(safe) && !phone().browser) void showUpload(safe, opened ?? openLoading())
  else if (opened) fill(opened, safe)
  else openExternal(safe)
  return true
}

/** A frame for what is there to be read or watched: no script in it runs, and nothing in it reaches the portal. */
export function frameOf(address: string, title: string, allowed = ''): HTMLIFrameElement {
  const frame = document.createElement('iframe')
  frame.setAttribute('sandbox', allowed)
  frame.allowFullscreen = true
  frame.title = title
  frame.src = address
  return frame
}

/** Whether an address leads to the portal's own host, and not to the first page of an application beside it. */
export function isUpload(address: string): boolean {
  const safe = safeAddress(address)
  if (!safe) return false
  const { host, pathname } = new URL(safe)
  const application = applicationAt(pathname)
  const page = application && new URL(neighbour(application, '')).pathname
  return host === location.host && pathname.replace(/index\.html$/, '') !== page
}

async function showUpload(named: string, opened: Window | undefined): Promise<void> {
  // Browsers let no page that came by HTTPS ask for it by HTTP.
  const address = named.replace(/^http:/, location.protocol)
  const found = await answerFor(session(), whatLiesAt(address))
  if (found instanceof File) return showFile(found, found.name, opened)
  if (!opened) return tellBlocked()
  if (!found) return offerAgain(opened, () => void showUpload(named, opened))
  const isFilm = /^(video|audio)\//i.test(found.headers.get('Content-Type') ?? '')
  fill(opened, isLocked(found) && !isFilm ? address : addressIn(opened, pageWith(address, isFilm)))
}

/**
 * Whether the web server takes a page's rights itself, in the very words that the README asks for. They let its links
 * lead anywhere, so they also say that the server does the same with whatever else is uploaded.
 */
const isLocked = ({ headers }: Response) =>
  (headers.get('Content-Security-Policy') ?? '').split(/[;,]/).some(rule => rule.trim() === lock)

const lock = 'sandbox allow-popups allow-popups-to-escape-sandbox allow-downloads'

/**
 * A page of the portal's own in which an upload has no rights: a page stands in a frame, a film in a player. Opened by
 * itself without rights, a film plays in no newer Chrome.
 */
function pageWith(address: string, isFilm: boolean): Blob {
  const name = nameOf(address)
  const page = document.implementation.createHTMLDocument(name)
  page.head.insertAdjacentHTML(
    'beforeend',
    `<meta name="viewport" content="width=device-width">
<style>body { margin: 0 } video { background: #000 }
body > * { display: block; width: 100%; height: 100vh; height: 100dvh; border: 0 }</style>`,
  )
  const film = Object.assign(page.createElement('video'), { src: address, controls: true, autoplay: true })
  // A window that a link opens has no more rights than this one.
  page.body.append(isFilm ? film : frameOf(address, name, 'allow-popups allow-downloads'))
  return new Blob([`<!doctype html>${page.documentElement.outerHTML}`], { type: 'text/html; charset=utf-8' })
}

/** The types that browsers show as pages: texts, drawings, films. */
const isPage = /^(text\/(html|plain)|video|audio)\b|[/+](xml|json)\b/i

/**
 * A document or picture, which holds no script, or a file that browsers only save: in a frame without rights, Chromium
 * refuses to show a PDF. For anything else there is the web server's reply, and nothing where it didn't come.
 */
async function whatLiesAt(address: string): Promise<File | Response | undefined> {
  const reading = new AbortController()
  const ask = (redirect: RequestRedirect) => fetch(address, { redirect, signal: reading.signal })
  try {
    // Another host may keep what it has from this page, though not from a frame. Then there is just the way to it.
    const reply = await ask('follow').catch(() => ask('manual'))
    if (reply.type === 'opaqueredirect') return reply
    if (!reply.ok) return undefined
    const type = reply.headers.get('Content-Type') ?? ''
    const disposition = reply.headers.get('Content-Disposition') ?? ''
    if (isPage.test(type) && !/^attachment/i.test(disposition)) return reply
    const file = await typed(await reply.blob())
    if (!file.size) return undefined
    if (!type && !isPdf(file)) return reply
    return new File([file], nameOf(reply.url, disposition), { type: file.type })
  } catch {
    return undefined
  } finally {
    reading.abort()
  }
}

/** What a file is called: as the web server says, or where it lies. */
function nameOf(address: string, disposition = ''): string {
  const [, name] =
    /filename\*=UTF-8''([^;]+)/i.exec(disposition) ??
    /filename="?([^";]+)/i.exec(disposition) ??
    /([^/]*)$/.exec(new URL(address).pathname) ??
    []
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}
