import { configUrl } from '#core/QEVcommon/config'
import { locale } from '#core/QEVcommon/locale'
import { jsonHeader } from '#core/Velcora/call'
import { widget } from '#framework/widget'
import { financialYears } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { date, phone, wholeRupees } from './formats'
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
      columns: [
        [text.BP_DOC, row => date(row.doc)],
        [text.FirstYearCommissionTitle, row => wholeRupees(row.firstYearCommission)],
        [text.TERM, row => `${Number(row.policyTerm)} ${text.YEARS}`],
        [text.FirstPremiumTitle, row => wholeRupees(row.premium)],
        [text.ID_Mobile_Number, row => phone(row.mobileNumber)],
      ],
      emptyText: text.TARGETPOLICYGRID_EMPTY_TEXT,
    })
  }
}

export const targetpolicies = widget('targetpolicies', TargetPolicies)
