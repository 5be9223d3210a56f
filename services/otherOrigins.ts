import type { IncomingMessage, ServerResponse } from 'node:http'

/** What a page from elsewhere may send. The README names the same for the real services. */
const allowed = {
  'Access-Control-Allow-Methods': 'GET, POST, DELETE',
  'Access-Control-Allow-Headers':
    'Content-Type, Authorization, AuthorizationKey, Channel, LOCALE, RedirectURL, accept-encryption, userCode, userType',
  // Two hours: no browser keeps the answer for longer.
  'Access-Control-Max-Age': '7200',
}

/** The phone app's page comes from files, or from an address of the shell's own. */
const isPhoneApp = (origin: string) => !/^https?:/.test(origin)

/** Lets the phone app's page call, and those of portals on another host. */
export function allowOtherOrigins(
  { headers: { origin = '' } }: IncomingMessage,
  response: ServerResponse,
  portals: readonly string[],
): void {
  response.setHeader('Vary', 'Origin')
  if (!origin || !(isPhoneApp(origin) || portals.includes(origin))) return
  response.setHeader('Access-Control-Allow-Origin', origin)
  for (const [name, value] of Object.entries(allowed)) response.setHeader(name, value)
}
