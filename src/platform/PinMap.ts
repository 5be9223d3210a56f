import type { Position } from './position'

export interface Pin {
  title: string
  position: Position
}

/** A map can't be taken apart again. One serves as long as the page is there, and moves to whoever shows it. */
let map: google.maps.Map | undefined
/** What goes with it. A script that hung, and comes after another one all the same, brings classes of its own. */
let api: typeof google.maps

function mapIn(element: HTMLElement): google.maps.Map {
  const place = map?.getDiv() ?? document.createElement('div')
  place.style.height = '100%'
  element.append(place)
  if (map) return map
  api = google.maps
  map = new api.Map(place, {
    mapTypeId: 'roadmap',
    fullscreenControl: true,
    streetViewControl: false,
    mapTypeControl: false,
  })
  return map
}

/**
 * A map that shows pins, of which one may be chosen, or a way. The maps script must be there. Whoever has shown it
 * clears it in the end.
 */
export class PinMap {
  #map: google.maps.Map
  #markers: google.maps.Marker[] = []
  #way?: google.maps.DirectionsRenderer
  /** Changes with all that the map shows, so that a late answer is seen to be late. */
  #turn = 0
  #icons: ReturnType<typeof icons>

  constructor(element: HTMLElement, center: Position, zoom: number) {
    this.#map = mapIn(element)
    this.#icons = icons()
    this.#map.setCenter(center)
    this.#map.setZoom(zoom)
  }

  /** Shows these in place of all that was there, and moves to where they are. */
  showPins(pins: readonly Pin[], onChoose: (at: number) => void): void {
    this.clear()
    const bounds = new api.LatLngBounds()
    for (const [at, { title, position }] of pins.entries()) {
      const marker = this.#mark(position, title, this.#icons.plain)
      marker.addListener('click', () => onChoose(at))
      marker.addListener('mouseover', () => onChoose(at))
      bounds.extend(position)
    }
    if (pins.length) this.#map.fitBounds(bounds, 48)
  }

  choose(chosenAt: number): void {
    for (const [at, marker] of this.#markers.entries()) {
      marker.setIcon(at === chosenAt ? this.#icons.chosen : this.#icons.plain)
      marker.setZIndex(at === chosenAt ? 1 : 0)
    }
  }

  /** Brings a position to the middle of the map, or of what is left above something that covers its lower edge. */
  moveTo(position: Position, covered: number): void {
    this.#map.setCenter(position)
    this.#map.panBy(0, covered / 2)
  }

  /**
   * Shows the way by road. Fails with the service's own word for the reason as the error's `code`, unless the map shows
   * something else by then.
   */
  async showWay(from: Position, to: Pin): Promise<void> {
    this.clear()
    this.#mark(to.position, to.title, this.#icons.chosen)
    const turn = this.#turn
    const directions = await new api.DirectionsService()
      .route({
        origin: from,
        destination: to.position,
        travelMode: 'DRIVING' as google.maps.TravelMode,
        provideRouteAlternatives: true,
        drivingOptions: { departureTime: new Date() },
      })
      .catch(error => {
        if (turn === this.#turn) throw error
      })
    if (!directions || turn !== this.#turn) return
    this.#way = new api.DirectionsRenderer({
      map: this.#map,
      directions,
      suppressMarkers: true,
      polylineOptions: { strokeColor: '#1f78c1', strokeWeight: 7 },
    })
    this.#mark(from, '', this.#icons.start)
  }

  clear(): void {
    this.#turn++
    for (const marker of this.#markers) marker.setMap(null)
    this.#markers = []
    this.#way?.setMap(null)
    this.#way = undefined
  }

  #mark(position: Position, title: string, icon: google.maps.Icon): google.maps.Marker {
    const marker = new api.Marker({ map: this.#map, position, title, icon })
    this.#markers.push(marker)
    return marker
  }
}

/** Pins have their point at the position, a start has a ring around it. */
function icons() {
  const icon = (shapes: string, size: number, middle: number): google.maps.Icon => ({
    url: `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 36 48">${shapes}</svg>`)}`,
    scaledSize: new api.Size(36 * size, 48 * size),
    anchor: new api.Point(18 * size, middle * size),
  })
  const pin = (color: string, size: number) =>
    icon(
      `<path d="M18 46C13 32 1 27 1 18a17 17 0 0 1 34 0c0 9-12 14-17 28Z" fill="${color}" stroke="#fff" stroke-width="2"/><circle cx="18" cy="18" r="6" fill="#fff"/>`,
      size,
      46,
    )
  return {
    plain: pin('#0b4a7a', 0.9),
    chosen: pin('#b3261e', 1.25),
    start: icon('<circle cx="18" cy="24" r="12" fill="#fff" stroke="#0b4a7a" stroke-width="8"/>', 0.75, 24),
  }
}
