import { fetchCode } from '#core/pages/fetchCode'
import { covered } from '#core/pages/mask'
import { changeView, withScreen } from '#core/pages/pages'
import { currentApp } from '#core/session/currentApp'
import { endSession } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { signInRole } from '#core/session/startPages'
import { unfinishedWork } from '#core/session/unfinishedWork'
import { loginlandingpage } from '#features/Login/LoginLandingPage'
import { router } from '#framework/router'
import { isPhoneApp } from '#platform/phone'
import { takeOver } from './takeOver'

/**
 * The first page: a phone greets the agent. As the application starts, it signs in by itself whoever's MPIN it remembers,
 * and after an expired session that session's own agent. Whatever else leads here, the page waits for somebody, as it does
 * when the device keeps somebody else's work, which would be gone.
 */
export function onLogin(): void {
  endSession()
  if (!isPhoneApp()) return router.replace('MLogin')
  const isStart = router.previous === undefined
  const { returning } = mpinData
  mpinData.returning = ''
  kept.set('userRole', currentApp.startRole)
  withScreen(
    () => import('./MainLandingPage'),
    async ({ mainlandingpage }) => {
      changeView(mainlandingpage())
      // Whoever goes on from here signs in anew, also while the next page is on its way.
      const { way } = router
      const record = await mpinData.read(way)
      if (!record?.mobileNum || !record.userKey || !record.rememberme) return
      if (unfinishedWork.owners().some(owner => !mpinData.isOwn(record, owner))) return
      if (!isStart && !mpinData.isOwn(record, returning)) return
      const code = await fetchCode(way, () => import('#features/Login/mpin/MpinLogin'))
      code?.automaticMpinLogin(way, record)
    },
    false,
  )
}

/** The sign-in: with the MPIN on a phone that has one, else with user code and password. */
export async function onMLogin(): Promise<void> {
  endSession()
  kept.set('userRole', signInRole())
  const shell = loginlandingpage()
  const show = () => {
    changeView(shell)
    takeOver(shell)
  }
  const { way } = router
  const record = await covered(way, mpinData.read(way))
  if (!record?.mobileNum || !record.userKey) return show()
  withScreen(
    () => import('#features/Login/mpin/MpinLogin'),
    ({ mpinlogin }) => {
      shell.centerRegion.set({ items: [mpinlogin()] })
      show()
    },
  )
}
