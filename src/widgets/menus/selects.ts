import { HeaderLocale } from '#core/header/HeaderLocale'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { applications, switchApplication } from '#core/session/switchApplication'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { isPhoneApp } from '#platform/phone'
import { zv_select } from '#widgets/fields/choice'
import './selects.css'

/** Chooses the language of the portal. The page loads anew, since its texts come with it. */
export const languageSelect = () =>
  zv_select({
    cls: 'languageselect nolabel',
    fitting: true,
    // Whoever can't read the page's language finds it too.
    label: 'Language / भाषा',
    rows: locale.locales,
    displayField: 'langName',
    valueField: 'langId',
    value: UserInfoFactory.getUserLocale(),
    onChange: (id, field) => {
      // The page that is there would go, and no other come.
      if (!navigator.onLine && !isPhoneApp()) {
        field.set({ value: UserInfoFactory.getUserLocale() })
        return void alert(words.ALERT, words.NETWORK_ERROR)
      }
      kept.set('yuqLocaleValue', id)
      // A browser that keeps nothing still knows what its window is called.
      window.name = id
      location.reload()
    },
  })

/** The services have English names for the applications. */
const names: Record<string, string | undefined> = locale.getConfigs({
  IN_En: {},
  IN_Hi: { Varnel: 'एजेंट पोर्टल', Pelvo: 'ग्राहक पोर्टल' },
})

/** Takes the user to another application of the suite; hidden when there is none. */
export const applicationSelect = () => {
  const rows = applications().map(({ appName, appValue }) => ({
    appName: names[appValue] ?? appName,
    appValue,
  }))
  return zv_select({
    label: locale.getConfigs(HeaderLocale).QEV_HEADER_SWITCH_ROLE,
    rows,
    displayField: 'appName',
    valueField: 'appValue',
    value: currentApp.name,
    // One that the services don't list.
    placeholder: currentApp.name,
    hidden: rows.every(({ appValue }) => appValue === currentApp.name),
    fitting: true,
    onSelect: async ({ appValue, appName }, field) => {
      const isLeaving = await switchApplication(field, String(appValue), String(appName))
      if (!isLeaving) field.set({ value: currentApp.name })
    },
  })
}
