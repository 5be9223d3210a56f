import { addressIn, fill, openLoading } from '#core/pages/loadingWindow'
import { session } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { type Asker, answerFor } from '#framework/asker'
import { http } from '#framework/http'
import { alert, ask } from '#framework/MessageBox'
import { osName } from '#platform/device'
import { isPhoneApp } from '#platform/phone'
import { type Call, request } from './call'
import { serverError } from './offLineAccess'
import { openExternal } from './openExternal'
import { shareDocument } from './share'

const text = locale.getConfigs({
  IN_En: {
    blocked: 'Pop-up Blocker is enabled! Please add this site to your exception list.',
    download: 'Download',
  },
  IN_Hi: {
    blocked: 'पॉप-अप ब्लॉकर चालू है! कृपया इस साइट को अपवाद सूची में जोड़ें।',
    download: 'डाउनलोड करें',
  },
})

/** Where a document is that came as Base64. */
export const pdfAddress = (base64: string): string => `data:application/pdf;base64,${base64}`

interface DocumentCall<Body> extends Call {
  /** Reads from the reply where the document is. */
  documentOf: (body: Partial<Body>) => string | undefined
  /** What it is called when it is saved, or sent to somebody. */
  name: string
  /** Lets the agent send it instead, where the phone app can. */
  share?: boolean
}

/** The screens that have asked for a document a moment ago. */
const justAsked = new WeakSet<object>()

/**
 * Asks a service for a document, and shows it in a window of its own. Call this in the tap itself, before anything is
 * awaited: only then does a browser let the page open a window, which says that the document is on its way.
 */
export async function openDocument<Body extends object>(
  screen: Asker,
  address: string,
  { documentOf, name, share, ...call }: DocumentCall<Body>,
): Promise<void> {
  // Two quick taps mean one document, also where it is there before the second.
  if (justAsked.has(screen)) return
  justAsked.add(screen)
  const opened = openForDocument(screen.signal)
  // Only now: a slow phone takes its time to open a window, and the second tap waits for that.
  setTimeout(() => justAsked.delete(screen), 1000)
  // Each document has a window of its own that waits for it: a second one isn't asked in place of the first.
  const reply = await request<Body>({ signal: screen.signal }, address, call)
  const found = reply.ok ? documentOf(reply.body) : undefined
  if (found) return show(found, name, opened, share, screen)
  justAsked.delete(screen)
  opened?.close()
  ;(call.onFailure ?? serverError)(reply)
}

/** Opens a report that the services have made, or lets the agent send it from the phone app. */
export const downloadVarnelFile = (address: string, name: string, share = false): Promise<void> =>
  show(address, name, openForDocument(), share)

/** Some browsers, as on most Android phones, show no documents but save them. */
const hasViewer = () => navigator.pdfViewerEnabled !== false

/** Where documents are saved, a window for one would stay behind empty. */
const openForDocument = (screen?: AbortSignal) => (hasViewer() ? openLoading(screen) : undefined)

async function show(
  address: string,
  name: string,
  opened: Window | undefined,
  share = false,
  asker: Asker = session(),
): Promise<void> {
  const isHere = address.startsWith('data:')
  if (isPhoneApp() && (share || isHere)) return shareDocument(asker, { name, address })
  if (isPhoneApp()) return openOnPhone(address)
  const file = isHere ? decoded(address) : await answerFor(session(), fetched(address))
  if (!file) {
    opened?.close()
    return serverError()
  }
  showFile(file, name, opened)
}

/** Shows a document or a picture in its window, and saves any other file: a page would have the portal's rights there. */
export function showFile(file: Blob, name: string, opened: Window | undefined): void {
  // Whoever has closed the window doesn't want the document any more.
  if (opened?.closed) return
  if (isPdf(file) ? !hasViewer() : !isPicture(file)) {
    opened?.close()
    save(file, name)
  } else if (opened) fill(opened, addressIn(opened, file))
  else offer(file, name)
}

export const isPdf = ({ type }: Blob): boolean => type === 'application/pdf'

/** Those that every browser shows. A drawing, which is XML, can hold a script. */
const isPicture = ({ type }: Blob) => /^image\/(png|jpe?g|gif|webp|avif|bmp)$/.test(type)

/**
 * A PDF is one by its first bytes, whatever the web server calls it. What stands behind any other type goes: a browser
 * takes "image/png;,text/html" for a page.
 */
export async function typed(file: Blob): Promise<Blob> {
  const start = await file.slice(0, 1024).text()
  const type = start.includes('%PDF-') ? 'application/pdf' : file.type.replace(/[;,\s].*/, '')
  return new Blob([file], { type })
}

/** An iPhone shows files by itself; Android leaves them to the application that the user has for them. */
export function openOnPhone(address: unknown): void {
  if (osName() === 'iOS') openExternal(address, '_blank', 'location=no,EnableViewPortScale=yes')
  if (osName() === 'Android') openExternal(address, '_system', 'location=yes')
}

async function fetched(address: string): Promise<Blob | undefined> {
  const { status, file } = await http.send({ method: 'GET', address, binary: true })
  // A service that fails may answer with nothing, or with a page or a record that says so.
  return status === 200 && file?.size && !/html|json/.test(file.type) ? typed(file) : undefined
}

function decoded(address: string): Blob | undefined {
  try {
    const bytes = atob(address.slice(address.indexOf(',') + 1))
    return new Blob([Uint8Array.from(bytes, byte => byte.charCodeAt(0))], { type: 'application/pdf' })
  } catch {
    return undefined
  }
}

/** For a browser that lets the page open no window. What is no file can't be offered in its place. */
export const tellBlocked = (): void => void alert(words.ALERT, text.blocked)

/** For such a browser, too: the file can still be saved. */
async function offer(file: Blob, name: string): Promise<void> {
  const buttons = { cancel: words.CANCEL, download: text.download }
  if ((await ask({ title: words.ALERT, text: text.blocked, buttons })) === 'download') save(file, name)
}

function save(file: Blob, name: string): void {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  // Browsers know what other files end in.
  link.download = isPdf(file) ? `${name.replace(/\.pdf$/i, '')}.pdf` : name
  link.click()
  // By then the browser has it.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}
