import { hasAnswered } from '#core/services/call'
import { openDocument } from '#core/services/downloads'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import type { Asker } from '#framework/asker'
import { qnicommonLocale } from './qnicommonLocale'
import { quoteCall, say } from './quoteService'
import { quoteRecords } from './requests'

const text = locale.getConfigs(qnicommonLocale)

interface QuoteDocument<Reply> {
  body: unknown
  /** Lets the agent send it instead, where the phone app can. */
  share?: boolean
  /** Reads from the reply where the document is. */
  documentOf: (reply: Partial<Reply>) => string | undefined
}

/** Opens what a customer takes home. To be called in the tap itself. */
export async function openQuoteDocument<Reply extends object>(
  screen: Asker,
  address: string,
  document: QuoteDocument<Reply>,
): Promise<void> {
  await openDocument<Reply>(screen, address, {
    ...quoteCall(),
    ...document,
    name: `${quoteRecords().answers.productName} Benefit Illustration`,
    mask: true,
    reads: true,
    onFailure: reply => void say(hasAnswered(reply) ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR),
  })
  restartTimer()
}
