import call from '@material-design-icons/svg/filled/call.svg?raw'
import { locale } from '#core/texts/locale'
import { type Content, html, icon } from '#framework/markup'
import { LocatorLocale } from './LocatorLocale'
import './placeRow.css'

const text = locale.getConfigs(LocatorLocale)

/** What the rows of all locators have in common, as the services send it. Any member may be missing. */
export interface PlaceRow {
  address1?: string
  address2?: string
  address3?: string
  city?: string
  state?: string
  mobileNo?: string
}

interface Shown {
  name?: Content
  /** What kind of code it is, or of what kind the place. */
  kind?: Content
  code?: string
  /** What follows the city. */
  pin?: string | number
  more?: Content
  /** What can be done with it, at the end of the row. */
  button?: Content
}

/** One found person or place. */
export const placeRow = (row: PlaceRow, { name, kind, code, pin, more, button }: Shown): Content => html`
  <div class="about">
    <h2>${name}</h2>
    <p class="kind">${kind} <b>${code}</b></p>
    <p>${addressOf(row)}<br>${joined(row.city, row.state)} <b>${pin}</b></p>
    ${more}
  </div>
  ${button}`

export const addressOf = ({ address1, address2, address3 }: PlaceRow): string =>
  joined(address1, address2, address3)

/** Parts of an address as one line. Some end in a comma of their own. */
const joined = (...parts: unknown[]) =>
  parts
    .map(part => String(part ?? '').replace(/[\s,]+$/, ''))
    .filter(Boolean)
    .join(', ')

/** Calls a found person, by the first of several numbers. */
export function callButton(name?: string, mobileNo?: string): Content {
  const [number] = String(mobileNo ?? '').match(/\+?\d[\d\s().-]*/) ?? []
  return number
    ? html`<a class="round" href="tel:${number.replace(/[^\d+]/g, '')}" aria-label="${text.CALL}: ${name}">${icon(call)}</a>`
    : ''
}
