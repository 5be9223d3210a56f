import { referenceTables } from '#core/reference/referenceTables'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { router } from '#framework/router'
import { startAt } from './pages'

/**
 * Goes to a page of the feedback package. A user who was on the way there before the sign-in starts at the role's
 * own first page instead.
 */
export function goToFeedback(activeRoute: 'feedbackRegister' | 'trackFeedback', page: string): void {
  if (kept.get('activeRoute') !== activeRoute) return router.redirectTo(page)
  if (!UserInfoFactory.getWebToken()) return router.redirectTo('MLogin')
  const start = referenceTables.feedbackDashboard.find(
    ({ acceptedRole, appType }) => acceptedRole === kept.get('userRole') && appType === currentApp.id,
  )
  if (start) startAt(start.route)
}
