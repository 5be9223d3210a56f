import { unmask } from '#core/pages/mask'
import { changeView, withScreen } from '#core/pages/pages'
import { currentApp } from '#core/session/currentApp'
import { endSession } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { loginlandingpage } from '#features/Login/LoginLandingPage'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { takeOver } from './takeOver'

/** The first page: a phone greets the agent, and signs in by itself when it remembers the MPIN. */
export async function onLogin(): Promise<void> {
  endSession()
  if (!isPhoneApp()) return router.replace('MLogin')
  const route = router.current
  kept.set('userRole', currentApp.startRole)
  await withScreen(
    () => import('./MainLandingPage'),
    ({ mainlandingpage }) => changeView(mainlandingpage()),
    false,
  )
  const record = await mpinData.read()
  if (router.current === route && record?.mobileNum && record.userKey && record.rememberme)
    withScreen(
      () => import('#features/Login/mpin/MpinLogin'),
      ({ automaticMpinLogin }) => void automaticMpinLogin(record),
    )
}

/** The sign-in: with the MPIN on a phone that has one, else with user code and password. */
export async function onMLogin(): Promise<void> {
  endSession()
  const shell = loginlandingpage()
  const show = () => {
    changeView(shell)
    takeOver(shell)
    unmask()
  }
  const route = router.current
  const record = await mpinData.read()
  // The phone takes its time to answer. Whoever has gone elsewhere meanwhile stays there.
  if (router.current !== route) return
  if (!record?.mobileNum || !record.userKey) return show()
  withScreen(
    () => import('#features/Login/mpin/MpinLogin'),
    ({ mpinlogin }) => {
      shell.centerRegion.set({ items: [mpinlogin()] })
      show()
    },
  )
}
