import { z } from 'zod'
import { digits, results } from '#core/services/memberForms'

/** What any answer may hold besides its own members. */
export const envelope = {
  status: z.union([z.string(), z.number()]).optional(),
  resultInfoList: results.shape.resultInfoList.optional(),
}
const reply = z.object(envelope)
export type ReplyEnvelope = z.infer<typeof reply>

export const activity = z.enum(['quickQuote', 'compareQuote'])
export type QuoteActivity = z.infer<typeof activity>

/** A text where something else was typed, and an empty one where it stands for another. */
export const typed = z.union([digits, z.literal('')])
/** A term that follows from a formula is a number. */
export const term = z.union([digits, z.int()])
export const selection = z.enum(['sumassured', 'singlepremium', 'monthlypension'])
/** The unit-linked plan's is the amount that was typed. */
export const premium = z.union([z.number(), digits])
