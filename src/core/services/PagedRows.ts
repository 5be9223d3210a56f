import { rowsOf } from './rowsOf'

const contentOf = (row: unknown) => JSON.stringify(row)

/** A list that its service gives page by page. What one page lacks, the next one has, whatever moved meanwhile. */
export class PagedRows<Row> {
  rows: readonly Row[] = []
  /** There are no others. */
  isWhole = false

  /** How many rows of the service's list have been here: it goes on behind them. */
  read = 0

  /**
   * @param size How many rows a page has.
   * @param ask Gets the list that a reply holds for these values in the address, and nothing when it can't be had. All
   * pages are one question: who asks again gets the last answer.
   */
  constructor(
    readonly size: number,
    readonly ask: (query: string) => Promise<unknown>,
  ) {}

  /** Adds the next page. False when that doesn't come; it can be asked for again. */
  async next(): Promise<boolean> {
    const { read } = this
    const start = read - (read % this.size)
    const sent = await this.ask(`page=${start / this.size + 1}&start=${start}&limit=${this.size}`)
    if (!sent) return false
    // A row has gone meanwhile: what has come may lack the one that took its place.
    if (read !== this.read) return this.next()
    const { length } = Array.isArray(sent) ? sent : []
    const known = new Set(this.rows.map(contentOf))
    const added = rowsOf(sent as Row[]).filter(row => !known.size || !known.has(contentOf(row)))
    this.rows = [...this.rows, ...added]
    this.read = start + length
    // A service that knows no pages sends the same ones each time.
    this.isWhole = length !== this.size || (!added.length && this.rows.length < this.read)
    return true
  }

  /** Adds all that are missing. */
  async complete(): Promise<boolean> {
    while (!this.isWhole) if (!(await this.next())) return false
    return true
  }

  /**
   * A row has left the service's list, and those behind it have moved up. It was still there when so many had been read:
   * a later page may lack the one that moved to the page before. To read some of them again does no harm.
   */
  drop(row: Row, read = this.read): void {
    const others = this.rows.filter(each => contentOf(each) !== contentOf(row))
    this.read = Math.max(0, Math.min(this.read, read) - (this.rows.length - others.length))
    this.rows = others
  }
}
