import type { IncomingHttpHeaders } from 'node:http'
import { z } from 'zod'
import { digits, filled, keyHolder } from '#core/services/memberForms'
import { decrypt } from './secrets'

export { date, digits, filled, results, secret, secretOrEmpty } from '#core/services/memberForms'

keyHolder.opens = text => decrypt(text) !== ''

/**
 * What the insurer's services take and give, call by call. The stand-in refuses a request that is not of this form,
 * and notes an answer of its own that isn't.
 */
export interface Contract {
  /** POST when nothing is said. */
  method?: 'GET' | 'POST' | 'DELETE'
  /** The headers that this service wants, in small letters. Others may travel beside them. */
  headers?: z.ZodRawShape
  /** The values in the address, besides the time that every GET carries. */
  query?: z.ZodRawShape
  /** How many rows a page has, where a list comes page by page. */
  pageSize?: number
  /** `z.strictObject`, so that a member too many is noticed as well. */
  body?: z.ZodType
  /** What a successful answer holds, at least. */
  reply?: z.ZodType
}

/** Where the addresses of the platform services begin. */
export const platform = 'corvane-platform-services/v1.0/'

/** What nearly every call says, with a body or without. */
export const json = { 'content-type': z.literal('application/json') }

/** The headers of most calls. */
export const plain = {
  ...json,
  channel: z.literal('TEST'),
  locale: z.enum(['IN_En', 'IN_Hi']),
}

/** The headers of a call by somebody who is signed in. */
export const signedIn = { authorization: filled }

/** The name in a table that an address goes by: its own, or the longest part of it that ends in a slash. */
export const nameOf = (address: string, table: object): string | undefined =>
  Object.keys(table)
    .filter(name => address === name || (name.endsWith('/') && address.startsWith(name)))
    .sort((one, other) => other.length - one.length)[0]

export interface Sent {
  method?: string
  headers: IncomingHttpHeaders
  query: URLSearchParams
  body: Record<string, unknown>
}

/** Says what is wrong with a request; nothing when it is as agreed. */
export function misfit(contract: Contract, { method, headers, query, body }: Sent): string | undefined {
  const isGet = contract.method === 'GET'
  const { pageSize } = contract
  const form = z.object({
    method: z.literal(contract.method ?? 'POST'),
    headers: z.looseObject({ authorization: filled.optional(), ...contract.headers }),
    // Without the time, a browser would answer from what it keeps.
    query: z
      .strictObject({
        ...(isGet && { _dc: z.string().regex(/^\d{13}$/) }),
        ...(pageSize && { page: digits, start: digits, limit: z.literal(String(pageSize)) }),
        ...contract.query,
      })
      .refine(
        ({ page, start }) => !pageSize || Number(start) === (Number(page) - 1) * pageSize,
        'No such page',
      ),
    body: contract.body ?? z.strictObject({}),
  })
  return wrong(form, { method, headers, query: Object.fromEntries(query), body })
}

/** Says what is wrong with a value; nothing when it has the form. */
export function wrong(form: z.ZodType, value: unknown): string | undefined {
  const { error } = form.safeParse(value)
  return error && z.prettifyError(error)
}
