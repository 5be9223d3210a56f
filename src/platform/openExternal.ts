import { phone } from './phone'

/**
 * Opens an address that came from outside, if it is a page of the web or a path of our own. The new window
 * can't reach back into this page. Says whether the address was acceptable.
 */
export function openExternal(
  address: unknown,
  target: '_system' | '_blank' = '_blank',
  phoneOptions?: string,
): boolean {
  if (typeof address !== 'string' || !address || !URL.canParse(address, location.href)) return false
  const { protocol, href } = new URL(address, location.href)
  const ownPath = protocol === location.protocol && !/^[a-z][a-z\d+.-]*:/i.test(address)
  if (!/^https?:$/.test(protocol) && !ownPath) return false
  const browser = phone().browser
  if (browser) browser.open(href, target, phoneOptions)
  else window.open(href, '_blank', 'noopener')
  return true
}
