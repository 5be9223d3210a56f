import { changeView, stay } from '#core/pages/pages'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { beginSession } from '#core/session/beginSession'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { withoutSession } from '#core/session/withSession'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { type Route, router } from '#framework/router'
import { showInShell, showNewShell } from '../LoginLandingPage'
import { networkError } from '../shared/results'
import { withDecoded } from '../shared/withDecoded'
import { newlogin } from './NewLogin'
import { privacyPolicy } from './PrivacyPolicy'
import { rolesLocale } from './rolesLocale'

const text = locale.getConfigs(rolesLocale)

const goTo = (route: string) => () => router.replace(route)

/** The routes around the sign-ins of everybody but agents. */
export const routes: Route[] = [
  { path: 'logoutToLogin', action: onLogoutToLogin },
  ...withoutSession([{ path: 'EMPLogin', action: onEmployeeLogin }]),
  ...(currentApp.name === 'Pelvo' ? fromOutside() : []),
  { path: 'privacyPolicy', action: () => changeView(privacyPolicy()) },
  {
    path: 'BenefitIllustrator',
    action() {
      location.href = configUrl.common.BENEFITILLUSTRATOR
    },
  },
  { path: 'ResetPwd', action: goTo('ForgotPwd') },
  { path: 'Pelvo', action: goTo('DashBoard') },
  {
    path: 'pelvo',
    action() {
      alert('Pelvo', 'In Pelvo')
      stay()
    },
  },
]

/** Other services send customers here. Anybody can send an agent such a link: in the agents' portal it leads nowhere. */
function fromOutside(): Route[] {
  return [
    ...withoutSession([{ path: 'SocialLogin/:uniquekey/:type', action: loadSocialDashBoard }]),
    {
      path: 'ChatbotLogin/:state',
      parts: { state: '.*?' },
      action: withDecoded(state => showInShell(() => newlogin({ state }), text.ID_Login_Label_Login)),
    },
  ]
}

/** Back to the sign-in that the user has come from. */
function onLogoutToLogin(): void {
  if (['Pelvo', 'Varnel', 'Morrant'].includes(currentApp.name)) router.replace('Login')
  else if (kept.get('isEmployeePortal') === 'true') router.replace('EMPLogin')
  else location.href = location.pathname
}

/** The sign-in of the employees' portal, which no list of roles offers. */
function onEmployeeLogin(): void {
  kept.set('userRole', 'EMPLOYEE')
  showNewShell()
}

/** A social service has let the user in: its key is exchanged for a token of the portal. */
async function loadSocialDashBoard(uniquekey: string): Promise<void> {
  const { body } = await request<{ token: string }>(router.way, configUrl.pelvo.PLATFORM_WEB_TOKEN_URL, {
    mask: true,
    headers: {},
    body: { uniquekey },
  })
  if (!body.token) {
    alert(text.FAIL, networkError)
    return router.replace('BackToMLogin')
  }
  beginSession(body.token, { userId: '', userRole: 'Customer' })
  router.replace('DashBoard')
}
