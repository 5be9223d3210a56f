import { unmask } from '#core/pages/mask'
import { changeView, withScreen } from '#core/pages/pages'
import { mpinData } from '#core/session/mpinData'
import { loginlandingpage } from '#features/Login/LoginLandingPage'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { session } from '#platform/session'
import { clearSessionData } from './endOfSession'
import { switchFeedbackButton } from './Main'
import { mainlandingpage } from './MainLandingPage'

/** The first page: a phone that remembers the agent's MPIN signs in by itself, others are greeted. */
export async function onLogin(): Promise<void> {
  clearSessionData()
  switchFeedbackButton()
  const record = await mpinData.read()
  if (record?.mobileNum && record.userKey && record.rememberme)
    withScreen(
      () => import('#features/Login/MpinLogin'),
      ({ automaticMpinLogin }) => void automaticMpinLogin(record),
    )
  else if (isPhoneApp()) welcome()
  else router.redirectTo('MLogin')
}

function welcome(): void {
  session.set('userRole', 'Agent')
  const page = mainlandingpage()
  page.showVersion()
  changeView(page)
}

/** The sign-in: with the MPIN on a phone that has one, else with user code and password. */
export async function onMLogin(): Promise<void> {
  clearSessionData()
  session.set('userRole', 'Agent')
  const shell = loginlandingpage()
  const show = () => {
    changeView(shell)
    unmask()
    switchFeedbackButton()
  }
  const record = await mpinData.read()
  if (!record?.mobileNum || !record.userKey) return show()
  withScreen(
    () => import('#features/Login/MpinLogin'),
    ({ mpinlogin }) => {
      shell.centerRegion.set({ items: [mpinlogin()] })
      show()
    },
  )
}
