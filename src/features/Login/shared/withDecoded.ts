/** A part of an address as it was meant, also when nobody has encoded it. */
function decoded(part: string): string {
  try {
    return decodeURIComponent(part)
  } catch {
    return part
  }
}

/** A route's action that gets the parts of the address so: browsers write a blank as %20. */
export const withDecoded =
  <Parts extends string[]>(action: (...parts: Parts) => void) =>
  (...parts: string[]): void =>
    action(...(parts.map(decoded) as Parts))
