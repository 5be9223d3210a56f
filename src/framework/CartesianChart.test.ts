/*
 * Puts charts on the page and judges them by what they draw: the labels of the marks, the sizes of
 * their rectangles, the commands of a line's path. `show` builds a chart from shared rows and
 * returns helpers that read it or send keys to whatever has the focus. Upright and lying bars go
 * through the same helpers, and the page is emptied after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { CartesianChart } from './CartesianChart'
import { LyingBars } from './LyingBars'
import { widget } from './widget'

const chart = widget('testchart', CartesianChart)
const lying = widget('testlyingbars', LyingBars)

/**
 * The rows hold a figure as text ('300'), a 0 and an empty text, so a missing figure is told from
 * a zero. `settings` come last and replace whole members, such as all the rows.
 */
const show = (settings: Parameters<typeof chart>[0] = {}, make: typeof chart | typeof lying = chart) => {
  const shown = (make as typeof chart)({
    title: 'Commission',
    category: 'month',
    rows: [
      { month: 'Apr', now: 500, past: '300' },
      { month: 'May', now: 0, past: 200 },
      { month: 'Jun', now: '', past: 100 },
    ],
    series: [
      { field: 'now', title: 'This year', color: '#00529c' },
      { field: 'past', title: 'Last year', color: '#f5a623' },
    ],
    ...settings,
  })
  // A component draws itself once it is on the page; before that there are no marks to find.
  document.body.append(shown)
  const marks = () => [...shown.querySelectorAll<SVGElement>('.mark')]
  const press = (key: string) =>
    document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
  return { shown, marks, press, labels: () => marks().map(mark => mark.getAttribute('aria-label')) }
}

afterEach(() => document.body.replaceChildren())

test('draws a bar for each figure, 0 included, and none where there is no figure', () => {
  const { shown, marks, labels } = show()
  expect(labels()).toEqual([
    'Apr\nThis year: 500',
    'Apr\nLast year: 300',
    'May\nThis year: 0',
    'May\nLast year: 200',
    'Jun\nLast year: 100',
  ])
  const heights = marks().map(mark => Number(mark.querySelector('rect')?.getAttribute('height')))
  // 500 to 300: this holds only if both bars start at 0 and the text '300' counts as a number.
  expect(heights[0] / heights[1]).toBeCloseTo(5 / 3)
  expect(heights[2]).toBe(0)
  expect([...shown.querySelectorAll('.chartlegend li')].map(entry => entry.textContent)).toEqual([
    'This year',
    'Last year',
  ])
})

test('leaves a gap in a line where a figure is missing', () => {
  const { shown } = show({
    kind: 'lines',
    rows: [1, 2, undefined, 4, 5].map(now => ({ now })),
  })
  // Only the commands are left: 1 and 2 give ML, and after the gap 4 and 5 begin anew with ML.
  expect(shown.querySelector('.line')?.getAttribute('d')?.replace(/[^ML]/g, '')).toBe('MLML')
})

test('piles stacked bars on one another', () => {
  const { marks } = show({ kind: 'stacked' })
  // Marks come row by row, then series by series, so these are April's 500 and the 300 on top of
  // it.
  const [lower, upper] = marks().map(mark => mark.querySelector('rect') as SVGRectElement)
  const number = (rect: Element, name: string) => Number(rect.getAttribute(name))
  // In SVG, y grows downwards: y plus height is the lower edge.
  expect(number(upper, 'y') + number(upper, 'height')).toBeCloseTo(number(lower, 'y'))
  expect(number(upper, 'x')).toBe(number(lower, 'x'))
})

test('leads the arrow keys from mark to mark, and Enter taps one', () => {
  const onTap = vi.fn()
  const { marks, press } = show({ onTap })
  expect(marks().filter(mark => mark.tabIndex === 0)).toHaveLength(1)
  marks()[0].focus()
  press('ArrowRight')
  press('Enter')
  expect(onTap.mock.lastCall?.[0]).toMatchObject({ row: { month: 'Apr' }, series: { field: 'past' } })
})

test('lets the user change a figure within the axis, which stands still', () => {
  const rows = [{ month: 'Apr', now: 9, past: 1 }]
  const { marks, press } = show({ rows, editable: true })
  marks()[0].focus()
  for (let times = 0; times < 5; times++) press('ArrowUp')
  // The chart writes into the row it was given, and further presses stop at 10, the end of the
  // axis.
  expect(rows).toEqual([{ month: 'Apr', now: 10, past: 1 }])
  expect(marks()[0].getAttribute('aria-valuemax')).toBe('10')
})

test('bars that lie below one another are gone through up and down, and changed to the sides', () => {
  const rows = [{ month: 'Apr', now: 8, past: 5 }]
  const { press } = show({ rows, editable: true }, lying)
  const current = () => document.activeElement?.getAttribute('aria-label')
  document.querySelector<SVGElement>('.mark')?.focus()
  press('ArrowDown')
  expect(current()).toContain('Last year: 5')
  // Lowers 5 to 4; the ArrowUp after it must only move the focus.
  press('ArrowLeft')
  press('ArrowUp')
  expect(current()).toContain('This year: 8')
  expect(rows).toEqual([{ month: 'Apr', now: 8, past: 4 }])
})

test('bars begin at 0: those below it lie to the left, the others to the right', () => {
  const { marks } = show(
    {
      rows: [
        { month: 'Apr', now: -10, past: 30 },
        { month: 'May', now: 0 },
      ],
    },
    lying,
  )
  const bars = marks().map(mark => mark.querySelector('rect') as SVGRectElement)
  const [below, above, none] = bars.map(bar => [
    Number(bar.getAttribute('x')),
    Number(bar.getAttribute('width')),
  ])
  // The right edge of -10 and the left edge of 30 meet at the zero line.
  expect(below[0] + below[1]).toBeCloseTo(above[0])
  expect(above[1]).toBeCloseTo(3 * below[1])
  expect(none).toEqual([above[0], 0])
})
