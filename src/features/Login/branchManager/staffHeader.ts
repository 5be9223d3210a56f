import { locale } from '#core/texts/locale'
import { zv_titlebar } from '#widgets/layout/titlebar'
import { signOutButton } from '#widgets/menus/signOutButton'
import { branchManagerLocale } from './branchManagerLocale'

const { LOGOUTTITLE } = locale.getConfigs(branchManagerLocale)

/** The title bar of pages that are the first after a sign-in: there is no way back, only one out. */
export const staffHeader = (title: string) => zv_titlebar({ title, items: [signOutButton(LOGOUTTITLE)] })
