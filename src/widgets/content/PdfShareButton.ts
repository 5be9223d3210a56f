import pdf from '@material-design-icons/svg/filled/picture_as_pdf.svg?raw'
import share from '@material-design-icons/svg/filled/share.svg?raw'
import { words } from '#core/texts/words'
import type { Settings } from '#framework/Component'
import type { Handler } from '#framework/handler'
import type { Content } from '#framework/markup'
import { isPhoneApp } from '#platform/phone'
import { composite } from '#widgets/layout/composite'
import type { Container } from '#widgets/layout/containers'
import { type Button, zv_button } from './button'
import './PdfShareButton.css'

interface PdfShareButton extends Settings<Container> {
  text?: Content
  pdfHandler?: Handler<[Button]>
  /** May be the same handler: the share button has the id `shareButton`. */
  shareHandler?: Handler<[Button]>
  shareOption?: boolean
}

/** Opens a document, and shares it where there is somebody to share it with: in the phone app. */
export const zv_pdfsharebutton = ({
  text = '',
  pdfHandler,
  shareHandler,
  shareOption = true,
  ...settings
}: PdfShareButton = {}): Container =>
  composite(
    'zv_pdfsharebutton',
    [
      zv_button({ text, icon: pdf, tooltip: 'PDF', handler: pdfHandler }),
      zv_button({
        itemId: 'shareButton',
        icon: share,
        tooltip: words.SHARE,
        handler: shareHandler,
        hidden: !shareOption || !isPhoneApp(),
      }),
    ],
    settings,
  )
