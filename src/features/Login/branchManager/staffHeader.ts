import power from '@material-design-icons/svg/filled/power_settings_new.svg?raw'
import { logout } from '#core/header/headerCommands'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { zv_button } from '#widgets/content/button'
import { zv_titlebar } from '#widgets/layout/titlebar'
import { branchManagerLocale } from './branchManagerLocale'

const { LOGOUTTITLE } = locale.getConfigs(branchManagerLocale)

/** The title bar of pages that are the first after a sign-in: there is no way back, only one out. */
export const staffHeader = (title: string) =>
  zv_titlebar({
    title,
    items: [
      zv_button({
        icon: power,
        tooltip: words.SIGN_OUT,
        cls: 'end',
        handler: () => void logout(LOGOUTTITLE),
      }),
    ],
  })
