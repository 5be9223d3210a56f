/** These members of a record as the texts that they are for the services, whatever came for them. */
export const textsOf = <Name extends string>(
  record: { readonly [name in Name]?: unknown },
  names: readonly Name[],
): Record<Name, string> =>
  Object.fromEntries(names.map(name => [name, String(record[name] ?? '')])) as Record<Name, string>
