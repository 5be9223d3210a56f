import { DirectionsRenderer, DirectionsService } from './directions'
import { AutocompleteSessionToken, AutocompleteSuggestion, Geocoder } from './search'
import { LatLngBounds, MapView, Marker, Point, Size } from './view'

/** The script's own address says what to call once it is there. */
const address = new URL((document.currentScript as HTMLScriptElement).src)

Object.assign(window, {
  google: {
    maps: {
      Map: MapView,
      Marker,
      LatLngBounds,
      Point,
      Size,
      Geocoder,
      DirectionsService,
      DirectionsRenderer,
      places: { AutocompleteSessionToken, AutocompleteSuggestion },
    },
  },
})

const callback = address.searchParams.get('callback')
// Comes last, as the function may use `google.maps` at once. The page must have defined it by now.
if (callback) (window as unknown as Record<string, () => void>)[callback]()
