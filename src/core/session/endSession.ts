import { closeOverlays } from '#core/pages/closeOverlays'
import { unmask } from '#core/pages/mask'
import type { Container } from '#framework/Container'
import { find } from '#framework/find'
import { session } from '#platform/session'
import { agentRecords } from './agentRecords'
import { emptyOstrelGlobal } from './OstrelGlobal'
import { UserInfoFactory } from './UserInfoFactory'

/** What a session leaves in the tab's memory. The role, the language and the key data stay. */
const sessionKeys =
  'fromLogedInUser agentOtpRef activePkg agentIdamId userRoles selectedDisplayValue accessToken bmCode securityInfo userId profileUserName premierServiceTag checkPercentage entitlementstoreData anotherentitlementstoreData PaymentType transactionContext SelectedPlan planText settingsObject previousPage lastAccessTime BookedBusinessYear agentCode clubType clubDetails agencyCode userType activeRoute activeView leftfeedback getForgotMPIN verified userData routeItem financialYear modernPolicySearch usertype employeeDetails length mpinSetUpLater role roles validUsers adminEmpLoginRes isSuperAdmin SelectedType firstLogin leftEntitlements quoteSearch'.split(
    ' ',
  )

let life = new AbortController()

/** Aborted when the session ends: the timers, questions and requests that must not outlive it take this. */
export const sessionSignal = (): AbortSignal => life.signal

/**
 * Ends the session on this page, before anything else happens: what was kept of the agent goes, and with it all that
 * the page shows. The caller then tells the service, if need be, and shows what comes next.
 */
export function endSession({ signedOut = false } = {}): void {
  const wasSignedIn = !!UserInfoFactory.getWebToken()
  // A field under the cursor reports a change as it goes: what that keeps has to be the agent's still.
  if (wasSignedIn) find<Container>('main')?.removeAll()
  session.remove(...sessionKeys)
  UserInfoFactory.value = ''
  // Before the sign-in is complete, the page shows nothing of an agent.
  if (!wasSignedIn) return
  agentRecords.release({ signedOut })
  emptyOstrelGlobal()
  life.abort()
  life = new AbortController()
  closeOverlays()
  unmask()
}
