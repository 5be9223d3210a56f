/**
 * Asks the outside service that knows the user's public address, and gives its answer, whatever that is; nothing when it
 * doesn't answer. The service answers with a script. It runs in a frame without rights of its own, so that it can't see
 * this page, on which a password is typed.
 */
export async function askIpInformation(): Promise<unknown> {
  if (!IP_INFORMATION_URL) return undefined
  return new Promise(answer => {
    const frame = document.createElement('iframe')
    frame.hidden = true
    frame.setAttribute('sandbox', 'allow-scripts')
    const end = (information?: unknown) => {
      clearTimeout(timer)
      removeEventListener('message', hear)
      frame.remove()
      answer(information)
    }
    const hear = ({ source, data }: MessageEvent) => {
      if (source === frame.contentWindow) end(data)
    }
    const timer = setTimeout(end, 10_000)
    addEventListener('message', hear)
    frame.name = callbackAddress()
    frame.src = 'frames/ipInformation.html'
    document.body.append(frame)
  })
}

function callbackAddress(): string {
  const address = new URL(IP_INFORMATION_URL, location.href)
  address.searchParams.set('callback', 'tell')
  return address.href
}
