import initSqlJs from 'sql.js'
import engine from 'sql.js/dist/sql-wasm-browser.wasm?url'
import { openFiles } from './files'
import type { SqlDatabase } from './sql'

/** SQLite for browsers. The database lives in memory, and is saved as a file after every transaction. */
export async function openSqlite(name: string): Promise<SqlDatabase> {
  // An engine that can't be fetched is an error to whoever opens the database, and needs no lines in the console.
  const start = initSqlJs({ locateFile: () => engine, printErr: () => {} })
  const [{ Database }, files] = await Promise.all([start, openFiles()])
  const database = new Database(await files.read(name))

  return {
    async run(statements) {
      database.run('BEGIN')
      try {
        for (const [text, ...values] of statements) database.run(text, values)
        database.run('COMMIT')
      } catch (error) {
        database.run('ROLLBACK')
        throw error
      }
      await files.write(name, database.export())
    },

    async rows<Row>(query: string) {
      const rows: Row[] = []
      database.each(
        query,
        row => rows.push(row as Row),
        () => {},
      )
      return rows
    },
  }
}
