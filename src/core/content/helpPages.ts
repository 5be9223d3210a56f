import { openLoading } from '#core/pages/loadingWindow'
import { type Call, hasAnswered, jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { serverError } from '#core/services/offLineAccess'
import { currentApp } from '#core/session/currentApp'
import { session } from '#core/session/endSession'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { type ContentFeedReply, itemsOf } from './contentFeed'
import { openUpload } from './uploads'

/** An item of the lists of help pages: a page in one language. */
interface HelpPage {
  htmlFile: string
  langCode: string
}

const { noData } = locale.getConfigs({
  IN_En: { noData: 'No Data Found' },
  IN_Hi: { noData: 'कोई जानकारी नहीं मिली' },
})

/** Opens the answers that every user should read, also those who can't sign in. */
export const onMustReadUserClick = (): Promise<void> =>
  openHelp(`${configUrl.common.QEV_PELVO_FAQ}/CustomerApp`, { mask: true })

/** Opens the help on feedback. */
export const getFeedbackHelp = (): Promise<void> =>
  openHelp(`${configUrl.feedback.FEEDBACK_HELP}/${currentApp.channel}`)

/**
 * Opens the page for the user's language among those that an address lists, or says that there is none. Call this in
 * the tap itself, as `openLoading` wants it.
 */
async function openHelp(address: string, options: Call = {}): Promise<void> {
  const opened = openLoading()
  const reply = await request<ContentFeedReply<HelpPage>>(session(), address, {
    method: 'GET',
    headers: jsonHeader,
    ...options,
  })
  const language = UserInfoFactory.getUserLocale() === 'IN_Hi' ? 'Hindi' : 'English'
  const page = itemsOf(reply.body).find(({ langCode }) => langCode === language)
  if (openUpload(page?.htmlFile, opened)) return
  opened?.close()
  if (hasAnswered(reply)) alert(words.ALERT, noData)
  else serverError()
}
