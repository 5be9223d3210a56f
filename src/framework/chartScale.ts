/** A value axis: its ends, and the values that get a line and a label. */
export interface Scale {
  min: number
  max: number
  ticks: number[]
}

const roundSteps = [1, 1.5, 2, 2.5, 3, 4, 5, 6, 8, 10]

/**
 * An axis over these values and 0, in round steps that end at or beyond the values. With `steps` it has just that
 * many; with `max` it ends there, whatever the values.
 */
export function scaleOver(
  values: readonly number[],
  { max, steps }: { max?: number; steps?: number },
): Scale {
  const least = Math.min(0, ...values)
  const largest = max ?? Math.max(0, ...values)
  if (largest === least) return { min: 0, max: 1, ticks: [0] }
  const wanted = (largest - least) / (steps ?? 5)
  const step = max === undefined ? roundedUp(wanted) : wanted
  const first = Math.floor(least / step)
  const last = Math.max(Math.ceil(largest / step - 1e-9), first + (steps ?? 0))
  // Fractions such as 3 × 0.1 would otherwise show their last digits.
  const tick = (at: number) => Number((at * step).toPrecision(12))
  const ticks = Array.from({ length: last - first + 1 }, (_, at) => tick(first + at))
  return { min: ticks[0], max: ticks[ticks.length - 1], ticks }
}

function roundedUp(step: number): number {
  const power = 10 ** Math.floor(Math.log10(step))
  return power * (roundSteps.find(each => each * power >= step * (1 - 1e-9)) ?? 10)
}
