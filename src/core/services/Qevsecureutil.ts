import { covered } from '#core/pages/mask'
import { kept } from '#core/session/kept'
import { type Asker, answerFor } from '#framework/asker'
import { http } from '#framework/http'
import { Encryptor } from '#platform/rsa'
import { configUrl } from './config'

/** Encrypts single values with the public key that the platform hands out. */
export const Qevsecureutil = {
  qevpkfe: new Encryptor(),

  /**
   * Asks for the key: it may have changed since the tab was opened. The last one serves until the answer is here, and
   * after a failure.
   */
  async baseajaxcall(): Promise<void> {
    const use = () => Qevsecureutil.makeNewJSObject(kept.get('appdatacss'), kept.get('appdatacssNum'))
    await Promise.allSettled([use(), fetchKeyData().then(use)])
  },

  /** Sets the key that the data stand for. Data that give none leave the key as it was. */
  async makeNewJSObject(data: string, variant: string | number): Promise<void> {
    const key =
      Number(variant) === 1 ? Qevsecureutil.makefirstCall(data) : [2, 3].includes(Number(variant)) && data
    if (key) await Qevsecureutil.qevpkfe.setKey(key)
  },

  /** The first variant hides the key: Base64 of a text whose character codes are twice the key's. */
  makefirstCall(data: string): string {
    const bytes = atob(data.replace(/[^A-Za-z0-9+/]/g, ''))
    const text = new TextDecoder().decode(Uint8Array.from(bytes, byte => byte.charCodeAt(0)))
    return text.replace(/./gs, character => String.fromCharCode(character.charCodeAt(0) >> 1))
  },

  /** The value encrypted; the empty text for an empty value, and never the value itself. */
  makeDatahide: (value: unknown): string => (value ? Qevsecureutil.qevpkfe.encrypt(String(value)) : ''),

  /**
   * As `makeDatahide`, for what a service must never get empty: a missing key is asked for once more.
   * The caller sends nothing when the answer is empty all the same.
   */
  async hideSecret(asker: Asker, value: string): Promise<string> {
    await covered(asker, Qevsecureutil.loadKey(asker), { reads: true })
    return Qevsecureutil.makeDatahide(value)
  },

  /** Waits for the key, if there is none yet. Whoever can't have it must not send what has to be hidden. */
  async loadKey(asker: Asker): Promise<boolean> {
    if (!Qevsecureutil.qevpkfe.ready) await answerFor(asker, Qevsecureutil.baseajaxcall())
    return Qevsecureutil.qevpkfe.ready
  },
}

async function fetchKeyData(): Promise<void> {
  const { status, text } = await http.send({
    method: 'GET',
    address: configUrl.common.QEV_PLATFORM_BASE_AJAX_CALL_URL,
  })
  const { appdata, appNumber } = JSON.parse(text)
  // An error's answer is no key: the last one stays.
  if (status !== 200 || !appdata) return
  kept.set('appdatacss', appdata)
  kept.set('appdatacssNum', appNumber)
}
