import { configUrl } from '#core/QEVcommon/config'
import { jsonHeader, request } from '#core/Velcora/call'
import { UserInfoFactory } from '#core/Velcora/UserInfoFactory'
import { alert } from '#framework/MessageBox'
import { router } from '#framework/router'
import { openExternal } from '#platform/openExternal'

/** A list that the content service keeps. */
interface ContentFeedReply {
  totalrecords: number
  items: { data: { htmlFile: string; langCode: string }[] }
}

const inHindi = () => UserInfoFactory.getUserLocale() === 'IN_Hi'

/** Opens the help page for the user's language, or says that there is none. */
export async function showFeedbackHelp(): Promise<void> {
  const { ok, body } = await request<ContentFeedReply>(
    undefined,
    `${configUrl.feedback.FEEDBACK_HELP}/AgentApp`,
    {
      method: 'GET',
      headers: jsonHeader,
    },
  )
  if (!ok) return
  const page = Number(body.totalrecords) > 0 && body.items?.data?.[inHindi() ? 1 : 0]
  if (!page || !openExternal(page.htmlFile)) alert('Alert', 'No Data Found')
}

/** Opens the list of answers for those who can't sign in. */
export async function showTroubleshooting(): Promise<void> {
  const { body } = await request<ContentFeedReply>(
    undefined,
    `${configUrl.common.QEV_PELVO_FAQ}/CustomerApp`,
    {
      method: 'GET',
      headers: jsonHeader,
      mask: true,
    },
  )
  const pages = Array.isArray(body.items?.data) ? body.items.data : []
  openExternal(pages.find(page => page?.langCode === (inHindi() ? 'Hindi' : 'English'))?.htmlFile)
}

export const registerFeedback = () => router.redirectTo('portalFeedback/register')
export const trackFeedback = () => router.redirectTo('portalFeedback/track')
