import { isPhoneApp } from './phone'

/**
 * The full form of an address that came from outside, if it leads to the web. Nothing for any other: a script's would
 * run in this page, and a file's would be one of the agent's phone.
 */
export function safeAddress(address: unknown): string | undefined {
  if (typeof address !== 'string' || !address) return undefined
  const { protocol = '', href } = parse(address) ?? {}
  return /^https?:$/.test(protocol) ? href : undefined
}

/** A relative address means the same in the phone app as in a browser: it is seen from the portal on the web. */
const base = () => (isPhoneApp() ? `${UI_SERVER_IP_ADDRESS}Varnel/` : location.href)

function parse(address: string): URL | undefined {
  try {
    return new URL(address, base())
  } catch {
    return undefined
  }
}
