import { sessionSignal } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { newWindow } from '#platform/newWindow'
import { isPhoneApp } from '#platform/phone'

const { loading, failed } = locale.getConfigs({
  IN_En: { loading: 'Loading the document…', failed: 'The document could not be loaded.' },
  IN_Hi: { loading: 'दस्तावेज़ खुल रहा है…', failed: 'दस्तावेज़ लोड नहीं हो सका।' },
})

/** The windows that still wait for what they will show. */
const waiting = new Set<Window>()

// They get nothing any more from a page that goes or is loaded anew, and a tap there would lead nowhere.
addEventListener('pagehide', () => {
  for (const opened of waiting) opened.close()
})

/**
 * Opens a window for what a service is still to be asked for, which says so. Call this in the tap itself, before
 * anything is awaited: later a browser lets the page open none. It closes with the screen, the page or the session,
 * unless it has been filled by then. Whoever signs out closes it in any case: a customer's figures may stand there.
 */
export function openLoading(screen?: AbortSignal): Window | undefined {
  // A phone app has windows of its own, which show addresses only.
  const opened = isPhoneApp() ? undefined : newWindow()
  if (!opened) return undefined
  opened.document.head.innerHTML = '<meta name="viewport" content="width=device-width">'
  opened.document.body.style.font = '18px system-ui, sans-serif'
  opened.document.body.ariaLive = 'polite'
  say(opened, loading)
  waiting.add(opened)
  screen?.addEventListener('abort', () => {
    if (waiting.has(opened)) opened.close()
  })
  closeAtSignOut(opened)
  return opened
}

function say(opened: Window, text: string): void {
  opened.document.title = text
  opened.document.body.textContent = text
}

/** Says in a window that what it waits for didn't come. There the user can ask for it again. */
export function offerAgain(opened: Window, ask: () => void): void {
  if (opened.closed) return
  say(opened, failed)
  const again = opened.document.createElement('button')
  again.textContent = words.TRY_AGAIN
  again.style.cssText = 'display: block; margin-top: 16px; padding: 12px 20px; font: inherit'
  again.addEventListener('click', () => {
    say(opened, loading)
    ask()
  })
  opened.document.body.append(again)
}

/** After an expired session a document stays, up to the next sign-out. */
function closeAtSignOut(opened: Window): void {
  const session = sessionSignal()
  session.addEventListener('abort', () => {
    if (waiting.has(opened) || session.reason === 'signedOut') opened.close()
    else if (!opened.closed) closeAtSignOut(opened)
  })
}

/** Shows what the window has waited for, unless the user has closed it. */
export function fill(opened: Window, address: string): void {
  if (opened.closed) return
  waiting.delete(opened)
  opened.location.replace(address)
}

/** A file's address in its window, from which it can be saved or loaded anew. Once that is closed, the file goes. */
export function addressIn(opened: Window, file: Blob): string {
  const address = URL.createObjectURL(file)
  const timer = setInterval(() => {
    if (!opened.closed) return
    clearInterval(timer)
    URL.revokeObjectURL(address)
  }, 5000)
  return address
}
