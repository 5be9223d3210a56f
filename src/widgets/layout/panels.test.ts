/*
 * Runs the carousel on fake timers and reads its active index once a second, covering automatic
 * turns, pausing, stopping and removal from the page.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { zv_label } from '#widgets/content/label'
import { zv_carousel } from './panels'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  document.body.replaceChildren()
  vi.useRealTimers()
})

const items = (count: number) => Array.from({ length: count }, () => zv_label())

/** The item in view after each second. */
function watch(carousel: { active: number }, seconds: number) {
  return Array.from({ length: seconds }, () => {
    vi.advanceTimersByTime(1000)
    return carousel.active
  })
}

// With three items and a delay of 2000, turns fall on each even second: 1 at 2 s, 2 at 4 s, and
// back to 0 at 6 s.
test.each([
  ['turns after each delay', { items: items(3), delay: 2000 }, [0, 1, 1, 2, 2, 0, 0, 1]],
  ['stays on a single item', { items: items(1), delay: 1000 }, [0, 0, 0]],
  ['stands still without a delay', { items: items(3), active: 2 }, [2, 2, 2]],
  ['begins with the first item for one that is missing', { items: items(3), active: 3 }, [0]],
  ['waits to be started', { items: items(3), delay: 1000, start: false }, [0, 0, 0]],
])('a carousel %s', (_, settings, seen) => {
  const carousel = zv_carousel(settings)
  document.body.append(carousel)
  expect(watch(carousel, seen.length)).toEqual(seen)
})

test('a carousel pauses and stops, for a while or for good', () => {
  const carousel = zv_carousel({ items: items(3), delay: 1000 })
  document.body.append(carousel)
  expect(watch(carousel, 2)).toEqual([1, 2])
  expect(watch(carousel.pause(), 3)).toEqual([2, 2, 2])
  // The 5000 ms replace the delay for one turn: four readings stay at 2, the fifth wraps to 0, and
  // the sixth follows the usual 1000 ms.
  expect(watch(carousel.pause(5000), 6)).toEqual([2, 2, 2, 2, 0, 1])
  expect(watch(carousel.stop(2000), 3)).toEqual([0, 1, 2])
  expect(watch(carousel.stop(), 3)).toEqual([0, 0, 0])
})

test('a carousel that has left the page turns no more', async () => {
  const carousel = zv_carousel({ items: items(3), delay: 1000 })
  document.body.append(carousel)
  carousel.remove()
  // One microtask may pass before the timers are counted, so the cancelling need not happen during
  // the removal itself.
  await Promise.resolve()
  expect(vi.getTimerCount()).toBe(0)
})
