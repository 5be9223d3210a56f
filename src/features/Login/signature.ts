import { toBytes } from '#core/services/Base64Encode'
import { currentApp } from '#core/session/currentApp'

/**
 * The header `AuthorizationKey`, which lets the sign-in service tell a request that was built just now by this
 * application. `identity` is the user code or MPIN as typed. Never log it: it can be read back.
 */
export function AuthorizationKey(identity: string): string {
  const text = `${identity}POST${Date.now()}${SIGNATURE_TEXT}${currentApp.name}`
  const doubled = text.replace(/./gs, character => String.fromCharCode(2 * character.charCodeAt(0)))
  return `MIS:${btoa(String.fromCharCode(...toBytes(doubled)))}`
}
