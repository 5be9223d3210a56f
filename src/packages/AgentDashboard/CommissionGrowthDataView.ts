import { formatDateWithSlash } from '#core/formats/dates'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { agentHeaders, getFinancialYears } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { amount, phoneLink, years } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'

const text = locale.getConfigs(agentdashboardlocale)

interface PolicyWiseCommissionGrowth {
  policyNo: number
  planNumber: number
  doc: string
  month: string
  PolicyTerm: string
  sumAssured: number
  mobileNumber: string
  instalmentPremium: number
  renewalCommission: string
  bonusCommission: string
  fypCommission: string
  netCommission: string
}

/** What the agent has earned on each policy, in all or in one financial year. */
export class CommissionGrowthDataView extends ListScreen<PolicyWiseCommissionGrowth> {
  constructor() {
    super({
      title: text.Commission_Growth_DataView_Title,
      back: 'agent/dashboard/3',
      codeCaption: codeCaptions.agent,
      address: year => configUrl.varnel.COMMISSION_GROWTH_DETAILS + year,
      headers: isFirst => (isFirst ? agentHeaders() : jsonHeader),
      root: 'commissionGrowthDetails',
      heading: row => row.planNumber,
      number: row => row.policyNo,
      columns: row => [
        [text.Commission_Growth_DataView_DOC, formatDateWithSlash(row.doc)],
        [text.Commission_Growth_DataView_SumAssured, amount(row.sumAssured)],
        [text.Commission_Growth_DataView_Term, years(row.PolicyTerm)],
        [text.ID_Mobile_Number, phoneLink(row.mobileNumber)],
        [text.Commission_Growth_DataView_Premium, amount(row.instalmentPremium)],
        [text.Commission_Growth_DataView_RenewalCommission, amount(row.renewalCommission)],
        [text.Commission_Growth_DataView_BonusCommission, amount(row.bonusCommission)],
        [text.Commission_Growth_DataView_FirstYearCommission, amount(row.fypCommission)],
        [text.Commission_Growth_DataView_TotalCommission, amount(row.netCommission)],
        [text.EARNING_DATE, formatDateWithSlash(row.month).slice(3)],
      ],
      select: {
        label: text.Commission_Growth_Select_Label,
        rows: getFinancialYears(),
        displayField: 'year',
        valueField: 'value',
      },
    })
  }
}

export const commissiongrowthdataview = widget('commissiongrowthdataview', CommissionGrowthDataView)
