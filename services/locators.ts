/*
 * Answers searches for agents, doctors and offices with rows that are made up anew for each
 * request. The search text picks localities, and each match is handed, with its index in the list,
 * to the function that makes the rows of that endpoint. These functions seed their own Chance from
 * the place's coordinates and draw from it in a fixed order, so adding or moving a draw shifts the
 * ones after it. One contract serves all the addresses.
 */
import { z } from 'zod'
import { Chance } from './agent/chance'
import { someone } from './agent/people'
import { type Contract, json } from './contract'
import { localities, type Place } from './maps/places'
import type { Endpoint } from './server'

/** The agents, doctors and offices that the locators find, some at each locality. */

const houses = ['Mangalam House', 'Lotus Chambers', 'Residency Plaza', 'Ashoka Arcade', 'Shanti Tower']
const streets = ['Main Road', 'Station Road', 'Temple Street', 'Canal Road', 'Market Road', 'College Road']
const floors = ['Ground Floor', '1st Floor', '2nd Floor', '3rd Floor']

/**
 * For longitudes from 0 to 100 degrees the second term stays below the factor, so two places share
 * a seed only when both coordinates agree to three decimals. Latitude 19.076 and longitude 72.877
 * give 19076 * 100003 + 72877 = 1907730105.
 */
const seedOf = ({ lat, lng }: Place) => Math.round(lat * 1000) * 100_003 + Math.round(lng * 1000)

const addressIn = (place: Place, chance: Chance) => ({
  address1: `${chance.pick(floors)}, ${chance.pick(houses)}`,
  address2: chance.pick(streets),
  address3: place.name,
  city: place.city,
})

const personIn = (place: Place, chance: Chance, title = '') => {
  const { firstName, lastName, mobile, email } = someone(chance)
  return {
    name: `${title}${firstName} ${lastName}`,
    mobileNo: mobile,
    emailId: email,
    ...addressIn(place, chance),
  }
}

function agentsAt(place: Place) {
  const chance = new Chance(seedOf(place))
  return Array.from({ length: chance.between(3, 9) }, () => {
    // The mail address is dropped here, so agents are listed without one, while doctors keep
    // theirs.
    const { name, emailId: _, ...rest } = personIn(place, chance)
    return {
      agencyCode: `0${chance.between(1_000_000, 9_999_999)}`,
      agentName: name,
      pin: place.pin,
      ...rest,
    }
  })
}

const timings = ['9.00 am to 1.00 pm', '10.00 am to 2.00 pm, 5.00 pm to 8.00 pm', '5.30 pm to 9.00 pm']

function doctorsAt(place: Place) {
  // The added 1 gives doctors a different seed from the agents of the same place; offices add 2.
  const chance = new Chance(seedOf(place) + 1)
  return Array.from({ length: chance.between(1, 3) }, () => {
    const { name, ...rest } = personIn(place, chance, 'Dr. ')
    return {
      meCode: `ME${chance.between(10_000, 99_999)}`,
      doctorName: name,
      pincode: place.pin,
      timings: chance.pick(timings),
      ...rest,
    }
  })
}

/**
 * Chosen by index modulo five, so the repeated entry makes branch offices twice as frequent as
 * each other type: index 8 gives 8 % 5 = 3, a branch office.
 */
const officeTypes = ['Satellite Office', 'Branch Office', 'Customer Zone', 'Branch Office', 'SSS Unit']

/** A city's centre has its leading offices besides a branch. */
function officesAt(place: Place, at: number) {
  // The first locality of a run with the same city counts as its centre, so the localities of a
  // city must stay next to each other. Index 0 has nothing before it and is a centre too.
  const isCentre = localities[at - 1]?.city !== place.city
  const types = isCentre
    ? ['Branch Office', 'Divisional Office', at % 3 ? 'Group Schemes Unit' : 'Zonal Office']
    : [officeTypes[at % officeTypes.length]]
  const chance = new Chance(seedOf(place) + 2)
  // The first office takes the name and position of the place, later ones the city's name and a
  // slightly shifted position. The centre at index 4 gets the codes 104A, 104D and 104Z.
  return types.map((officeType, number) => ({
    officeType,
    branchName: number ? `${place.city} ${officeType}` : place.name,
    branchCode: `${100 + at}${'ADZ'[number]}`,
    latitude: place.lat + number * 0.004,
    longitude: place.lng - number * 0.003,
    ...addressIn(place, chance),
    state: place.state,
    pincode: Number(place.pin),
  }))
}

/** Whether a search by pin code, city or state, or the name of a part of town, means a place. */
const matches = (place: Place, text: string) =>
  [place.pin, place.city, place.state, place.name].some(
    each => each.toLowerCase() === text.trim().toLowerCase(),
  )

/** The last part of the address is what is searched for. */
const search =
  (rowsAt: (place: Place, at: number) => object[]): Endpoint =>
  ({ rest }) => {
    // Splitting comes before decoding, so an encoded slash stays part of the search text.
    const text = decodeURIComponent(rest.split('/').at(-1) ?? '')
    return {
      locatorInfoList: localities.flatMap((place, at) => (matches(place, text) ? rowsAt(place, at) : [])),
    }
  }

export const locatorEndpoints: Record<string, Endpoint> = {
  'BFFService/customer/agentLocator/': search(agentsAt),
  'BFFService/customer/doctorLocator/': search(doctorsAt),
  'BFFService/customer/officeLocator/': search(officesAt),
}

const contract: Contract = {
  method: 'GET',
  headers: json,
  reply: z.object({ locatorInfoList: z.array(z.object({ city: z.string() })) }),
}

/**
 * Built from the endpoints' own keys, so a new locator gets its contract without a second entry.
 */
export const locatorContracts = Object.fromEntries(
  Object.keys(locatorEndpoints).map(address => [address, contract]),
)
