import { askPhone, isPhoneApp, phone } from './phone'

/** A statement, and the values for its question marks. */
export type Statement = [text: string, ...values: string[]]

export interface SqlDatabase {
  /** Runs the statements in one transaction: when one of them fails, none counts. */
  run(statements: readonly Statement[]): Promise<void>
  rows<Row extends object>(query: string): Promise<Row[]>
}

/** A transaction may write the whole catalogue of plans, on an old phone. Whatever else is asked waits for it. */
const ask = <Answer>(question: () => Promise<Answer> | undefined) => askPhone(question, 30_000)

/** Opens a database that stays on the device; nothing in a phone shell that offers none. */
export async function openDatabase(name: string): Promise<SqlDatabase | undefined> {
  if (isPhoneApp()) return openOnPhone(`${name}.db`)
  const { openSqlite } = await import('./sqlite')
  return openSqlite(name)
}

async function openOnPhone(file: string): Promise<SqlDatabase | undefined> {
  const database = await ask(() => phone().sql?.open(file, 'default'))
  if (!database) return undefined
  return {
    run: statements => ask(() => database.run(statements)),
    async rows<Row extends object>(query: string) {
      const rows = await ask(() => database.rows<Row>(query))
      // Whoever took that for an empty table would lose what is in it.
      if (!Array.isArray(rows)) throw new Error('The database gives no rows')
      return rows
    },
  }
}
