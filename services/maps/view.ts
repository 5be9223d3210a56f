/*
 * Draws the map with Leaflet, behind classes that are used like those of Google Maps. A `MapView`
 * owns the Leaflet map and begins to draw on it as soon as it is made: borders once they are
 * fetched, then roads, then names. Markers and bounds wrap Leaflet objects of their own and meet
 * the map through its `leaflet` field.
 */
import L from 'leaflet'
import style from 'leaflet/dist/leaflet.css?inline'
import { cities, localities, type Place } from './places'
import { roads } from './roads'

const sheet = document.createElement('style')
sheet.textContent = `${style}
.leaflet-container { font: inherit; background: #b5d4e8 }
.leaflet-container .leaflet-control-attribution { font-size: 11px }
.leaflet-container .place span { position: absolute; translate: -50%; font-size: 13px; font-weight: 600; white-space: nowrap;
  color: #55636f; text-shadow: 0 0 3px #fff, 0 0 3px #fff }`
document.head.append(sheet)

/**
 * Read while the script first runs, since `currentScript` is null later, when the borders are
 * fetched. From 'maps/api/js' this leads to 'maps/', and so to 'maps/countries'.
 */
const service = new URL('../', (document.currentScript as HTMLScriptElement).src)

type Position = google.maps.LatLngLiteral

export class Point {
  constructor(
    readonly x: number,
    readonly y: number,
  ) {}
}

export class Size {
  constructor(
    readonly width: number,
    readonly height: number,
  ) {}
}

export class LatLngBounds {
  readonly leaflet = L.latLngBounds([])

  extend(position: Position): this {
    this.leaflet.extend(position)
    return this
  }
}

export class MapView {
  readonly leaflet: L.Map

  constructor(element: HTMLElement) {
    this.leaflet = L.map(element, { preferCanvas: true, zoomSnap: 0.5, maxZoom: 16 })
    this.leaflet.attributionControl.setPrefix('Natural Earth')
    // Leaflet has no zoom or centre until a view is set, and the names ask for the zoom.
    this.leaflet.setView([0, 0], 5)
    // Leaflet remembers the size of its element and must be told when it changes.
    new ResizeObserver(() => this.leaflet.invalidateSize()).observe(element)
    this.#drawLand()
  }

  fitBounds({ leaflet }: LatLngBounds, padding = 0): void {
    // Leaflet throws if the bounds are still empty. The zoom limit matters for bounds around a
    // single point, which would otherwise go to the map's closest zoom.
    this.leaflet.fitBounds(leaflet, { padding: [padding, padding], maxZoom: 14, animate: false })
  }

  getDiv(): HTMLElement {
    return this.leaflet.getContainer()
  }

  setZoom(zoom: number): void {
    this.leaflet.setZoom(zoom, { animate: false })
  }

  setCenter(position: Position): void {
    this.leaflet.panTo(position, { animate: false })
  }

  panBy(x: number, y: number): void {
    this.leaflet.panBy([x, y], { animate: false })
  }

  async #drawLand() {
    const countries = await (await fetch(new URL('countries', service))).json()
    L.geoJSON(countries, {
      interactive: false,
      style: country => ({
        color: '#a9b5bf',
        weight: 1,
        fillOpacity: 1,
        fillColor: country?.properties.name === 'India' ? '#f4f5ef' : '#e3e7e3',
      }),
    }).addTo(this.leaflet)
    // After the borders, whose opaque fill would cover the roads.
    this.#drawRoads()
    // Five localities or more make a city large: Hyderabad is, Agra with two isn't.
    const large = cities.filter(({ city }) => localities.filter(place => place.city === city).length > 4)
    this.#drawNames(large, 0, 10)
    this.#drawNames(
      cities.filter(city => !large.includes(city)),
      6.5,
      10,
    )
    this.#drawNames(localities, 10.5, 20)
  }

  #drawRoads() {
    // All the grey lines come first, then all the white ones, so that no road's edge cuts across
    // another where they meet. In a city, 7 under 5 leaves an edge of 1 on either side.
    for (const [color, wider] of [
      ['#cfd5da', 2],
      ['#fff', 0],
    ] as const)
      for (const { from, to, points } of roads) {
        const inCity = localities[from].city === localities[to].city
        L.polyline(points, { color, weight: (inCity ? 5 : 3) + wider, interactive: false }).addTo(
          this.leaflet,
        )
      }
  }

  /** Names show from one zoom to another, so that they have room. */
  #drawNames(places: readonly Place[], from: number, to: number) {
    const names = L.layerGroup(
      places.map(place => {
        const icon = L.divIcon({ className: 'place', html: `<span>${place.name}</span>`, iconSize: [0, 0] })
        return L.marker(place, { icon, interactive: false, keyboard: false })
      }),
    )
    // Zooms go in steps of 0.5, so city names end at 10 and those of localities take over at 10.5.
    const show = () => {
      const zoom = this.leaflet.getZoom()
      if (zoom >= from && zoom <= to) names.addTo(this.leaflet)
      else names.remove()
    }
    this.leaflet.on('zoomend', show)
    show()
  }
}

export class Marker {
  #marker: L.Marker

  constructor({ map, position, title, icon, zIndex }: google.maps.MarkerOptions) {
    this.#marker = L.marker(position as Position, { title: title ?? '', alt: title ?? '' })
    if (icon) this.setIcon(icon as google.maps.Icon)
    this.setZIndex(zIndex ?? 0)
    this.setMap(map as unknown as MapView)
  }

  setIcon({ url, scaledSize, anchor }: google.maps.Icon): void {
    const size = [scaledSize?.width ?? 24, scaledSize?.height ?? 24] as [number, number]
    // Without an anchor, the middle of the lower edge marks the position: 12 and 24 for an icon of
    // 24 by 24.
    const iconAnchor = [anchor?.x ?? size[0] / 2, anchor?.y ?? size[1]] as [number, number]
    this.#marker.setIcon(L.icon({ iconUrl: url, iconSize: size, iconAnchor }))
  }

  setZIndex(zIndex: number): void {
    // Leaflet adds this to a marker's height on the screen in pixels, so a large factor lets
    // `zIndex` outweigh that.
    this.#marker.setZIndexOffset(zIndex * 1000)
  }

  setMap(map: MapView | null): void {
    if (map) this.#marker.addTo(map.leaflet)
    else this.#marker.remove()
  }

  addListener(event: string, step: () => void): void {
    this.#marker.on(event, step)
  }
}
