/*
 * Takes `view` through one sequence in a real document, where each step builds on the pages left
 * by the last.
 */
import { expect, test } from 'vitest'
import { Container } from '#framework/Container'
import { widget } from '#framework/widget'
import { view } from './view'

const box = widget('box', class extends Container {})
const page = widget('page', class extends Container {})
const shown = () => [...document.querySelectorAll('.page:not([hidden])')].map(each => each.id)

test('pages are laid over others, and taken away, in the main container and in an area’s own', () => {
  document.body.replaceChildren(box({ itemId: 'main' }))
  expect(view.current()).toBeUndefined()
  view.add(page({ itemId: 'a' }))
  view.hideAndAddView('a', page({ itemId: 'b' }))
  // No component is called 'nobody', so nothing is hidden, yet the box is added. Its id makes it
  // the base of the area 'zoz'.
  view.hideAndAddView('nobody', box({ itemId: 'zozBase' }))
  // `current` looks at the first page, 'a', even while it is hidden.
  expect([shown(), view.current()]).toEqual([['b'], 'page'])
  view.showHiddenView('a', 'b')
  view.baseAppend(page({ itemId: 'c' }), 'zoz')
  view.baseAppend(page({ itemId: 'd' }), 'zoz')
  expect(shown()).toEqual(['a', 'c', 'd'])
  view.baseRemove('zoz')
  expect(shown()).toEqual(['a'])
  view.remove()
  expect(document.getElementById('main')?.childElementCount).toBe(0)
})
