import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import home from '@material-design-icons/svg/filled/home.svg?raw'
import power from '@material-design-icons/svg/filled/power_settings_new.svg?raw'
import { currentApp } from '#core/session/currentApp'
import { locale } from '#core/texts/locale'
import { ask } from '#framework/MessageBox'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { TitleBar } from '#widgets/layout/titlebar'
import { qnicommonLocale } from './qnicommonLocale'
import { isSignedIn } from './quoteService'
import { quoteInProgress, records } from './records'

const text = locale.getConfigs(qnicommonLocale)
const signOut = locale.getConfigs({
  IN_En: { HOME: 'Home', OUT: 'Sign out', ALERT: 'Alert!', QUESTION: 'Do you wish to log out ?' },
  IN_Hi: { HOME: 'होम', OUT: 'साइन आउट', ALERT: 'सूचना', QUESTION: 'क्या आप लॉग आउट करना चाहते हैं?' },
})

/** Where a quote is left to, by the running application. */
function exit(): { back: string; home: string } {
  const signedIn = isSignedIn()
  const exits: Record<string, { back: string; home: string } | undefined> = {
    Varnel: { back: 'Products', home: 'AgentLanding' },
    Pelvo: signedIn ? { back: 'Home', home: 'DashBoard' } : { back: 'Login', home: 'Login' },
    ZOZ: { back: 'Home', home: 'Home' },
    Admin: { back: 'Landing', home: 'Home' },
  }
  return exits[currentApp.name] ?? { back: 'Home/zoz/landing', home: 'Home' }
}

/** The title bar of every quote screen: its buttons leave the quote, after a question. */
export class QuoteHeader extends TitleBar {
  override title = text.QUOTE_ILLUSTRATION
  override items = [
    zv_button({ icon: back, tooltip: text.BACK, handler: () => void this.onBack() }),
    zv_button({
      icon: home,
      tooltip: signOut.HOME,
      cls: 'end',
      hidden: !isSignedIn(),
      handler: () => void this.onHome(),
    }),
    zv_button({
      icon: power,
      tooltip: signOut.OUT,
      cls: 'end',
      hidden: !isSignedIn(),
      handler: () => void this.onSignOut(),
    }),
  ]

  async onBack(): Promise<void> {
    if (!(await mayLeave())) return
    records.clear(...quoteInProgress)
    router.redirectTo(exit().back)
  }

  async onHome(): Promise<void> {
    if (await mayLeave()) router.redirectTo(exit().home)
  }

  async onSignOut(): Promise<void> {
    const buttons = { yes: text.YES, no: text.NO }
    const answer = await ask({ title: signOut.ALERT, text: signOut.QUESTION, buttons })
    if (answer === 'yes') router.redirectTo('signout')
  }
}

async function mayLeave(): Promise<boolean> {
  const buttons = { cancel: text.CANCEL_TEXT, ok: text.OK }
  return (await ask({ title: text.CONFIRM, text: text.EXIT_MESSAGE, buttons })) === 'ok'
}

export const qnicommonheader = widget('qnicommonheader', QuoteHeader)
