import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import { words } from '#core/texts/words'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { TitleBar } from './titlebar'

/** The title bar of most pages. Its arrow calls `onTapBack` of the page that holds it. */
export class ModernGenericHeader extends TitleBar {
  override items = [zv_button({ icon: back, tooltip: words.BACK, handler: 'onTapBack' })]
}

export const moderngenericheader = widget('moderngenericheader', ModernGenericHeader)
