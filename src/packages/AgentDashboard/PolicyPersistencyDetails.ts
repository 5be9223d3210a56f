/*
 * Describes the list of an agent's sold policies: where its rows come from, how they are ordered
 * and what is said of each. `ListScreen` does the rest from this description: it asks once when
 * the screen first comes onto the page, sorts the rows and draws them. There is no choice to make
 * here, so all rows that arrive are shown.
 */
import { convertDateToUTCFormat } from '#core/formats/dates'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { agentHeaders } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { amount, phoneLink, state, term } from './formats'
import { codeCaptions, ListScreen } from './ListScreen'
import type { PersistentPolicy } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/** The policies that the agent has sold, and whether they are still in force. */
export class PolicyPersistencyDetails extends ListScreen<PersistentPolicy> {
  constructor() {
    super({
      title: text.POLICYPERSISTENCY,
      back: 'agent/dashboard/2',
      codeCaption: codeCaptions.user,
      // The address is the same for any choice, and the rows come in one reply. They are ordered
      // by policy number as a number, so 99 stands before 100, and the later keys only decide
      // between equals. A number that can't be read is NaN, which compares as equal and leaves the
      // order to the next key.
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
      heading: [text.PLAN, row => html`<span class="caption">${text.PLAN} </span>${row.planNumber}`],
      number: [
        text.POLICY_NUMBER,
        row => html`<span class="caption">${text.POLICY_NUMBER} </span>${row.policyNo}`,
      ],
      columns: [
        [text.PREMIUM, row => amount(row.instalmentPremium), 'large amount'],
        [text.FUP, row => convertDateToUTCFormat(row.firstUnpaidPremiumDate), 'large'],
        [text.STATUS, row => state(row.status === 'Active' ? 'Inforce' : row.status), 'state'],
        [text.MODE, row => word(row.paymentMode)],
        [text.TERM, row => term(row.policyTerm)],
        [text.DOC, row => convertDateToUTCFormat(row.dateOfCommencement)],
        [text.SUM_ASSURED, row => amount(row.sumAssured), 'amount'],
        [text.ID_Mobile_Number, row => phoneLink(row.mobileNumber), 'call'],
        [text.PP_AGGENCY_CODE, row => row.agencyCode],
      ],
    })
  }
}

export const policypersistencydetails = widget('policypersistencydetails', PolicyPersistencyDetails)
