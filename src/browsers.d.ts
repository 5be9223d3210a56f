/** Of the list functions that came after the compiler's library, the oldest of our browsers have these. */
interface ReadonlyArray<T> {
  findLast<S extends T>(isWanted: (value: T, index: number, list: readonly T[]) => value is S): S | undefined
  findLast(isWanted: (value: T, index: number, list: readonly T[]) => unknown): T | undefined
  findLastIndex(isWanted: (value: T, index: number, list: readonly T[]) => unknown): number
}

interface Array<T> {
  findLast<S extends T>(isWanted: (value: T, index: number, list: T[]) => value is S): S | undefined
  findLast(isWanted: (value: T, index: number, list: T[]) => unknown): T | undefined
  findLastIndex(isWanted: (value: T, index: number, list: T[]) => unknown): number
}
