import { newWindow } from './newWindow'
import { phone } from './phone'
import { safeAddress } from './safeAddress'

/** Opens an address that came from outside, if it is safe to. Says whether the address was acceptable. */
export function openExternal(
  address: unknown,
  target: '_system' | '_blank' = '_blank',
  phoneOptions?: string,
): boolean {
  const safe = safeAddress(address)
  if (!safe) return false
  const browser = phone().browser
  if (browser) browser.open(safe, target, phoneOptions)
  else newWindow(safe)
  return true
}
