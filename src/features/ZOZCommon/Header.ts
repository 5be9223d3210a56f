/*
 * Provides the title bars of the quote screens and of the saved quotes, with their ways out. Where
 * back and home lead depends on the running application and, for one of them, on whether somebody
 * is signed in. In a quote, both first go through `mayLeave`, which asks and, on consent, forgets
 * the handed-over plan. Signing out asks a question of its own instead.
 */
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import home from '@material-design-icons/svg/filled/home.svg?raw'
import power from '@material-design-icons/svg/filled/power_settings_new.svg?raw'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask } from '#framework/MessageBox'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { TitleBar, zv_titlebar } from '#widgets/layout/titlebar'
import { qnicommonLocale } from './qnicommonLocale'
import { isSignedIn } from './quoteService'
import { quoteInProgress, records } from './records'

const text = locale.getConfigs(qnicommonLocale)
const signOut = locale.getConfigs({
  IN_En: { ALERT: 'Alert!', QUESTION: 'Do you wish to log out ?' },
  IN_Hi: { ALERT: 'चेतावनी', QUESTION: 'क्या आप लॉग आउट करना चाहते हैं?' },
})

/** Where a quote is left to, by the running application. */
function exit(): { back: string; home: string } {
  // Looked up at each tap, so the target fits the session of that moment: in Pelvo, back leads to
  // 'Home' for a signed-in user and to 'Login' for a guest.
  const signedIn = isSignedIn()
  const exits: Record<string, { back: string; home: string } | undefined> = {
    Varnel: { back: 'Products', home: 'AgentLanding' },
    Pelvo: signedIn ? { back: 'Home', home: 'DashBoard' } : { back: 'Login', home: 'Login' },
    ZOZ: { back: 'Home', home: 'Home' },
    Admin: { back: 'Landing', home: 'Home' },
  }
  // Applications that the table doesn't name end up here, which is why its values may be
  // undefined.
  return exits[currentApp.name] ?? { back: 'Home/zoz/landing', home: 'Home' }
}

/**
 * Home and sign-out are hidden from guests. This is decided when the button is made, and a later
 * sign-in doesn't show it. The back button is built without this helper and stays visible.
 */
const button = (drawing: string, tooltip: string, handler: () => void) =>
  zv_button({ icon: drawing, tooltip, cls: 'end', hidden: !isSignedIn(), handler })

/** The title bar of every quote screen: its buttons leave the quote, after a question. */
export class QuoteHeader extends TitleBar {
  override title = text.QUOTE_ILLUSTRATION
  override items = [
    zv_button({ icon: back, tooltip: text.BACK, handler: () => void this.onBack() }),
    button(home, words.HOME, () => void this.onHome()),
    button(power, words.SIGN_OUT, onSignOut),
  ]

  async onBack(): Promise<void> {
    if (!(await mayLeave())) return
    // The quote's records go before the redirect, so the next screen no longer finds the abandoned
    // quote. A refusal has returned above and leaves them untouched.
    records.clear(...quoteInProgress)
    router.redirectTo(exit().back)
  }

  async onHome(): Promise<void> {
    if (await mayLeave()) router.redirectTo(exit().home)
  }
}

/** The title bar of the saved quotes, where no quote is under way. */
export const landingHeader = (): TitleBar =>
  zv_titlebar({
    title: text.QUOTE_ILLUSTRATION,
    screen: text.EXISTING_QUOTES,
    items: [
      button(home, words.HOME, () => router.redirectTo(exit().home)),
      button(power, words.SIGN_OUT, onSignOut),
    ],
  })

async function onSignOut(): Promise<void> {
  const buttons = { no: text.NO, yes: text.YES }
  const answer = await ask({ title: signOut.ALERT, text: signOut.QUESTION, buttons })
  if (answer === 'yes') router.redirectTo('signout')
}

/**
 * Anything but 'ok' counts as staying, and then nothing is changed.
 */
async function mayLeave(): Promise<boolean> {
  const buttons = { cancel: text.CANCEL_TEXT, ok: text.OK }
  const leaves = (await ask({ title: text.CONFIRM, text: text.EXIT_MESSAGE, buttons })) === 'ok'
  // The plan that a catalogue handed over was meant for this quote.
  if (leaves) kept.remove('productPlanNumber')
  return leaves
}

export const qnicommonheader = widget('qnicommonheader', QuoteHeader)
