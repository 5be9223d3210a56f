import { locale } from '#core/texts/locale'
import type * as tables from '../../../reference/tables'

type Tables = typeof tables
type RowOf<Table> = Table[keyof Table] extends (infer Row)[] ? Row : never
type RowList = { data: object[] } | { data_IN_En: object[] }
type RowListName = { [Name in keyof Tables]: Tables[Name] extends RowList ? Name : never }[keyof Tables]

/** The tables of the reference-data script. Only read them. */
export const referenceTables = globalThis as unknown as Tables

let script: Promise<unknown> | undefined

/** Fetches that script. `withScreen` sees to it: only the first page does without the tables. */
export function loadReferenceTables(): Promise<unknown> {
  if ('Country' in globalThis) return Promise.resolve()
  script ??= new Promise((done, fail) => {
    const element = document.createElement('script')
    element.src = 'VLCore/data/Data.js'
    element.onload = done
    element.onerror = () => {
      // The next screen tries again.
      script = undefined
      fail(new Error('The reference tables could not be fetched'))
    }
    document.head.append(element)
  })
  return script
}

/** A table's rows for the page's language: those of the language's own member, else the default ones. */
export function rowsFor<Name extends RowListName>(name: Name): RowOf<Tables[Name]>[] {
  const table = referenceTables[name] as unknown as Record<string, RowOf<Tables[Name]>[] | undefined>
  return table[`data_${locale.getLocale() ?? locale.getDefaultCountry()}`] ?? table.data ?? []
}
