/** A record that local storage keeps as JSON; nothing when there is none, or something else. */
export function localRecord<T>(key: string): T | undefined {
  try {
    return JSON.parse(localStorage.getItem(key) ?? '') ?? undefined
  } catch {
    return undefined
  }
}
