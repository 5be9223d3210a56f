/**
 * The full form of an address that came from outside, if it is a page of the web or a path of our own. Nothing for
 * any other: a script's address, say, would run in this page.
 */
export function safeAddress(address: unknown): string | undefined {
  if (typeof address !== 'string' || !address) return undefined
  const { protocol = '', href } = parse(address) ?? {}
  const ownPath = protocol === location.protocol && !/^\s*[a-z][a-z\d+.-]*:/i.test(address)
  return /^https?:$/.test(protocol) || ownPath ? href : undefined
}

function parse(address: string): URL | undefined {
  try {
    return new URL(address, location.href)
  } catch {
    return undefined
  }
}
