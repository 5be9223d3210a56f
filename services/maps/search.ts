/*
 * Answers searches by text or position from the table of places, in the shape of the Google Maps
 * classes. The geocoder works alone. Suggestions need a token, which their predictions hold on to:
 * fetching the fields of one ends the search for all that share it.
 */
import { addressOf, findPlaces, nearest, type Place } from './places'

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
    // Worked out even when an address is given, hence the position to fall back on; the result is
    // then unused.
    const place = nearest((location ?? { lat: 0, lng: 0 }) as google.maps.LatLngLiteral)
    // Without an address, the nearest locality comes first, then its city, still at the locality's
    // position.
    const found = address ? findPlaces(address).slice(0, 5) : [place, { ...place, name: place.city, pin: '' }]
    if (!found.length) throw Object.assign(new Error('No result'), { code: 'ZERO_RESULTS' })
    return { results: found.map(result) }
  }
}

/** What ties the requests of one search together. Each is good for one chosen place. */
export class AutocompleteSessionToken {
  isOver = false
}

/** Places for a text that somebody types. */
export const AutocompleteSuggestion = {
  async fetchAutocompleteSuggestions({ input, sessionToken }: google.maps.places.AutocompleteRequest) {
    const search = sessionToken as AutocompleteSessionToken | undefined
    if (!search || search.isOver) throw new Error('A search needs a token of its own')
    const places = findPlaces(input).slice(0, 5)
    return { suggestions: places.map(place => ({ placePrediction: prediction(place, search) })) }
  },
}

function prediction(place: Place, search: AutocompleteSessionToken) {
  const text = addressOf({ ...place, pin: '' })
  // Kaloor gives 'Kaloor' and 'Kochi, Kerala, India'; the city itself gives 'Kochi' and 'Kerala,
  // India'.
  const [name, ...region] = text.split(', ')
  return {
    text: { text },
    mainText: { text: name },
    secondaryText: { text: region.join(', ') },
    toPlace: () => ({
      async fetchFields({ fields }: google.maps.places.FetchFieldsRequest) {
        search.isOver = true
        return { place: [...fields].includes('location') ? { location: location(place) } : {} }
      },
    }),
  }
}
