/*
 * Lays down what a call to the lists of the content service, or to the saving of feedback, must
 * carry and what a list answers. Most entries come from one helper and so share a single reply
 * form; the banners replace it, and feedback is sent with a body of its own. An address that ends
 * in a slash also covers what lies below it, while saveFeedback must match in full.
 */
import { z } from 'zod'
import { type Contract, filled, json, plain } from '../contract'

/** The lists of the content service. Without a token, those for agents answer that nobody is signed in. */

const feeds = 'BFFService/sales/dashboard'

/** Every member of an item is a text. */
const reply = z.object({
  totalrecords: z.number(),
  items: z.object({
    data: z.array(z.looseObject({ langCode: z.enum(['English', 'Hindi']) }).catchall(z.string())),
  }),
})

/**
 * Without an argument no header is demanded; a token may still travel along, but not an empty one.
 */
const list = (headers: Contract['headers'] = {}): Contract => ({ method: 'GET', headers, reply })

/**
 * Naming no method makes saveFeedback a POST, and its strict objects refuse any member that isn't
 * listed.
 */
export const contentContracts: Record<string, Contract> = {
  [`${feeds}/posters/`]: list(),
  [`${feeds}/videos/`]: list(),
  [`${feeds}/circulars/`]: list(),
  [`${feeds}/news/`]: list(),
  [`${feeds}/brochures/`]: list(),
  [`${feeds}/greetings/`]: list(json),
  [`${feeds}/forms/`]: list(),
  [`${feeds}/grievance/`]: list(),
  [`${feeds}/plantypes/`]: list(),
  [`${feeds}/products/`]: list(),
  [`${feeds}/scrollText/`]: list(),
  [`${feeds}/feedback/`]: list(json),
  [`${feeds}/faq/`]: list(json),
  [`${feeds}/images-banners/`]: {
    ...list(),
    reply: z.object({ items: z.object({ data: z.array(z.unknown()) }) }),
  },
  'BFFService/feedback/saveFeedback': {
    headers: plain,
    body: z.strictObject({
      appName: filled,
      feedbackText: z.string(),
      userId: z.string().nullable(),
      device: z.enum(['web', 'Mobile']),
      appRating: z.number().min(1).max(10).optional(),
      questions: z.array(
        z.strictObject({
          questionId: z.string().regex(/^Q\d+$/),
          questionText: filled,
          rating: z.number().min(1).max(5),
        }),
      ),
    }),
  },
}
