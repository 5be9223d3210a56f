import bell from '@material-design-icons/svg/filled/notifications.svg?raw'
import { convertDateToUTCFormat } from '#core/formats/dates'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { agentHeaders } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { amount, phoneLink, term } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'

const text = locale.getConfigs(agentdashboardlocale)

interface PersistentPolicy {
  policyNo: number
  planNumber: number
  paymentMode: string
  dateOfCommencement: string
  policyTerm: string
  sumAssured: string
  instalmentPremium: number
  firstUnpaidPremiumDate: string
  status: string
  mobileNumber: string
  agencyCode: string
}

/** The policies that the agent has sold, and whether they are still in force. */
export class PolicyPersistencyDetails extends ListScreen<PersistentPolicy> {
  constructor() {
    super({
      title: text.POLICYPERSISTENCY,
      back: 'agent/dashboard/2',
      codeCaption: codeCaptions.user,
      address: () => configUrl.varnel.POLICYPERSISTENCY_DETAILS,
      headers: agentHeaders,
      root: 'policyPersistency',
      sort: [
        row => Number(row.policyNo),
        row => row.dateOfCommencement ?? '',
        row => row.sumAssured ?? '',
        row => Number(row.instalmentPremium),
        row => row.firstUnpaidPremiumDate ?? '',
      ],
      icon: bell,
      heading: row => `${text.PLAN} ${row.planNumber ?? ''}`,
      number: row => `${text.POLICY_NUMBER} ${row.policyNo ?? ''}`,
      columns: row => [
        [text.DOC, convertDateToUTCFormat(row.dateOfCommencement)],
        [text.TERM, term(row.policyTerm)],
        [text.MODE, row.paymentMode],
        [text.SUM_ASSURED, amount(row.sumAssured)],
        [text.PREMIUM, amount(row.instalmentPremium)],
        [text.FUP, convertDateToUTCFormat(row.firstUnpaidPremiumDate)],
        [text.STATUS, row.status === 'Active' ? 'Inforce' : row.status],
        [text.ID_Mobile_Number, phoneLink(row.mobileNumber)],
        [text.PP_AGGENCY_CODE, row.agencyCode],
      ],
    })
  }
}

export const policypersistencydetails = widget('policypersistencydetails', PolicyPersistencyDetails)
