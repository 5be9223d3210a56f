/** Lists of records, as select fields offer them. */

/** The first record whose member is just this value: the text "1" doesn't find the number. */
export const findObjectByKey = <Row extends object, Key extends keyof Row>(
  rows: readonly Row[],
  key: Key,
  value: Row[Key],
): Row | null => rows.find(row => row[key] === value) ?? null

interface ComboValue {
  displayName: string
  displayValue: string
}

/** Adds plain texts to the rows of a select field, and gives these. */
export function convertArrayToComboValues<Rows extends ComboValue[] | undefined>(
  values: readonly string[],
  rows: Rows,
): Rows {
  rows?.push(...values.map(value => ({ displayName: value, displayValue: value })))
  return rows
}
