import refresh from '@material-design-icons/svg/filled/refresh.svg?raw'
import { words } from '#core/texts/words'
import { type Content, html } from '#framework/markup'
import { zv_button } from './button'

/** Says what can't be shown now, and has a button that tries again. It stands in the place of the missing part. */
export const failure = (message: Content, tryAgain: () => void): Content =>
  html`<div>${message}</div>
    ${zv_button({ icon: refresh, text: words.TRY_AGAIN, cls: 'second again', handler: tryAgain })}`
