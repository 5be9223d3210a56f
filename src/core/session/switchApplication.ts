import { HeaderLocale } from '#core/header/HeaderLocale'
import { jsonHeader, type Reply, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { type Result, resultOf } from '#core/services/results'
import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Asker } from '#framework/asker'
import { alert, ask } from '#framework/MessageBox'
import { isPhoneApp } from '#platform/phone'
import { currentApp, neighbour } from './currentApp'
import { type EntitlementEntry, EntitlementsUtil } from './EntitlementsUtil'
import { kept } from './kept'
import { startPages } from './startPages'
import { UserInfoFactory } from './UserInfoFactory'

/** What is said when the services grant nothing. */
export const refusals = locale.getConfigs({
  IN_En: {
    ALREADY_HERE: 'You are already present in the selected application',
    FAILURE: 'Failure ',
    NO_SERVICE: 'Unable to connect the service ',
    NOT_VALIDATED: 'Application is not Validated',
  },
  IN_Hi: {
    ALREADY_HERE: 'आप पहले से चुने गए ऐप्लिकेशन में हैं',
    FAILURE: 'नहीं हो सका',
    NO_SERVICE: 'सेवा से कनेक्ट नहीं हो सका',
    NOT_VALIDATED: 'ऐप्लिकेशन सत्यापित नहीं है',
  },
})
const text = locale.getConfigs(HeaderLocale)

/** Where the applications of the suite begin for a user who comes from another one. */
const startRoutes: Record<string, string> = { Pelvo: startPages.customers, Varnel: startPages.agents }

/** The applications between which the user can change. An application of the phone can't open another one. */
export const applications = (): { appName: string; appValue: string }[] =>
  isPhoneApp() || !UserInfoFactory.getWebToken()
    ? []
    : (kept.getRecord('appList') ?? []).filter(({ appValue }) => startRoutes[appValue])

/**
 * Takes the user to another application of the suite, once the services have agreed and the user has too. False
 * when the user stays.
 */
export async function switchApplication(asker: Asker, app: string, name: string): Promise<boolean> {
  if (app === currentApp.name) {
    alert(words.ALERT, refusals.ALREADY_HERE)
    return false
  }
  const list = await askForEntitlements(asker, configUrl.common.QEV_VALIDATE_ROLE, { app }, refusals.FAILURE)
  if (!list || !kept.get('userRole')) return false
  const answer = await ask({
    title: text.LOGOUTTITLE,
    text: text.SWITCHROLE_ALERT.replace('{0}', name.toUpperCase()),
    buttons: { no: words.NO, yes: words.YES },
  })
  if (answer === 'no' || !startRoutes[app]) return false
  EntitlementsUtil.leaveFor(list)
  location.href = neighbour(app, startRoutes[app])
  return true
}

interface EntitlementsReply {
  status: unknown
  data: { resourceList?: EntitlementEntry[] }[]
  resultInfoList: Result[]
}

/** The features that the services grant; nothing when they refuse, which the user has then been told. */
export async function askForEntitlements(
  asker: Asker,
  address: string,
  body: object,
  withoutList: string,
): Promise<EntitlementEntry[] | undefined> {
  const reply = await request<EntitlementsReply>(asker, address, {
    mask: true,
    signedIn: true,
    headers: jsonHeader,
    body,
  })
  const list = reply.ok && rowsOf(reply.body.data)[0]?.resourceList
  if (list) return rowsOf(list)
  alert(words.ALERT, refusalOf(reply, withoutList))
}

function refusalOf({ ok, body }: Reply<EntitlementsReply>, withoutList: string): string {
  const refused = Number(body.status) === 400
  const result = resultOf(body)
  if (ok && body.data?.[0]) return withoutList
  if (refused && result?.resultCode === '32511')
    return ok ? refusals.NOT_VALIDATED : text.VALIDATION_ERROR_MESSAGE
  return ok || refused ? result?.resultDesc || refusals.FAILURE : refusals.NO_SERVICE.trim()
}
