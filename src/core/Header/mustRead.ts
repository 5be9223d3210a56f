/*
 * Fetches the help pages, picks the one in the user's language and opens its file outside the
 * application.
 */
import { configUrl } from '#core/QEVcommon/config'
import { jsonHeader, request } from '#core/Velcora/call'
import { type ContentFeedReply, type HelpPage, itemsOf } from '#core/Velcora/contentFeed'
import { UserInfoFactory } from '#core/Velcora/UserInfoFactory'
import { openExternal } from '#platform/openExternal'

/** Opens the answers that every user should read, also those who can't sign in. */
export async function onMustReadUserClick(): Promise<void> {
  const { body } = await request<ContentFeedReply<HelpPage>>(
    undefined,
    `${configUrl.common.QEV_PELVO_FAQ}/CustomerApp`,
    { method: 'GET', headers: jsonHeader, mask: true },
  )
  // Any locale but IN_Hi gets the English page.
  const language = UserInfoFactory.getUserLocale() === 'IN_Hi' ? 'Hindi' : 'English'
  // If no page has that language, openExternal receives undefined.
  openExternal(itemsOf(body).find(page => page?.langCode === language)?.htmlFile)
}
