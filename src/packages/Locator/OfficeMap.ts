import close from '@material-design-icons/svg/filled/close.svg?raw'
import directions from '@material-design-icons/svg/filled/directions.svg?raw'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { beginAt } from '#framework/focus'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { loadMaps } from '#platform/maps'
import { type Pin, PinMap } from '#platform/PinMap'
import type { Position } from '#platform/position'
import { zv_button } from '#widgets/content/button'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { LocatorLocale } from './LocatorLocale'
import { type Office, officeName, positionOf, typeName } from './offices'
import { addressOf } from './placeRow'
import './OfficeMap.css'

const text = locale.getConfigs(LocatorLocale)

/** The middle of India, and all of it around. */
const india = { lat: 21.1458, lng: 79.0882 }
const wholeCountry = 5

/** The found offices on a map, and what there is to know of the chosen one. Without the maps service it says so. */
export class OfficeMap extends Container {
  /** The maps service is there. */
  onReady?: () => void
  onChoose?: (office: Office | undefined) => void
  onDirection?: (office: Office) => void

  mapview = zv_container({ itemId: 'mapviewid' })
  card = zv_container({ cls: 'card', hidden: true })
  failure = zv_label({
    cls: 'failure',
    hidden: true,
    text: MAPS_KEY ? failure(text.NO_MAP, () => void this.load()) : text.WITHOUT_MAP,
  })
  override items = [this.mapview, this.card, this.failure]

  #map?: PinMap
  #pins: OfficePin[] = []
  #chosen?: Office

  override connectedCallback(): void {
    super.connectedCallback()
    if (!this.#map) this.load()
  }

  async load(): Promise<void> {
    this.failure.hidden = true
    showBusy(this, true)
    const isThere = await loadMaps().then(
      () => true,
      () => false,
    )
    if (this.signal.aborted) return
    showBusy(this, false)
    this.failure.hidden = isThere
    if (!isThere || this.#map) return
    const map = new PinMap(this.mapview, india, wholeCountry)
    this.signal.addEventListener('abort', () => map.clear())
    this.#map = map
    this.#showPins()
    this.onReady?.()
  }

  showOffices(offices: readonly Office[]): void {
    this.#pins = offices.flatMap(pinOf)
    // Nobody waits any more for a way that was asked for.
    if (this.#map) showBusy(this, false)
    this.choose(undefined)
    this.#showPins()
  }

  #showPins() {
    this.#map?.showPins(this.#pins, at => this.#open(this.#pins[at].office))
  }

  /** Tells of one office. */
  choose(office: Office | undefined): void {
    if (office === this.#chosen) return
    this.#chosen = office
    this.#map?.choose(this.#pins.findIndex(pin => pin.office === office))
    this.card.hidden = !office
    this.card.removeAll()
    if (office) this.card.add(...this.#about(office))
    this.onChoose?.(office)
  }

  #open(office: Office) {
    this.choose(office)
    beginAt(this.card)
  }

  /** Tells of an office that was chosen in the list, and moves to it. */
  moveTo(office: Office): void {
    this.#open(office)
    const position = positionOf(office)
    const isAbove = this.card.offsetWidth > this.offsetWidth / 2
    if (position) this.#map?.moveTo(position, isAbove ? this.card.offsetHeight : 0)
  }

  #about(office: Office): Node[] {
    const about = zv_label({
      text: html`<h2>${officeName(office)}</h2>
        <p>${addressOf(office)}</p>
        <p class="soft">${text.BRANCH_TYPE}<b>${typeName(office)}</b><br>${text.BRANCH_CODE}<b>${office.branchCode}</b></p>`,
    })
    return [
      zv_button({ icon: close, tooltip: text.CLOSE, cls: 'close', handler: () => this.choose(undefined) }),
      about,
      zv_button({
        icon: directions,
        text: text.GET_DIRECTION,
        cls: 'main',
        hidden: !positionOf(office),
        handler: () => this.onDirection?.(office),
      }),
    ]
  }

  /**
   * Shows the way by road to an office; fails as the maps service does. Without a map it asks for one, and `onReady`
   * tells when the way can be shown.
   */
  async showWay(from: Position, office: Office): Promise<void> {
    if (!this.#map) return this.load()
    const [pin] = pinOf(office)
    showBusy(this, true)
    await this.#map.showWay(from, pin).finally(() => showBusy(this, false))
  }
}

interface OfficePin extends Pin {
  office: Office
}

/** An office whose place isn't known has no pin. */
function pinOf(office: Office): OfficePin[] {
  const position = positionOf(office)
  return position ? [{ office, position, title: officeName(office) }] : []
}

export const officemap = widget('officemap', OfficeMap)
