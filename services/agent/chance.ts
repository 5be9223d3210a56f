/** Chances that fall alike on every run: a small generator of its own takes the place of `Math.random`. */
export class Chance {
  constructor(private seed: number) {}

  next(): number {
    this.seed = (Math.imul(this.seed, 1_664_525) + 1_013_904_223) >>> 0
    return this.seed / 2 ** 32
  }

  /** A whole number from the first up to the second. */
  between(first: number, last: number): number {
    return first + Math.floor(this.next() * (last - first + 1))
  }

  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.next() * list.length)]
  }
}
