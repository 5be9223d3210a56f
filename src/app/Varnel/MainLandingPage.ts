/*
 * Shows the phone app's welcome page: logo, greeting, slogan, a button that leads on to the
 * sign-in, and the app's version, which is filled in later.
 */
import { words } from '#core/texts/words'
import './MainLandingPage.css'
import { checkAppUpdate, getCurrentAppVersion } from '#core/services/appVersion'
import { currentApp } from '#core/session/currentApp'
import { locale } from '#core/texts/locale'
import { greeting } from '#features/Login/greeting'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { zv_button } from '#widgets/content/button'
import { zv_img, zv_label } from '#widgets/content/label'
import { Container } from '#widgets/layout/containers'

const text = locale.getConfigs(greeting)

/** Greets the user in the phone app, before the sign-in. */
export class MainLandingPage extends Container {
  override itemId = 'mainlandingpage'
  /**
   * Has to stand before `items`, which puts this very label in its list: class fields are set in
   * the order in which they are written.
   */
  appversionref = zv_label({ cls: 'version' })

  override items = [
    zv_img({ src: 'resources/images/qev-logo.png', alt: 'QEV' }),
    zv_label({ text: html`<h1>${currentApp.startRole === 'Agent' ? text.WELCOME : text.WELCOME_ALL}</h1>` }),
    zv_label({ cls: 'slogan', text: text.SLOGAN }),
    zv_button({ text: words.PROCEED, cls: 'main', handler: () => this.moveToAgentLogin() }),
    this.appversionref,
  ]

  constructor() {
    super()
    // The landing page of a signed-in agent answers to the same type, but looks otherwise.
    this.classList.add('welcomepage')
    // Not awaited, as a constructor can't wait: the page is there first, and the label gets its
    // text once the version is known.
    this.showVersion()
  }

  private async showVersion() {
    this.appversionref.set({ text: await getCurrentAppVersion() })
  }

  moveToAgentLogin(): void {
    const goOn = () => router.redirectTo('MLogin')
    // In the phone app the update check gets the way on as a callback; elsewhere the route changes
    // at once.
    if (isPhoneApp()) checkAppUpdate(this, 'AG', goOn)
    else goOn()
  }
}

export const mainlandingpage = widget('mainlandingpage', MainLandingPage)
