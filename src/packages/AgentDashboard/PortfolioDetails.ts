/*
 * Sets up a list screen through the options it hands to ListScreen: where the rows come from, what
 * they can be sorted by and how each is shown. The choices of years come from getFinancialYears,
 * and the address takes a year as its ending. The class adds no state or methods of its own.
 */
import { formatDateWithSlash } from '#core/formats/dates'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { getFinancialYears } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { amount, capital, phoneLink, planTypeName, state, whole } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'
import type { PortfolioPolicy } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/** The policies of the agent's portfolio, all of them or those of one financial year. */
export class PortfolioDetails extends ListScreen<PortfolioPolicy> {
  constructor() {
    // The amounts are sorted as whole numbers, the dates and phone numbers as the text that was
    // sent, where a missing one counts as ''.
    super({
      title: text.PORTFOLIO_DETAILS,
      back: 'agent/dashboard/1',
      codeCaption: codeCaptions.user,
      // The year follows the address directly, with nothing put between them. The choice of all
      // years has the value 'fullyear', so it needs no case of its own.
      address: year => configUrl.varnel.AGENT_PORTFOLIO_DETAILS + year,
      // A function, so that userType is read from what is kept when the headers are wanted, not
      // when the screen is built.
      headers: () => ({ ...jsonHeader, userType: kept.get('userType') }),
      root: 'portfolioDetails',
      sort: [
        row => whole(row.sumAssured),
        row => whole(row.premium),
        row => row.doc ?? '',
        row => row.fup ?? '',
        row => row.mobileNumber ?? '',
      ],
      heading: [text.LINE_OF_BUSINESS, row => planTypeName(row.planType)],
      number: [text.POLICY_NUMBER, row => row.policyNumber],
      columns: [
        [text.LABEL_TEXT_PREMIUM, row => amount(whole(row.premium)), 'large amount'],
        [text.FUP, row => formatDateWithSlash(row.fup), 'large'],
        [text.STATUS, row => state(capital(row.policyStatus)), 'state'],
        [text.DOC, row => formatDateWithSlash(row.doc)],
        [text.LABEL_TEXT_SUMASSURED, row => amount(whole(row.sumAssured)), 'amount'],
        [text.ID_Mobile_Number, row => phoneLink(row.mobileNumber), 'call'],
        [text.PLAN, row => row.planNumber],
        [text.PP_AGGENCY_CODE, row => row.agencyCode],
      ],
      emptyText: text.NO_DETAILS_TEXT,
      select: {
        label: text.EMTY_TEXT_SELECT_YEAR,
        rows: getFinancialYears(),
        displayField: 'year',
        valueField: 'value',
        mask: true,
      },
    })
  }
}

export const portfoliodetails = widget('portfoliodetails', PortfolioDetails)
