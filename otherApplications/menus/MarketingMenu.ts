import arrow from '@material-design-icons/svg/filled/chevron_right.svg?raw'
import { locale } from '#core/texts/locale'
import { html, icon } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { List } from '#widgets/content/lists'
import './AppMenuView.css'

interface Entry {
  name: string
  route: string
}

const names = locale.getConfigs({
  IN_En: ['QEV Brochures & Forms', 'QEV Posters & Videos', 'QEV Circulars', "What's New", 'QEV Greetings'],
  IN_Hi: ['QEV ब्रोशर और फ़ॉर्म', 'QEV पोस्टर और वीडियो', 'QEV परिपत्र', 'नया क्या है', 'QEV शुभकामनाएं'],
})
const routes = ['formbrochures', 'tomarketingposters', 'qevcirculars', 'whatsnew', 'greetings']

/** Leads to the marketing material. */
export class MarketingMenu extends List<Entry> {
  override rows = routes.map((route, at) => ({ name: names[at], route: `MarketingPosters/${route}` }))
  override template = ({ name }: Entry) =>
    html`<span class="module"><span>${name}</span>${icon(arrow)}</span>`
  override onItemTap = ({ route }: Entry) => router.redirectTo(route)
}

export const marketingmenu = widget('marketingmenu', MarketingMenu)
