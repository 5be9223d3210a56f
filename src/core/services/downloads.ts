import { unmask } from '#core/pages/mask'
import { sessionSignal } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { http } from '#framework/http'
import { ask } from '#framework/MessageBox'
import { isDesktop, osName } from '#platform/device'
import { openExternal } from '#platform/openExternal'
import { isPhoneApp, phone } from '#platform/phone'
import { type Call, request } from './call'
import { serverError } from './offLineAccess'
import { shareDocument } from './share'

const text = locale.getConfigs({
  IN_En: {
    loading: 'Loading the document…',
    blocked: 'Pop-up Blocker is enabled! Please add this site to your exception list.',
    download: 'Download',
  },
  IN_Hi: {
    loading: 'दस्तावेज़ खुल रहा है…',
    blocked: 'पॉप-अप ब्लॉकर चालू है! कृपया इस साइट को अपवाद सूची में जोड़ें।',
    download: 'डाउनलोड करें',
  },
})

/** Where a document is that came as Base64. */
export const pdfAddress = (base64: string): string => `data:application/pdf;base64,${base64}`

interface DocumentCall<Body> extends Call {
  /** Reads from the reply where the document is. */
  documentOf: (body: Partial<Body>) => string | undefined
  /** What it is called when it is sent to somebody. */
  name: string
  /** Lets the agent send it instead, where the phone app can. */
  share?: boolean
}

/**
 * Asks a service for a document, and shows it in a window of its own. Call this in the tap itself, before anything is
 * awaited: only then does a browser let the page open a window, which says that the document is on its way.
 */
export async function openDocument<Body extends object>(
  screen: { signal: AbortSignal },
  address: string,
  { documentOf, name, share, ...call }: DocumentCall<Body>,
): Promise<void> {
  const opened = openLoading(screen.signal)
  const reply = await request<Body>(screen, address, call)
  const found = reply.ok ? documentOf(reply.body) : undefined
  if (found) return show(found, name, opened, share, screen)
  opened?.close()
  ;(call.onFailure ?? serverError)(reply)
}

/** Opens a report that the services have made, or lets the agent send it from the phone app. */
export const downloadVarnelFile = (address: string, name: string, share = false): Promise<void> =>
  show(address, name, openLoading(), share)

/** Opens a file or page that the content service names: in the phone app as phones do, else in a new window. */
export function openContent(address: unknown): void {
  if (!isPhoneApp()) return void openExternal(address)
  unmask()
  openOnPhone(address)
}

/** A phone's shell has windows of its own, which show addresses only. */
const isInShell = () => isPhoneApp() || (!isDesktop() && !!phone().browser)

/** The windows that say so far that a document is on its way. */
const loading = new WeakSet<Window>()

/** A window that closes with the screen or the session, unless the document has come by then. */
function openLoading(screen?: AbortSignal): Window | undefined {
  const opened = isInShell() ? null : window.open('', '_blank')
  if (!opened) return undefined
  opened.document.title = text.loading
  opened.document.body.style.font = '18px system-ui, sans-serif'
  opened.document.body.textContent = text.loading
  loading.add(opened)
  const close = () => loading.has(opened) && opened.close()
  for (const signal of [screen, sessionSignal()]) signal?.addEventListener('abort', close)
  return opened
}

async function show(
  address: string,
  name: string,
  opened: Window | undefined,
  share = false,
  screen?: { signal: AbortSignal },
): Promise<void> {
  const isHere = address.startsWith('data:')
  if (isPhoneApp() && (share || isHere)) return shareDocument(screen, { name, address })
  if (isInShell()) {
    unmask()
    return openOnPhone(address)
  }
  const file = isHere ? decoded(address) : await fetched(address)
  unmask()
  if (!file) {
    opened?.close()
    return serverError()
  }
  if (!opened) return offer(file)
  // Whoever has closed the window doesn't want the document any more.
  if (opened.closed) return
  loading.delete(opened)
  opened.location.replace(URL.createObjectURL(file))
}

/** An iPhone shows files by itself; Android leaves them to the application that the user has for them. */
function openOnPhone(address: unknown): void {
  if (osName() === 'iOS') openExternal(address, '_blank', 'location=no,EnableViewPortScale=yes')
  if (osName() === 'Android') openExternal(address, '_system', 'location=yes')
}

async function fetched(address: string): Promise<Blob | undefined> {
  const { status, file } = await http.send({ method: 'GET', address, binary: true })
  // A service that fails may answer with nothing, or with a page or a record that says so.
  return status === 200 && file?.size && !/html|json/.test(file.type) ? file : undefined
}

function decoded(address: string): Blob | undefined {
  try {
    const bytes = atob(address.slice(address.indexOf(',') + 1))
    return new Blob([Uint8Array.from(bytes, byte => byte.charCodeAt(0))], { type: 'application/pdf' })
  } catch {
    return undefined
  }
}

/** For a browser that lets the page open no window. */
async function offer(file: Blob): Promise<void> {
  const buttons = { cancel: words.CANCEL, download: text.download }
  if ((await ask({ title: words.ALERT, text: text.blocked, buttons })) !== 'download') return
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.type.includes('pdf') ? 'document.pdf' : ''
  link.click()
}
