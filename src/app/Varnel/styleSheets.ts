/**
 * A screen can be used without its style sheet. One that doesn't arrive is asked for again, at ever longer intervals.
 */
export function askAgainForStyles(): void {
  addEventListener('vite:preloadError', event => {
    const sheets = document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')
    const missing = [...sheets].find(({ href }) => event.payload.message.endsWith(href))
    if (!missing) return
    event.preventDefault()
    askAgain(missing, 1000)
  })
}

function askAgain(sheet: HTMLLinkElement, wait: number) {
  setTimeout(() => {
    const next = sheet.cloneNode() as HTMLLinkElement
    next.onerror = () => askAgain(next, wait * 2)
    sheet.replaceWith(next)
  }, wait)
}
