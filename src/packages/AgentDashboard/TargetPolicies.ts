/*
 * Sets up a list screen of policies for the current financial year through the options it hands to
 * ListScreen. Unlike the portfolio's list it offers no choice of years and no sorting: the year in
 * the address follows from today's date.
 */
import { financialYearsAt, formatDateWithSlash } from '#core/formats/dates'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { widget } from '#framework/widget'
import { agentdashboardlocale } from './agentdashboardlocale'
import { phoneLink, wholeAmount, years } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'
import type { TargetPolicy } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/** The policies that count towards this year's targets. */
export class TargetPolicies extends ListScreen<TargetPolicy> {
  constructor() {
    super({
      title: text.BUSINESSPERFORMANCE_TITLE,
      back: 'agent/dashboard',
      codeCaption: codeCaptions.agent,
      // The list of financial years has the last one first and the current one second, hence the
      // 1. It is worked out whenever the address is asked for, so a screen built before the year
      // changes doesn't hold on to the old one.
      address: () => configUrl.varnel.TARGET_POLICIES + financialYearsAt()[1].value,
      headers: () => jsonHeader,
      root: 'portfolioDetails',
      heading: [text.PLAN, row => word(row.planType)],
      number: [text.POLICY_NUMBER, row => row.policyNumber],
      columns: [
        [text.FirstPremiumTitle, row => wholeAmount(row.premium), 'large amount'],
        [text.FirstYearCommissionTitle, row => wholeAmount(row.firstYearCommission), 'large amount'],
        [text.BP_DOC, row => formatDateWithSlash(row.doc)],
        [text.TERM, row => years(row.policyTerm)],
        [text.ID_Mobile_Number, row => phoneLink(row.mobileNumber), 'call'],
      ],
      emptyText: text.TARGETPOLICYGRID_EMPTY_TEXT,
    })
  }
}

export const targetpolicies = widget('targetpolicies', TargetPolicies)
