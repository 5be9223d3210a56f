import { formatDateWithSlash } from '#core/formats/dates'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { html } from '#framework/markup'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { applicationSelect } from '#widgets/menus/selects'
import { agentlandinglocale } from './agentlandinglocale'

const text = locale.getConfigs(agentlandinglocale)

/** Who is signed in, and the way to other applications for those who have one. */
export const greeting = () =>
  zv_container({
    cls: 'greeting',
    items: [
      zv_label({ text: html`<h2>${[words.WELCOME, name()].filter(Boolean).join(', ')}</h2>${lastAccess()}` }),
      applicationSelect().set({ cls: 'nolabel' }),
    ],
  })

/** Whom a social service has let in has no name here. */
const name = () => kept.get('profileUserName') || UserInfoFactory.getUserId()

const lastAccess = () => {
  // The date begins with its year after a sign-in with a password, and with its day after one with the MPIN.
  const [date, time] = kept.get('lastAccessTime').split(' ')
  return date && html`<p>${text.LAST_SIGN_IN}${formatDateWithSlash(date)} ${time?.slice(0, 5)}</p>`
}
