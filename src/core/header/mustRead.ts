/*
 * Fetches the list of help pages, opens the first one in the user's language, and tells the user
 * when that doesn't work.
 */
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { type ContentFeedReply, type HelpPage, itemsOf, sayNoData } from '#core/services/contentFeed'
import { serverError } from '#core/services/offLineAccess'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { openExternal } from '#platform/openExternal'

/** Opens the answers that every user should read, also those who can't sign in. */
export async function onMustReadUserClick(): Promise<void> {
  const { ok, body } = await request<ContentFeedReply<HelpPage>>(
    undefined,
    `${configUrl.common.QEV_PELVO_FAQ}/CustomerApp`,
    { method: 'GET', headers: jsonHeader, mask: true },
  )
  // Every locale other than IN_Hi gets the English page.
  const language = UserInfoFactory.getUserLocale() === 'IN_Hi' ? 'Hindi' : 'English'
  const page = itemsOf(body).find(({ langCode }) => langCode === language)
  // A failed request is reported as such, so sayNoData is left for an answer without a page that
  // could be opened.
  if (!ok) serverError()
  else if (!openExternal(page?.htmlFile)) sayNoData()
}
