/*
 * Describes to its base class a list of the commission earned on each policy, with a choice of
 * financial year. The chosen year becomes part of the address, so the service does the narrowing
 * and another choice needs another request. The headers depend on the choice as well, and are
 * therefore worked out by a function for each call rather than fixed when the screen is made.
 */
import { formatDateWithSlash } from '#core/formats/dates'
import { chosenHere } from '#core/pages/place'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { agentHeaders, getFinancialYears } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { amount, phoneLink, years } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'
import type { PolicyWiseCommissionGrowth } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/** What the agent has earned on each policy, in all or in one financial year. */
export class CommissionGrowthDataView extends ListScreen<PolicyWiseCommissionGrowth> {
  constructor() {
    // There is no keep for the select here, as the rows that arrive are already those of the
    // chosen year. The earning date loses its first three characters, which leaves month and year:
    // "05/04/2021" would read "04/2021".
    super({
      title: text.Commission_Growth_DataView_Title,
      back: 'agent/dashboard/3',
      codeCaption: codeCaptions.agent,
      // The year is added straight to the end, so the configured address has to end where a year
      // can follow.
      address: year => configUrl.varnel.COMMISSION_GROWTH_DETAILS + year,
      // The service takes the agent's name for all years alone, as the list opens.
      headers: () => (chosenHere() === undefined ? agentHeaders() : jsonHeader),
      root: 'commissionGrowthDetails',
      heading: [text.PLAN, row => row.planNumber],
      number: [text.POLICY_NUMBER, row => row.policyNo],
      columns: [
        [text.Commission_Growth_DataView_TotalCommission, row => amount(row.netCommission), 'large amount'],
        [text.EARNING_DATE, row => formatDateWithSlash(row.month).slice(3), 'large'],
        [text.Commission_Growth_DataView_FirstYearCommission, row => amount(row.fypCommission), 'amount'],
        [text.Commission_Growth_DataView_RenewalCommission, row => amount(row.renewalCommission), 'amount'],
        [text.Commission_Growth_DataView_BonusCommission, row => amount(row.bonusCommission), 'amount'],
        [text.Commission_Growth_DataView_Premium, row => amount(row.instalmentPremium), 'amount'],
        [text.Commission_Growth_DataView_SumAssured, row => amount(row.sumAssured), 'amount'],
        [text.Commission_Growth_DataView_DOC, row => formatDateWithSlash(row.doc)],
        [text.Commission_Growth_DataView_Term, row => years(row.PolicyTerm)],
        [text.ID_Mobile_Number, row => phoneLink(row.mobileNumber), 'call'],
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
