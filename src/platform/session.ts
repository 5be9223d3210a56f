/** The browser tab's memory. An absent or emptied key reads as the empty text, never as the word "undefined". */
export const session = {
  get: (key: string): string => sessionStorage.getItem(key) ?? '',

  set(key: string, value: string | number | boolean | null | undefined) {
    sessionStorage.setItem(key, String(value ?? ''))
  },

  /** A record kept as JSON; nothing when the key is empty or holds something else. */
  getRecord<T>(key: string): T | undefined {
    try {
      return JSON.parse(sessionStorage.getItem(key) ?? '') ?? undefined
    } catch {
      return undefined
    }
  },

  setRecord(key: string, value: unknown) {
    sessionStorage.setItem(key, JSON.stringify(value ?? null))
  },

  remove(...keys: string[]) {
    for (const key of keys) sessionStorage.removeItem(key)
  },
}
