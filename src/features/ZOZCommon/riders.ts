import type { LanguageId } from '#core/texts/locale'

/**
 * What can be added to a plan for a premium of its own. A new rider is a new row here: forms, requests, saved quotes,
 * prices and comparisons follow from it, and the stand-in for the services does, too.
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

type Names<By extends 'kept' | 'member' | 'illustrated'> = Riders[RiderName][By]

/** Something for each rider, by one of its names. */
export const perRider = <By extends 'kept' | 'member' | 'illustrated', Value>(
  by: By,
  tell: (rider: Riders[RiderName]) => Value,
): Record<Names<By>, Value> => {
  const members = riderNames.map(name => [riders[name][by], tell(riders[name])])
  return Object.fromEntries(members)
}
