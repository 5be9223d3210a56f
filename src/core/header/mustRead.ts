import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { type ContentFeedReply, type HelpPage, itemsOf } from '#core/services/contentFeed'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { openExternal } from '#platform/openExternal'

/** Opens the answers that every user should read, also those who can't sign in. */
export async function onMustReadUserClick(): Promise<void> {
  const { body } = await request<ContentFeedReply<HelpPage>>(
    undefined,
    `${configUrl.common.QEV_PELVO_FAQ}/CustomerApp`,
    { method: 'GET', headers: jsonHeader, mask: true },
  )
  const language = UserInfoFactory.getUserLocale() === 'IN_Hi' ? 'Hindi' : 'English'
  openExternal(itemsOf(body).find(page => page?.langCode === language)?.htmlFile)
}
