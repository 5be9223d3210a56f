/*
 * Puts data views on the page and checks what follows from their rows: the empty text, components
 * that are kept, group headings and taps. Rows are compared by identity, so the tests share a few
 * row objects and look for the same ones again.
 */
import { beforeEach, expect, test } from 'vitest'
import { DataItem, Dataview, opener } from './Dataview'
import { html } from './markup'
import { widget } from './widget'

interface Policy {
  plan: string
}

class Item extends DataItem<Policy> {
  override updateRecord({ plan }: Policy) {
    this.textContent = plan
  }
}
const item = widget('test-item', Item)
const dataview = widget('test-dataview', class extends Dataview<Policy> {})

const [a, b, c] = [{ plan: 'A' }, { plan: 'B' }, { plan: 'C' }]
/**
 * Group headings have the role of a list item as well, so they are among these texts.
 */
const textsOf = (view: Element) => [...view.querySelectorAll('[role=listitem]')].map(each => each.textContent)

beforeEach(() => document.body.replaceChildren())

test('the empty text waits until the rows are known', () => {
  const view = dataview({ template: ({ plan }) => plan, emptyText: 'No Records found' })
  document.body.append(view)
  expect(view.textContent).toBe('')
  // An explicit undefined differs from the initial list that stands for rows not given yet, so it
  // counts as known and empty.
  view.set({ rows: undefined })
  expect(view.textContent).toBe('No Records found')
  view.set({ rows: [a, b] })
  expect(textsOf(view)).toEqual(['A', 'B'])
  view.set({ rows: [] })
  expect(view.textContent).toBe('No Records found')
})

test('a row that stays keeps its component, and shows what has changed in it', () => {
  const changing = { plan: 'B' }
  const view = dataview({ rows: [a, changing, c], itemType: item })
  document.body.append(view)
  const [, kept] = view.querySelectorAll('.test-item')
  // The row is changed in place: as the same object it finds its component again, and
  // `updateRecord` shows the new text.
  changing.plan = 'New B'
  view.set({ rows: [changing, c] })
  expect(textsOf(view)).toEqual(['New B', 'C'])
  expect(view.querySelector('.test-item')).toBe(kept)
  expect((kept as Item).signal.aborted).toBe(false)
})

test('a heading stands before the first row of each group', () => {
  const view = dataview({ rows: [a, a, b], template: () => 'row', groupBy: ({ plan }) => plan })
  document.body.append(view)
  expect(textsOf(view)).toEqual(['A', 'row', 'row', 'B', 'row'])
})

test('a row is a button; one that holds others has its own, and a tap beside them is for that', () => {
  const taps: unknown[] = []
  const whole = dataview({ rows: [a], template: ({ plan }) => plan, onItemTap: row => taps.push(row) })
  const parted = dataview({
    rows: [b],
    template: row => html`<h3>${opener(row.plan, () => taps.push(row))}</h3>
      <p>Text</p>
      <button class="other">Buy</button>`,
  })
  document.body.append(whole, parted)
  // The paragraph passes its click on to the opener of its row, while `.other` is a button and
  // keeps its own: a, b, b.
  for (const part of document.querySelectorAll<HTMLElement>('.opens, p, .other')) part.click()
  expect(taps).toEqual([a, b, b])
})

test('the second half of a double tap is not for the row that the first one brought', () => {
  const taps: unknown[] = []
  const view = dataview({ rows: [a, b], template: () => 'row', onItemTap: row => taps.push(row) })
  document.body.append(view)
  const [first, second] = view.querySelectorAll('.opens')
  // `detail` counts the clicks of a series. The first 2 falls on b while a was tapped last, and is
  // dropped; the second follows a tap on b itself, and counts.
  for (const [item, detail] of [
    [first, 1],
    [second, 2],
    [second, 1],
    [second, 2],
  ] as const)
    item.dispatchEvent(new MouseEvent('click', { detail }))
  expect(taps).toEqual([a, b, b])
})
