import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { findType } from '#framework/find'
import { leaveBox } from '#framework/MessageBox'
import { router } from '#framework/router'
import { phone } from '#platform/phone'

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
    OFFLINE: 'इंटरनेट से संपर्क नहीं हो पा रहा है। कृपया अपना इंटरनेट कनेक्शन जांचें और फिर कोशिश करें।',
    RETRY: 'फिर कोशिश करें',
    CONFIRM: 'पुष्टि करें',
    EXIT: 'क्या आप ऐप से बाहर निकलना चाहते हैं?',
  },
})

const isOffline = () => phone().network?.type === 'none'

/** What the application does inside the phone app alone: the key, permissions, the network and the back button. */
export function startPhoneApp(): void {
  if (isOffline()) {
    document.addEventListener('online', () => Qevsecureutil.baseajaxcall(true))
    showNoInternetMesssage()
  } else Qevsecureutil.baseajaxcall(true)

  seekAppPermissions()
  if (phone().network) {
    document.addEventListener('offline', showNoInternetMesssage)
    document.addEventListener('touchstart', () => isOffline() && showNoInternetMesssage())
  }
  if (phone().dialogs) document.addEventListener('backbutton', onBackButton)
}

function showNoInternetMesssage(): void {
  phone().dialogs?.confirm(text.OFFLINE, text.OFFLINE_TITLE, [text.RETRY])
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
  const menu = findType('leftmenulist')
  if (menu) {
    menu.hidden = true
  } else if (leaveBox()) {
    // What lies above the page goes before the page does.
    event.preventDefault()
  } else if (['Login', 'AgentLanding', 'AgentWidgets', 'MPINLogin'].includes(router.hash)) {
    event.preventDefault()
    const answer = await phone().dialogs?.confirm(text.EXIT, text.CONFIRM, [words.NO, words.YES])
    if (answer === 2) phone().app?.exit()
  } else history.back()
}
