import { jsonHeader, type Reply, request } from '#core/services/call'
import { widget } from '#framework/widget'
import type { CoverageConfiguration } from '../serviceTypes'
import { QuickQuoteCoverage } from './QuickQuoteCoverage'

/** The third step of a quote for the routes on which a data file says what the plan offers, and what the form asks. */
export class QuoteForm extends QuickQuoteCoverage {
  override itemId = 'quoteform'

  protected override configuration(): Promise<Reply<CoverageConfiguration>> {
    return request(this, 'modern/resources/ZOZCommon/data/QuoteForm.json', {
      method: 'GET',
      headers: jsonHeader,
      mask: true,
    })
  }
}

export const quoteform = widget('quoteform', QuoteForm)
