import {
  constants,
  createPrivateKey,
  createPublicKey,
  generateKeyPairSync,
  privateDecrypt,
} from 'node:crypto'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const privateKey = keptKey()
const key = createPublicKey(privateKey).export({ type: 'spki', format: 'der' }).toString('base64')

/** The public key as the key service hands it out: its characters' codes doubled, then Base64. */
export const keyData = {
  appdata: Buffer.from(key.replace(/./g, each => String.fromCharCode(2 * each.charCodeAt(0)))).toString(
    'base64',
  ),
  appNumber: 1,
}

/** The key outlives a restart, as the real services' does: pages that are open meanwhile can go on with it. */
function keptKey() {
  const folder = join(import.meta.dirname, '../node_modules/.cache')
  const file = join(folder, 'services-key.pem')
  try {
    return createPrivateKey(readFileSync(file))
  } catch {
    const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
    mkdirSync(folder, { recursive: true })
    writeFileSync(file, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 })
    return privateKey
  }
}

/** Reads a field that the page encrypted; the empty text for anything else. */
export function decrypt(text: unknown): string {
  if (!text) return ''
  try {
    // This Node refuses to strip the padding itself: zero, two, random bytes, zero.
    const block = privateDecrypt(
      { key: privateKey, padding: constants.RSA_NO_PADDING },
      Buffer.from(String(text), 'base64'),
    )
    const end = block.indexOf(0, 2)
    return block[0] === 0 && block[1] === 2 && end > 0 ? block.subarray(end + 1).toString() : ''
  } catch {
    return ''
  }
}

/** The text that a sign-in request was signed with, read back from the header `AuthorizationKey`. */
export function signedText(header: unknown): string {
  const doubled = Buffer.from(String(header).replace(/^MIS:/, ''), 'base64').toString()
  return doubled.replace(/./gs, each => String.fromCharCode(each.charCodeAt(0) / 2))
}
