import { locale } from '#core/texts/locale'
import type * as tables from '../../../reference/tables'

type Tables = typeof tables
type RowOf<Table> = Table[keyof Table] extends (infer Row)[] ? Row : never
type RowList = { data: object[] } | { data_IN_En: object[] }
type RowListName = { [Name in keyof Tables]: Tables[Name] extends RowList ? Name : never }[keyof Tables]

/** The tables of the reference-data script, which the page runs before the application. Only read them. */
export const referenceTables = globalThis as unknown as Tables

/** A table's rows for the page's language: those of the language's own member, else the default ones. */
export function rowsFor<Name extends RowListName>(name: Name): RowOf<Tables[Name]>[] {
  const table = referenceTables[name] as unknown as Record<string, RowOf<Tables[Name]>[] | undefined>
  return table[`data_${locale.getLocale() ?? locale.getDefaultCountry()}`] ?? table.data ?? []
}
