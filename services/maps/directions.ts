/*
 * Finds a way between two points with findWay and draws it as a Leaflet line, behind classes
 * shaped like those of Google Maps.
 */
import L from 'leaflet'
import { findWay } from './roads'
import type { MapView } from './view'

type Position = google.maps.LatLngLiteral

/** What the route service answers here: the points of the way. */
interface Way {
  points: Position[]
}

export class DirectionsService {
  async route({ origin, destination }: google.maps.DirectionsRequest): Promise<Way> {
    return { points: findWay(origin as Position, destination as Position) }
  }
}

interface Options {
  map: MapView
  directions: Way
  polylineOptions?: google.maps.PolylineOptions
}

export class DirectionsRenderer {
  #line: L.Polyline

  constructor({ map, directions, polylineOptions }: Options) {
    this.#line = L.polyline(directions.points, {
      color: polylineOptions?.strokeColor ?? undefined,
      weight: polylineOptions?.strokeWeight ?? 5,
      className: 'way',
    }).addTo(map.leaflet)
    // The whole way is brought into view with a margin; the zoom limit keeps a very short one from
    // being magnified too far.
    map.leaflet.fitBounds(this.#line.getBounds(), { padding: [40, 40], maxZoom: 14, animate: false })
  }

  /**
   * Null takes the line off the map but keeps it, so it can be added again.
   */
  setMap(map: MapView | null): void {
    if (map) this.#line.addTo(map.leaflet)
    else this.#line.remove()
  }
}
