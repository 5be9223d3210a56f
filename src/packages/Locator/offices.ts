import { locale } from '#core/texts/locale'
import type { Position } from '#platform/position'
import { LocatorLocale } from './LocatorLocale'
import type { PlaceRow } from './placeRow'

const { types } = locale.getConfigs(LocatorLocale)

/** An office as the service sends it. */
export interface Office extends PlaceRow {
  officeType?: string
  branchName?: string
  branchCode?: string
  pincode?: number
  latitude?: number
  longitude?: number
}

/** What can be searched for, and the kinds of offices that it stands for beside its own. */
const alsoFound: Record<string, string[]> = {
  'Branch Office': ['Satellite Office', 'SSS Unit', 'Customer Zone'],
  'Divisional Office': [],
  'Zonal Office': [],
  'Group Schemes Unit': [],
  All: [],
}

export const branchTypes = Object.keys(alsoFound).map(branchtype => ({
  branchtype,
  text: types[branchtype],
}))

export const officesOfType = (offices: readonly Office[], type: string): Office[] =>
  offices.filter(
    ({ officeType = '' }) => type === 'All' || officeType === type || alsoFound[type]?.includes(officeType),
  )

/** What an office is called. One without a name is at least of some kind. */
export const officeName = (office: Office): string => office.branchName || typeName(office)

export const typeName = ({ officeType = '' }: Office): string => types[officeType] ?? officeType

/** Where an office is; nothing for one whose place the service doesn't know. */
export function positionOf({ latitude, longitude }: Office): Position | undefined {
  const position = { lat: Number(latitude), lng: Number(longitude) }
  return position.lat && position.lng ? position : undefined
}
