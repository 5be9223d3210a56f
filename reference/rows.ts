type Fields<Names extends string> = Names extends `${infer First} ${infer Rest}`
  ? First | Fields<Rest>
  : Names
type Row<Names extends string> = Record<Fields<Names>, string>

/**
 * Rows in short: `rows('key value', 'Owner|Payor=payor')`. "|" parts the rows and "=" their cells.
 * A row's last cell also fills the fields that are left, so "Owner" is both key and value.
 * Blanks are part of the text.
 */
export function rows<Names extends string>(fields: Names, ...texts: string[]): Row<Names>[] {
  const names = fields.split(' ')
  return texts
    .flatMap(text => text.split('|'))
    .map(row => {
      const cells = row.split('=')
      return Object.fromEntries(names.map((name, at) => [name, cells[at] ?? cells.at(-1)])) as Row<Names>
    })
}

/** The usual table: its default rows are also the English ones. */
export function table<Names extends string>(fields: Names, ...texts: string[]) {
  const data = rows(fields, ...texts)
  return { data, data_IN_En: data }
}

/** A map from each text to itself. */
export const labels = (texts: string[]): Record<string, string> =>
  Object.fromEntries(texts.map(text => [text, text]))
