import { jsonHeader, type Reply, request } from '#core/services/call'
import { widget } from '#framework/widget'
import { isLinked, type Plan } from '../plans'
import { records } from '../records'
import type { CoverageConfiguration } from '../serviceTypes'
import { describedform } from './DescribedForm'
import type { EntryForm } from './EntryForm'
import { QuickQuoteCoverage } from './QuickQuoteCoverage'

/** The third step of a quote for the routes on which a data file says what the plan offers, and what the form asks. */
export class QuoteForm extends QuickQuoteCoverage {
  override itemId = 'quoteform'
  protected override illustrates = this.plan.illustrationStep === true

  /** The unit-linked plan has its own: it is illustrated, and has no price. */
  protected override formFor(plan: Plan): EntryForm {
    return isLinked(records.QUOTEREQ?.productCode) ? super.formFor(plan) : describedform()
  }

  protected override configuration(): Promise<Reply<CoverageConfiguration>> {
    return request(this, 'modern/resources/ZOZCommon/data/QuoteForm.json', {
      method: 'GET',
      headers: jsonHeader,
      mask: true,
    })
  }
}

export const quoteform = widget('quoteform', QuoteForm)
