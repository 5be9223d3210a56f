import type { Position } from './position'

/**
 * The maps service, Google Maps, by the script that it documents for web pages. Its types stand in no other module
 * than this one and `PinMap`.
 */

let script: Promise<void> | undefined

/** How long it may take. */
const patience = 30_000
/** Each has an address of its own: browsers let a second request for the same one wait for a first that hangs. */
let attempts = 0

/**
 * Brings the service's script into the page, where it stays. Fails when it doesn't come, or not in time; the next call
 * asks for it anew.
 */
export async function loadMaps(): Promise<void> {
  if (!MAPS_KEY) throw new Error('There is no key for the maps service')
  script ??= addScript().catch(error => {
    script = undefined
    throw error
  })
  return script
}

function addScript(): Promise<void> {
  return new Promise((done, fail) => {
    const element = document.createElement('script')
    const callback = `onMapsLoaded${++attempts}`
    const address = new URL('maps/api/js', MAPS_IP_ADDRESS)
    address.search = new URLSearchParams({
      key: MAPS_KEY,
      libraries: 'places',
      language: document.documentElement.lang,
      region: 'IN',
      loading: 'async',
      callback,
    }).toString()
    element.src = address.href
    const failed = () => {
      clearTimeout(timer)
      element.remove()
      fail(new Error('The maps script did not load'))
    }
    const timer = setTimeout(failed, patience)
    element.onerror = failed
    // A gateway may answer with something else.
    element.onload = () => window.google?.maps || failed()
    const onMapsLoaded = () => {
      clearTimeout(timer)
      done()
      // One that comes late serves whoever asks next.
      script = Promise.resolve()
    }
    Object.assign(window, { [callback]: onMapsLoaded })
    document.head.append(element)
  })
}

/** A place that the service offers for what somebody has typed so far. */
export interface Suggestion {
  /** Its own name, and what it lies in. */
  name: string
  region: string
  /** Both, as a search for it understands them. */
  text: string
  locate(): Promise<Position | undefined>
}

/** One search, from its first letter to the choice of a place, is paid for as a whole. */
let search: google.maps.places.AutocompleteSessionToken | undefined

/** The places that a text may be the beginning of; none without the maps script. */
export async function suggestPlaces(input: string): Promise<Suggestion[]> {
  const places = window.google?.maps?.places
  if (!places || !input.trim()) return []
  search ??= new places.AutocompleteSessionToken()
  const request = { input, includedRegionCodes: ['in'], sessionToken: search }
  const { suggestions } = await places.AutocompleteSuggestion.fetchAutocompleteSuggestions(request).catch(
    () => ({ suggestions: [] }),
  )
  return suggestions.flatMap(({ placePrediction }) =>
    placePrediction ? [suggestionOf(placePrediction)] : [],
  )
}

const suggestionOf = (prediction: google.maps.places.PlacePrediction): Suggestion => ({
  name: prediction.mainText?.text ?? prediction.text.text,
  region: prediction.secondaryText?.text ?? '',
  text: prediction.text.text,
  async locate() {
    search = undefined
    const found = await prediction
      .toPlace()
      .fetchFields({ fields: ['location'] })
      .catch(() => undefined)
    return found?.place.location?.toJSON()
  },
})

/** Where an address is, if the service knows it. Fails without the maps script. */
export async function findPlace(address: string): Promise<Position | undefined> {
  const [found] = await geocode({ address })
  return found?.geometry.location.toJSON()
}

/** The district that a position lies in. Fails without the maps script. */
export async function districtAt(location: Position): Promise<string | undefined> {
  const [first, second] = await geocode({ location })
  // A single result is no more than the country.
  if (!second) return undefined
  return first.address_components.findLast(({ types }) => types.includes('administrative_area_level_2'))
    ?.long_name
}

async function geocode(request: google.maps.GeocoderRequest): Promise<google.maps.GeocoderResult[]> {
  await loadMaps()
  return new google.maps.Geocoder().geocode(request).then(
    ({ results }) => results,
    () => [],
  )
}
