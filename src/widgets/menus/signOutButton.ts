import power from '@material-design-icons/svg/filled/power_settings_new.svg?raw'
import { logout } from '#core/header/headerCommands'
import { words } from '#core/texts/words'
import { zv_button } from '#widgets/content/button'

/** The way out, at the end of a title bar. A title of its own is that of the question. */
export const signOutButton = (title?: string) =>
  zv_button({ icon: power, tooltip: words.SIGN_OUT, cls: 'end', handler: () => void logout(title) })
