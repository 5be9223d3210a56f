import { isPhoneApp, phone } from './phone'

/** A statement, and the values for its question marks. */
export type Statement = [text: string, ...values: string[]]

export interface SqlDatabase {
  /** Runs the statements in one transaction: when one of them fails, none counts. */
  run(statements: readonly Statement[]): Promise<void>
  rows<Row extends object>(query: string): Promise<Row[]>
}

/** Opens a database that stays on the device; nothing in a phone shell that offers none. */
export async function openDatabase(name: string): Promise<SqlDatabase | undefined> {
  if (isPhoneApp()) return phone().sql?.open(`${name}.db`, 'default')
  const { openSqlite } = await import('./sqlite')
  return openSqlite(name)
}
