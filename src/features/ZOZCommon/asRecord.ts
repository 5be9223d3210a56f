/**
 * What a service sent of a record, in the types that it takes back: it may send null for an empty text, or digits for
 * a number. `nothing` is the record before anything is known.
 */
export const asRecord = <Known extends object>(sent: Partial<Known>, nothing: Known): Known => {
  const members = Object.entries(nothing).map(([name, empty]) => {
    const value = sent[name as keyof Known] ?? empty
    return [name, typeof empty === 'number' ? Number(value) || 0 : String(value)]
  })
  return Object.fromEntries(members)
}
