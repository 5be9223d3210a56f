import search from '@material-design-icons/svg/filled/search.svg?raw'
import { locale } from '#core/texts/locale'
import { zv_button } from '#widgets/content/button'
import { zv_form } from '#widgets/layout/containers'
import { LocatorLocale } from './LocatorLocale'
import './searchField.css'

/** A field with the button that searches for what is in it, as the Enter key does. */
export const searchField = (field: Node, handler: () => void): Node =>
  zv_form({
    cls: 'searchfield',
    items: [
      field,
      zv_button({ icon: search, submit: true, tooltip: locale.getConfigs(LocatorLocale).ID_SEARCH, handler }),
    ],
  })
