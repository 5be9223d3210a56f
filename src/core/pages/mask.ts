import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { type Asker, answerFor } from '#framework/asker'
import { cover } from '#framework/Mask'

/** How long a user waits for something to read before the page can be used again. */
const patience = 30_000

interface Waiting {
  text?: string
  /** The user waits for something to read. After a while the page can be used all the same. */
  reads?: boolean
}

/** Covers the page until there is an answer for whoever has asked, and no longer than they wait for it. */
export const covered = <Answer>(
  asker: Asker,
  answer: Promise<Answer>,
  { text = locale.getConfigs(constants).Global.MASK_TEXT_PLEASEWAIT, reads }: Waiting = {},
): Promise<Answer> => answerFor(asker, answer, cover(text, reads ? patience : undefined))
