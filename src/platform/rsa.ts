/** Encrypts short texts with a public key (PKCS#1 v1.5, Base64). The library comes with the first key. */
export class Encryptor {
  #encrypt?: (text: string) => string | false

  /** Takes a key as Base64 text of its DER form, in place of the one before. */
  async setKey(key: string): Promise<void> {
    const { JSEncrypt } = await import('jsencrypt')
    const engine = new JSEncrypt()
    engine.setPublicKey(key)
    this.#encrypt = text => engine.encrypt(text)
  }

  get ready(): boolean {
    return !!this.#encrypt
  }

  /** The empty text without a key or for a text that is too long: never the text itself. */
  encrypt(text: string): string {
    return this.#encrypt?.(text) || ''
  }
}
