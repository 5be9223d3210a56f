import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import type { Details, Person } from '#core/session/beginSession'
import { currentApp } from '#core/session/currentApp'
import { type EntitlementEntry, EntitlementsUtil } from '#core/session/EntitlementsUtil'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { isPhoneApp } from '#platform/phone'
import { LoginLocale } from './LoginLocale'
import type { Result } from './shared/results'
import type { Refusal } from './shared/ServiceForm'

/** What the sign-ins of all roles have in common. */

/** What a service tells about the user who signs in. */
export interface UserReply {
  resultInfoList: Result[]
  name: string
  isNRI: boolean | string
  idamId: string
  lastAccessTime: string
  validationStatus: string
  isGovtIdExists: boolean
  appList: { appValue: string; appName: string }[]
  data: { app: string; resourceList?: EntitlementEntry[] }[]
}

const text = locale.getConfigs(LoginLocale)

/** What somebody may do in an application. Of several lists for it, the last one counts. */
export function entitlementsOf(data: UserReply['data'] | undefined, application: string): Details {
  const own = rowsOf(data).findLast(({ app, resourceList }) => app === application && resourceList)
  return own ? EntitlementsUtil.records(rowsOf(own.resourceList)) : {}
}

/** What the services tell of somebody, as the session keeps it. */
export function personOf(
  { name, isNRI, validationStatus, isGovtIdExists, appList, data }: Partial<UserReply>,
  { userId, userRole }: Pick<Person, 'userId' | 'userRole'>,
  application = currentApp.name,
): Person {
  const applications = rowsOf(appList)
  return {
    userId,
    userRole,
    profileUserName: name,
    isNRI,
    validationStatus,
    isGovtIdExists,
    ...(applications.length && { appList: applications }),
    ...entitlementsOf(data, application),
  }
}

/** The sales portal is for agents alone. */
export const needsAgentCode = ({ roles }: { roles?: string[] }): boolean =>
  currentApp.name === 'Morrant' && !!roles?.length && !roles.includes('AGENT')

/** The page that the links in the services' e-mails open. */
export const redirectUrl = (): string =>
  isPhoneApp()
    ? configUrl.common.REGISTER_VERIFY_MAIL_LINK_MOBILE_REDIRECT_URL
    : configUrl.common.REGISTER_VERIFY_MAIL_LINK_REDIRECT_URL

export const wrongPassword: Refusal = {
  text: html`${text.ID_INVALID_PWD_TEXT}
    <p><b>${text.ID_GUIDELINES_PWD_TEXT}</b></p>
    <ul>
      <li>${text.ID_GUIDELINES_PWD_TEXT1}</li>
      <li>${text.ID_GUIDELINES_PWD_TEXT2}</li>
      <li>${text.ID_GUIDELINES_PWD_TEXT3}</li>
      <li>${text.ID_GUIDELINES_PWD_TEXT4}</li>
      <li>${text.ID_GUIDELINES_PWD_TEXT5}</li>
    </ul>`,
  focus: 'password',
}
