import bell from '@material-design-icons/svg/filled/notifications.svg?raw'
import { formatDateWithSlash } from '#core/formats/dates'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { session } from '#platform/session'
import { getFinancialYears } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { amount, capital, phoneLink, planTypeName, whole } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'

const text = locale.getConfigs(agentdashboardlocale)

interface PortfolioPolicy {
  planType: string
  policyNumber: string
  policyStatus: string
  doc: string
  fup: string
  sumAssured: number
  premium: number
  mobileNumber: string
  planNumber: number
  agencyCode: string
}

/** The policies of the agent's portfolio, all of them or those of one financial year. */
export class PortfolioDetails extends ListScreen<PortfolioPolicy> {
  constructor() {
    super({
      title: text.PORTFOLIO_DETAILS,
      back: 'agent/dashboard/1',
      codeCaption: codeCaptions.user,
      address: year => configUrl.varnel.AGENT_PORTFOLIO_DETAILS + year,
      headers: () => ({ ...jsonHeader, userType: session.get('userType') }),
      root: 'portfolioDetails',
      sort: [
        row => whole(row.sumAssured),
        row => whole(row.premium),
        row => row.doc ?? '',
        row => row.fup ?? '',
        row => row.mobileNumber ?? '',
      ],
      icon: bell,
      heading: row => planTypeName(row.planType),
      number: row => row.policyNumber,
      mark: row => capital(row.policyStatus),
      columns: row => [
        [text.DOC, formatDateWithSlash(row.doc)],
        [text.FUP, formatDateWithSlash(row.fup)],
        [text.LABEL_TEXT_SUMASSURED, amount(whole(row.sumAssured))],
        [text.LABEL_TEXT_PREMIUM, amount(whole(row.premium))],
        [text.ID_Mobile_Number, phoneLink(row.mobileNumber)],
        ['Plan', row.planNumber],
        ['Agency Code', row.agencyCode],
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
