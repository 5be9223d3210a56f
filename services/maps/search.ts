import { addressOf, findPlaces, nearest, type Place } from './places'

const sheet = document.createElement('style')
sheet.textContent = `
.pac-container { position: absolute; z-index: 1000; border-radius: 0 0 8px 8px; overflow: hidden; background: #fff;
  box-shadow: 0 4px 12px rgb(0 0 0 / 30%) }
.pac-item { padding: 12px; border-top: 1px solid #e6e6e6; color: #55636f; cursor: pointer }
.pac-item:hover, .pac-item-selected { background: #eef2f6 }
.pac-item-query { margin-right: 6px; color: #000 }`
document.head.append(sheet)

const location = ({ lat, lng }: Place) => ({ lat: () => lat, lng: () => lng, toJSON: () => ({ lat, lng }) })

const result = (place: Place) => ({
  formatted_address: addressOf(place),
  geometry: { location: location(place) },
  address_components: [
    { long_name: place.city, types: ['locality', 'political'] },
    { long_name: place.city, types: ['administrative_area_level_2', 'political'] },
    { long_name: place.state, types: ['administrative_area_level_1', 'political'] },
  ],
})

export class Geocoder {
  async geocode({ address, location }: google.maps.GeocoderRequest) {
    const place = nearest((location ?? { lat: 0, lng: 0 }) as google.maps.LatLngLiteral)
    const found = address ? findPlaces(address).slice(0, 5) : [place, { ...place, name: place.city, pin: '' }]
    if (!found.length) throw Object.assign(new Error('No result'), { code: 'ZERO_RESULTS' })
    return { results: found.map(result) }
  }
}

/** Offers places under a field while someone types. */
export class SearchBox {
  #list = document.createElement('div')
  #places: Place[] = []
  #offered: Place[] = []
  #at = -1
  #tell = () => {}

  constructor(readonly input: HTMLInputElement) {
    this.#list.className = 'pac-container'
    this.#list.hidden = true
    document.body.append(this.#list)
    input.addEventListener('input', () => this.#offer())
    input.addEventListener('keydown', event => this.#press(event))
    input.addEventListener('blur', () => {
      this.#list.hidden = true
    })
  }

  addListener(_event: 'places_changed', step: () => void): void {
    this.#tell = step
  }

  getPlaces = () => this.#places.map(result)

  #offer() {
    this.#offered = findPlaces(this.input.value).slice(0, 5)
    this.#at = -1
    const { left, bottom, width } = this.input.getBoundingClientRect()
    Object.assign(this.#list.style, {
      left: `${left + scrollX}px`,
      top: `${bottom + scrollY}px`,
      width: `${width}px`,
    })
    this.#list.replaceChildren(...this.#offered.map(place => this.#item(place)))
    this.#list.hidden = !this.#offered.length
  }

  #item(place: Place): Element {
    const item = document.createElement('div')
    const [name, ...rest] = addressOf({ ...place, pin: '' }).split(', ')
    const main = document.createElement('span')
    main.className = 'pac-item-query'
    main.textContent = name
    item.className = 'pac-item'
    item.append(main, rest.join(', '))
    // The field keeps the focus, and with it the list stays until the choice is made.
    item.onpointerdown = event => event.preventDefault()
    item.onmousedown = event => event.preventDefault()
    item.onclick = () => this.#choose([place], addressOf({ ...place, pin: '' }))
    return item
  }

  #press({ key }: KeyboardEvent) {
    const step = { ArrowDown: 1, ArrowUp: -1 }[key]
    if (step) {
      this.#at = (this.#at + step + this.#offered.length) % (this.#offered.length || 1)
      for (const [at, item] of [...this.#list.children].entries())
        item.classList.toggle('pac-item-selected', at === this.#at)
    }
    if (key !== 'Enter') return
    const place = this.#offered[this.#at]
    if (place) this.#choose([place], addressOf({ ...place, pin: '' }))
    else this.#choose(findPlaces(this.input.value), this.input.value)
  }

  #choose(places: Place[], text: string) {
    this.input.value = text
    this.#places = places
    this.#list.hidden = true
    this.#tell()
  }
}
