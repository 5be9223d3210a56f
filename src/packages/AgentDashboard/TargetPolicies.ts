import { formatDateWithSlash } from '#core/formats/dates'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { financialYears } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { phoneLink, wholeAmount, years } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'

const text = locale.getConfigs(agentdashboardlocale)

interface TargetPolicy {
  policyNumber: string
  doc: string
  planType: string
  policyTerm: string
  premium: number
  mobileNumber: string
  firstYearCommission: number
}

/** The policies that count towards this year's targets. */
export class TargetPolicies extends ListScreen<TargetPolicy> {
  constructor() {
    super({
      title: text.BUSINESSPERFORMANCE_TITLE,
      back: 'agent/dashboard',
      codeCaption: codeCaptions.agent,
      address: () => configUrl.varnel.TARGET_POLICIES + financialYears()[1].value,
      headers: () => jsonHeader,
      root: 'portfolioDetails',
      heading: row => row.planType,
      number: row => row.policyNumber,
      columns: row => [
        [text.BP_DOC, formatDateWithSlash(row.doc)],
        [text.FirstYearCommissionTitle, wholeAmount(row.firstYearCommission)],
        [text.TERM, years(row.policyTerm)],
        [text.FirstPremiumTitle, wholeAmount(row.premium)],
        [text.ID_Mobile_Number, phoneLink(row.mobileNumber)],
      ],
      emptyText: text.TARGETPOLICYGRID_EMPTY_TEXT,
    })
  }
}

export const targetpolicies = widget('targetpolicies', TargetPolicies)
