import { jsonHeader, type Reply, request } from '#core/services/call'
import { widget } from '#framework/widget'
import type { CoverageConfiguration } from '../serviceTypes'
import { QuickQuoteCoverage } from './QuickQuoteCoverage'

/** The same step where a data file says what the plan offers, and which questions the form has. */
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
