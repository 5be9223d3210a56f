/*
 * Checks the ends and ticks of value axes against a table of figures and settings.
 */
import { expect, test } from 'vitest'
import { scaleOver } from './chartScale'

test.each([
  ['nothing', [], {}, [0]],
  ['round steps', [33, 7, 0], {}, [0, 8, 16, 24, 32, 40]],
  ['fractions without a tail', [0.3], {}, [0, 0.06, 0.12, 0.18, 0.24, 0.3]],
  ['values below 0', [-20, 30], {}, [-20, -10, 0, 10, 20, 30]],
  ['so many steps', [10], { steps: 4 }, [0, 2.5, 5, 7.5, 10]],
  ['an end of its own', [70], { max: 50, steps: 5 }, [0, 10, 20, 30, 40, 50]],
])('has a value axis for %s', (_, values, settings, ticks) => {
  // Without values the only tick is 0, and `|| 1` then expects the axis to end at 1.
  expect(scaleOver(values, settings)).toEqual({ min: ticks[0], max: ticks.at(-1) || 1, ticks })
})
