import { z } from 'zod'

/**
 * The forms that members have in what travels between the page and the services. The page takes nothing but types from
 * here and from whatever is built on it; the stand-in for the services checks each call by it.
 */

/** A text that isn't empty. */
export const filled = z.string().min(1)
export const digits = z.string().regex(/^\d+$/, 'Expected digits')
export const date = z.string().regex(/^\d{4}-\d\d-\d\d$/, 'Expected yyyy-mm-dd')
export const yesNo = z.enum(['Yes', 'No'])
/** One letter or digit of some: a form may have none yet. */
export const oneOf = (codes: string) => z.string().regex(new RegExp(`^[${codes}]$`))

/** Whoever holds the services' own key says here whether it opens a text. */
export const keyHolder = { opens: (_secret: string): boolean => true }
/** Encrypted with the key that the services handed out. */
export const secret = z.string().refine(text => keyHolder.opens(text), 'Expected an encrypted value')
/** The same, where an empty value may travel as it is. */
export const secretOrEmpty = z.union([z.literal(''), secret])

/** Tells by a code what became of the request. */
export const results = z.object({
  resultInfoList: z.array(
    z.object({ resultCode: z.union([z.string(), z.number()]), resultDesc: z.string().optional() }),
  ),
})
