import type { LanguageId } from '#core/texts/locale'

/**
 * What can be added to a plan for a premium of its own. A new rider is a new row here: forms, requests, saved quotes,
 * prices and comparisons follow from it. The README says where a plan gets it. Only the plan that insures a family has
 * others, for each member: they stand in `quoteform/RiderCheckBox.ts`.
 */

interface Rider {
  /** What it is called. The services know its coverage by the English name. */
  label: Record<LanguageId, string>
  /** Where the quote's record keeps whether it was chosen. */
  kept: string
  /** What the services call that answer, in whatever they are asked or told. */
  member: string
  /** What only the illustration calls it. */
  illustrated: string
}

export const riders = {
  /** The accident benefit. For long it was the only one. */
  rider: {
    label: { IN_En: 'Accident Benefit', IN_Hi: 'दुर्घटना लाभ' },
    kept: 'isChecked',
    member: 'riderEnable',
    illustrated: 'abRider',
  },
} as const satisfies Record<string, Rider>

type Riders = typeof riders
export type RiderName = keyof Riders
export const riderNames = Object.keys(riders) as RiderName[]

export const isRider = (name: string): name is RiderName => name in riders

/** The rider that a coverage is for. One without a name from this table is the accident benefit. */
export const riderOf = (coverageName: unknown): RiderName =>
  riderNames.find(name => riders[name].label.IN_En === coverageName) ?? 'rider'

/** Something for each rider, by one of the names that it has. */
export const perRider = <By extends 'kept' | 'member' | 'illustrated', Value>(
  by: By,
  tell: (rider: Riders[RiderName]) => Value,
) =>
  Object.fromEntries(riderNames.map(name => [riders[name][by], tell(riders[name])])) as {
    [Name in Riders[RiderName][By]]: Value
  }
