import { configUrl } from '#core/services/config'
import { callQuoteService } from './quoteService'
import { saveRequest } from './requests'

/** The quote is finished: it is saved with all its answers. The agent goes on meanwhile. */
export function saveQuote(quoteNumber: string): void {
  const address = configUrl.zoz.QNICOMMON_QUICKQUOTE_QUOTE_SAVE
  if (quoteNumber) callQuoteService(undefined, address, { body: saveRequest(quoteNumber) })
}
