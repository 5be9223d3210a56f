/*
 * Lists offices and reports what the user does with a row through `onOpen` and `onDirection`.
 * `choose` sets which office is marked, and the template reads that mark at each drawing.
 */
import directions from '@material-design-icons/svg/filled/directions.svg?raw'
import { locale } from '#core/texts/locale'
import { opener } from '#framework/Dataview'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { LocatorLocale } from './LocatorLocale'
import { type Office, officeName, positionOf, typeName } from './offices'
import { PlaceList } from './PlaceList'
import { placeRow } from './placeRow'

const text = locale.getConfigs(LocatorLocale)

/** The found offices. One of them may be chosen. */
export class OfficeList extends PlaceList<Office> {
  /**
   * Compared by identity, so the same office fetched anew is another object and isn't marked.
   */
  #chosen?: Office
  /** The office is to be shown on the map. */
  onOpen?: (office: Office) => void
  onDirection?: (office: Office) => void

  override emptyText = text.NO_OFFICES

  /**
   * An office without a known position gets no directions button.
   */
  override template = (office: Office) =>
    placeRow(office, {
      name: opener(officeName(office), () => this.onOpen?.(office), office === this.#chosen),
      kind: html`<span class="mark">${typeName(office)}</span>`,
      code: office.branchCode,
      pin: office.pincode,
      button: positionOf(office) && this.#way(office),
    })

  /**
   * Drawing comes first, because the marked element is looked up in the redrawn list. With
   * `undefined` the mark goes; `nearest` doesn't scroll when the row is already in view.
   */
  choose(office: Office | undefined): void {
    this.#chosen = office
    this.draw()
    this.querySelector('[aria-current="true"]')?.scrollIntoView({ block: 'nearest' })
  }

  #way = (office: Office) =>
    zv_button({
      icon: directions,
      cls: 'round',
      tooltip: `${text.GET_DIRECTION}: ${officeName(office)}`,
      handler: () => this.onDirection?.(office),
    })
}

export const officeLocatorDataView = widget('officeLocatorDataView', OfficeList)
