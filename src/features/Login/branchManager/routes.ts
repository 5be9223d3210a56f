import { changeView, stay } from '#core/pages/pages'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { startPages } from '#core/session/startPages'
import { withSession } from '#core/session/withSession'
import { type Route, router } from '#framework/router'
import { networkError, resultOf, resultText } from '../shared/results'
import { branchManager } from './BranchManager'
import { createAgent } from './CreateAgentNew'
import { type ConfirmReply, newEmployee } from './employee'
import { say } from './service'

/** The routes of branch managers, and of staff who sign in for the first time. */
export const routes: Route[] = [
  ...['BranchManager', 'CustomerZoneSignUp', 'EmployeeSignUp'].map(path => ({ path, action: confirmRecord })),
  { path: 'DuplicateUser/:emailData', parts: { emailData: '.*?' }, action: onValidDupForm },
  ...withSession(
    [{ path: 'CreateAgent', action: () => changeView(createAgent()) }],
    startPages.branchManagers,
  ),
]

function confirmRecord(): void {
  const employee = newEmployee.take()
  if (employee) changeView(branchManager().show(employee))
  else router.redirectTo('Login')
}

/** Checks the link that is mailed to somebody who has an account already, and is to have another one. */
async function onValidDupForm(emailData: string): Promise<void> {
  const { ok, body } = await request<ConfirmReply>(router.way, configUrl.common.QEV_SIGNIN_DUPLICATE_OTP, {
    mask: true,
    body: { emailData },
  })
  const code = resultOf(body)?.resultCode
  if (!ok || code !== 'BM00028') {
    say(ok ? resultText(code) : networkError)
    return stay()
  }
  const screen = branchManager()
  screen.showDuplicate(body)
  changeView(screen)
}
