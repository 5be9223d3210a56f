import { goBack } from '#core/pages/goBack'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { startPage } from '#core/session/startPages'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { leaveBox } from '#framework/MessageBox'
import { router } from '#framework/router'
import { comesOnline, isOffline, phone } from '#platform/phone'
import type { Main } from './Main'
import { mainlandingpage } from './MainLandingPage'

const text = locale.getConfigs({
  IN_En: {
    OFFLINE_TITLE: 'No Internet Connection',
    OFFLINE:
      'We can not detect any internet connectivity. Please check your internet connection and try again.',
    RETRY: 'RETRY',
    CONFIRM: 'Confirm',
    EXIT: 'Want to exit the application?',
  },
  IN_Hi: {
    OFFLINE_TITLE: 'इंटरनेट कनेक्शन नहीं है',
    OFFLINE: 'इंटरनेट से संपर्क नहीं हो पा रहा है। कृपया अपना इंटरनेट कनेक्शन जांचें और फिर से प्रयास करें।',
    RETRY: 'फिर से प्रयास करें',
    CONFIRM: 'पुष्टि करें',
    EXIT: 'क्या आप ऐप से बाहर निकलना चाहते हैं?',
  },
})

/**
 * What the application does inside the phone app alone: the greeting, the key, permissions, the network and the back
 * button.
 */
export function startPhoneApp(main: Main): void {
  main.page.add(mainlandingpage())
  if (isOffline()) {
    document.addEventListener('online', () => Qevsecureutil.baseajaxcall())
    showNoInternetMesssage()
  } else Qevsecureutil.baseajaxcall()

  seekAppPermissions()
  document.addEventListener('offline', showNoInternetMesssage)
  if (phone().dialogs) document.addEventListener('backbutton', onBackButton)
}

/** Asks in a dialog of the phone's own. Nothing where it shows none. */
async function confirm(message: string, title: string, buttons: string[]): Promise<number | undefined> {
  try {
    return await phone().dialogs?.confirm(message, title, buttons)
  } catch {
    return undefined
  }
}

let isTold = false

/** Says so once, until there is a connection again. */
async function showNoInternetMesssage(): Promise<void> {
  if (isTold) return
  isTold = true
  void confirm(text.OFFLINE, text.OFFLINE_TITLE, [text.RETRY])
  await comesOnline()
  isTold = false
}

async function seekAppPermissions(): Promise<void> {
  const { permissions } = phone()
  if (!permissions?.askStorage) return
  try {
    await permissions.askLocation()
    await permissions.askStorage()
  } catch {
    // The application runs without them.
  }
}

async function onBackButton(event: Event): Promise<void> {
  if (leaveBox()) {
    // What lies above the page goes before the page does.
    event.preventDefault()
  } else if (['Login', 'AgentLanding', 'MPINLogin', startPage()].includes(router.hash)) {
    event.preventDefault()
    const answer = await confirm(text.EXIT, text.CONFIRM, [words.NO, words.YES])
    if (answer === 2) phone().app?.exit()
  } else goBack()
}
