import place from '@material-design-icons/svg/filled/location_on.svg?raw'
import origin from '@material-design-icons/svg/filled/trip_origin.svg?raw'
import { locale } from '#core/texts/locale'
import { html, icon } from '#framework/markup'
import { widget } from '#framework/widget'
import { findPlace } from '#platform/maps'
import { devicePosition, type Position } from '#platform/position'
import { zv_text } from '#widgets/fields/text'
import { Container } from '#widgets/layout/containers'
import { LocatorLocale } from './LocatorLocale'
import { placefield } from './PlaceField'
import { searchField } from './searchField'

const text = locale.getConfigs(LocatorLocale)

/** Where a way begins and ends. It begins at the device, or at a place that the user enters. */
export class OfficeDirections extends Container {
  onStart?: (from: Position) => void

  sourcesearchfield = placefield({
    itemId: 'sourcesearchfield',
    label: html`${icon(origin)}${text.FROM}`,
    placeholder: text.START,
    onChange: () => this.#turn++,
    onChoose: place => void this.#startFrom(place.locate()),
  })
  destinationsearchfield = zv_text({
    itemId: 'destinationsearchfield',
    label: html`${icon(place)}${text.TO}`,
    readOnly: true,
  })
  override items = [
    searchField(this.sourcesearchfield, () => void this.onsearchsourcefieldtap()),
    this.destinationsearchfield,
  ]

  /** What the user does meanwhile counts more than an answer that comes late. */
  #turn = 0

  /** Sets out for an address from where the device is. */
  async startHere(address = this.destinationsearchfield.value): Promise<void> {
    this.destinationsearchfield.set({ value: address })
    this.sourcesearchfield.set({ value: '', message: '', placeholder: text.LOCATING })
    const position = await this.#latest(devicePosition())
    this.sourcesearchfield.set({
      value: position ? text.YOUR_POSITION : '',
      placeholder: text.START,
      message: position ? '' : text.NO_POSITION,
    })
    if (position) this.onStart?.(position)
  }

  /** Sets out from the place that was entered. */
  async onsearchsourcefieldtap(): Promise<void> {
    const place = this.sourcesearchfield.value.trim()
    if (!place || place === text.YOUR_POSITION) return this.startHere()
    return this.#startFrom(findPlace(place))
  }

  /** Sets out from a place, once the maps service has said where that is. */
  async #startFrom(place: Promise<Position | undefined>): Promise<void> {
    const position = await this.#latest(place.catch(() => 'failed' as const))
    if (position === 'failed') return void this.sourcesearchfield.set({ message: text.NO_MAP })
    this.sourcesearchfield.set({ message: position ? '' : text.UNKNOWN_PLACE })
    if (position) this.onStart?.(position)
  }

  /** Nobody goes on with an answer that something newer has overtaken. */
  #latest<Answer>(answer: Promise<Answer>): Promise<Answer> {
    const turn = ++this.#turn
    return new Promise(goOn => answer.then(value => turn === this.#turn && goOn(value)))
  }

  /** Drops what is still asked for. */
  stop(): void {
    this.#turn++
  }
}

export const officedirections = widget('officedirections', OfficeDirections)
