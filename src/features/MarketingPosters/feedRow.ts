import download from '@material-design-icons/svg/filled/download.svg?raw'
import share from '@material-design-icons/svg/filled/share.svg?raw'
import { cleanMarkup } from '#core/content/cleanMarkup'
import { openContent } from '#core/content/uploads'
import { formatDateWithSlash } from '#core/formats/dates'
import { locale } from '#core/texts/locale'
import { type Content, html, icon } from '#framework/markup'
import { isPhoneApp } from '#platform/phone'
import { safeAddress } from '#platform/safeAddress'
import { type Button, zv_button } from '#widgets/content/button'
import type { DashboardCommon } from './FeedList'
import { marketinglocale } from './marketinglocale'
import { type SharedKind, shareItem } from './share'
import './feedRow.css'

const text = locale.getConfigs(marketinglocale)

/** What a row shows of an item. */
interface RowDescription {
  /** A picture or film above the rest. Rows that have one stand side by side on a wide window. */
  figure?: (item: DashboardCommon) => Content
  icon?: string
  /** Its title, if nothing else is said. */
  heading?: (item: DashboardCommon) => string | undefined
  /** May hold markup. */
  description?: (item: DashboardCommon) => string | undefined
  dated?: boolean

  /** The address that the row's button opens. */
  opens: (item: DashboardCommon) => string | undefined
  /** What the button says in place of "Download". */
  button?: string
  /** How the agent's message calls the file. Without it, the row can't be shared. */
  shareAs?: SharedKind
}

/** Makes the template of a list's rows. */
export const feedRow =
  (row: RowDescription) =>
  (item: DashboardCommon): Content => {
    const shareAs = isPhoneApp() && safeAddress(item.contentFile) ? row.shareAs : undefined
    const heading = row.heading ? row.heading(item) : item.title
    const description = row.description?.(item)
    const address = row.opens(item)
    return html`<article class=${row.figure ? 'withfigure' : ''}>
    ${row.figure ? html`<figure>${row.figure(item)}</figure>` : ''}
    <h2>${icon(row.icon)}${heading}</h2>
    ${description ? html`<div class="prose">${cleanMarkup(description)}</div>` : ''}
    ${row.dated && item.createdAt ? html`<p class="dated"><b>${text.DATED}</b> ${day(item.createdAt)}</p>` : ''}
    <div class="does">
      ${safeAddress(address) ? openButton(row, heading, () => openContent(address)) : ''}
      ${shareAs ? shareButton(row, heading, button => shareItem(button, shareAs, item)) : ''}
    </div>
  </article>`
  }

const openButton = ({ button }: RowDescription, heading = '', handler: () => void) =>
  zv_button({
    text: button ?? text.DOWNLOAD,
    spoken: `${button ?? text.DOWNLOAD}: ${heading}`,
    icon: button ? '' : download,
    handler,
  })

/** A poster is there to be sent, and has the room to say so. */
const shareButton = ({ figure }: RowDescription, heading = '', handler: (button: Button) => void) =>
  zv_button({
    text: figure ? text.SHARE_BTN : '',
    spoken: `${text.SHARE_BTN}: ${heading}`,
    tooltip: text.SHARE_BTN,
    icon: share,
    cls: 'sharing',
    handler,
  })

/** The day of a moment, as the service writes it where it is no date. */
const day = (moment: string) => formatDateWithSlash(moment.slice(0, 10)) || moment.slice(0, 10)

/** A picture of a feed. Pictures out of sight are fetched when they come near. */
export const picture = (address?: string, alt = ''): Content =>
  html`<img src=${safeAddress(address) ?? ''} alt=${alt} loading="lazy" />`
