/*
 * Lays out a title bar with a back button and two buttons for agents above an empty page region,
 * which subclasses fill from their constructors. What going back means is left to each subclass
 * through onTapBack.
 */
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import home from '@material-design-icons/svg/filled/home.svg?raw'
import power from '@material-design-icons/svg/filled/power_settings_new.svg?raw'
import { logout } from '#core/header/headerCommands'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { words } from '#core/texts/words'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { Container, zv_container } from '#widgets/layout/containers'
import { zv_titlebar } from '#widgets/layout/titlebar'

/** The frame of the catalogue's screens. Visitors read it, too: they have only the way back. */
export abstract class CatalogueScreen extends Container {
  qnititlebar = zv_titlebar({
    items: [
      zv_button({ icon: back, tooltip: words.BACK, handler: () => this.onTapBack() }),
      agentButton(home, words.HOME, () => router.redirectTo('AgentLanding')),
      agentButton(power, words.SIGN_OUT, () => void logout()),
    ],
  })
  centerRegion = zv_container({ cls: 'page' })
  /**
   * Fields are set in the order they are written, so this must stay below the two that it lists.
   */
  override items = [this.qnititlebar, this.centerRegion]

  abstract onTapBack(): void
}

/**
 * The web token is read once, when the button is made, so a screen built without one keeps these
 * buttons hidden.
 */
const agentButton = (icon: string, tooltip: string, handler: () => void) =>
  zv_button({ icon, tooltip, cls: 'end', hidden: !UserInfoFactory.getWebToken(), handler })
