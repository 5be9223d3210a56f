/**
 * A storage of the browser that everything goes on without: what it has no room for, or may not keep, lasts as long as
 * the page. An absent or emptied key reads as the empty text, never as the word "undefined".
 */
export class BrowserStorage {
  #storage: () => Storage
  #unkept = new Map<string, string>()

  constructor(storage: () => Storage) {
    this.#storage = storage
  }

  get(key: string): string {
    return this.#unkept.get(key) ?? this.#try(storage => storage.getItem(key)) ?? ''
  }

  set(key: string, value: string | number | boolean | null | undefined): void {
    const text = String(value ?? '')
    this.#unkept.set(key, text)
    const isKept = this.#try(storage => {
      storage.setItem(key, text)
      return true
    })
    if (isKept) this.#unkept.delete(key)
    // After the page is loaded again, nothing is better than what it was before.
    else this.#try(storage => storage.removeItem(key))
  }

  /** A record kept as JSON; nothing when the key is empty or holds something else. */
  getRecord<T>(key: string): T | undefined {
    try {
      return JSON.parse(this.get(key)) ?? undefined
    } catch {
      return undefined
    }
  }

  setRecord(key: string, value: unknown): void {
    this.set(key, JSON.stringify(value ?? null))
  }

  remove(...keys: string[]): void {
    for (const key of keys) {
      this.#unkept.delete(key)
      this.#try(storage => storage.removeItem(key))
    }
  }

  /** The keys that begin so. */
  keysFrom(beginning: string): string[] {
    const keys = new Set([...(this.#try(storage => Object.keys(storage)) ?? []), ...this.#unkept.keys()])
    return [...keys].filter(key => key.startsWith(beginning))
  }

  #try<Found>(step: (storage: Storage) => Found): Found | undefined {
    try {
      return step(this.#storage())
    } catch {
      return undefined
    }
  }
}
