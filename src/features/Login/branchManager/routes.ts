import { changeView } from '#core/pages/pages'
import { SessionMonitor } from '#core/session/SessionMonitor'
import { withSession } from '#core/session/withSession'
import { type Route, router } from '#framework/router'
import { session } from '#platform/session'
import { branchManager } from './BranchManager'
import { createAgent } from './CreateAgentNew'

/** The routes of branch managers, and of staff who sign in for the first time. */
export const routes: Route[] = [
  ...['BranchManager', 'CustomerZoneSignUp', 'EmployeeSignUp'].map(path => ({ path, action: confirmRecord })),
  ...withSession([
    {
      path: 'CreateAgent',
      action() {
        SessionMonitor.start()
        changeView(createAgent())
      },
    },
  ]),
]

function confirmRecord(): void {
  if (session.getRecord('employeeDetails')) changeView(branchManager())
  else router.redirectTo('Login')
}
