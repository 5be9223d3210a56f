import { referenceTables } from '#core/reference/referenceTables'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { type ContentFeedReply, type HelpPage, itemsOf, sayNoData } from '#core/services/contentFeed'
import { serverError } from '#core/services/offLineAccess'
import { currentApp } from '#core/session/currentApp'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { router } from '#framework/router'
import { openExternal } from '#platform/openExternal'
import { session } from '#platform/session'
import { startAt } from './pages'

export const getFeedbackHelp = (): Promise<void> => openHelp(`${configUrl.feedback.FEEDBACK_HELP}/AgentApp`)

/** Opens the help page for the user's language, of those that an address lists, or says that there is none. */
export async function openHelp(address: string): Promise<void> {
  const { ok, body } = await request<ContentFeedReply<HelpPage>>(undefined, address, {
    method: 'GET',
    headers: jsonHeader,
  })
  if (!ok) return serverError()
  const [english, hindi] = Number(body.totalrecords) > 0 ? itemsOf(body) : []
  const page = UserInfoFactory.getUserLocale() === 'IN_En' ? english : hindi
  if (!openExternal(page?.htmlFile)) sayNoData()
}

/**
 * Goes to a page of the feedback package. A user who was on the way there before the sign-in starts at the role's
 * own first page instead.
 */
export function goToFeedback(activeRoute: 'feedbackRegister' | 'trackFeedback', page: string): void {
  if (session.get('activeRoute') !== activeRoute) return router.redirectTo(page)
  if (!UserInfoFactory.getWebToken()) return router.redirectTo('MLogin')
  const start = referenceTables.feedbackDashboard.find(
    ({ acceptedRole, appType }) => acceptedRole === session.get('userRole') && appType === currentApp.id,
  )
  if (start) startAt(start.route)
}
