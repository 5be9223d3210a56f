import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { serverError } from '#core/services/offLineAccess'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { openExternal } from '#platform/openExternal'
import { type ContentFeedReply, itemsOf } from './contentFeed'

/** An item of the lists of help pages: a page in one language. */
interface HelpPage {
  htmlFile: string
  langCode: string
}

const { noData } = locale.getConfigs({
  IN_En: { noData: 'No Data Found' },
  IN_Hi: { noData: 'कोई जानकारी नहीं मिली' },
})

/** Tells a user who has asked for a page that there is none. */
const sayNoData = (): void => void alert(words.ALERT, noData)

/** Opens the answers that every user should read, also those who can't sign in. */
export async function onMustReadUserClick(): Promise<void> {
  const { ok, body } = await request<ContentFeedReply<HelpPage>>(
    undefined,
    `${configUrl.common.QEV_PELVO_FAQ}/CustomerApp`,
    { method: 'GET', headers: jsonHeader, mask: true },
  )
  const language = UserInfoFactory.getUserLocale() === 'IN_Hi' ? 'Hindi' : 'English'
  const page = itemsOf(body).find(({ langCode }) => langCode === language)
  if (!ok) serverError()
  else if (!openExternal(page?.htmlFile)) sayNoData()
}

/** Opens the help on feedback. */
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
