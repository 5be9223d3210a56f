/*
 * Runs the methods of view on elements under a fresh main container, then reads back the ids of
 * visible pages and the type noted as activeView. Both widgets are bare containers, and only those
 * of class page count as shown. One test also sends events through the listeners of holdPlaces, to
 * see how long the scroll position of a page is waited for.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { Container } from '#framework/Container'
import { widget } from '#framework/widget'
import { holdPlaces } from './place'
import { view } from './view'

const box = widget('box', class extends Container {})
const page = widget('page', class extends Container {})
const shown = () => [...document.querySelectorAll('.page:not([hidden])')].map(each => each.id)

beforeEach(() => {
  kept.set('activeView', 'before')
  document.body.replaceChildren(box({ itemId: 'main' }))
})

test('a page takes the place of the one before, in the main container or in an area’s own', () => {
  view.add(page({ itemId: 'a' }))
  view.add(box({ itemId: 'zozBase' }))
  expect(kept.get('activeView')).toBe('box')
  view.baseAdd(page({ itemId: 'b' }), 'zoz')
  view.baseAdd(page({ itemId: 'c' }), 'zoz')
  expect(shown()).toEqual(['c'])
  expect(kept.get('activeView')).toBe('page')
  // append puts d into main itself, behind zozBase, so c stays visible beside it.
  view.append(page({ itemId: 'd' }))
  expect(shown()).toEqual(['c', 'd'])
})

test('a page that is laid over another one gives it back as it was', () => {
  view.add(box({ itemId: 'zozBase' }))
  const lower = page({ itemId: 'lower' })
  view.baseAdd(lower, 'zoz')
  view.hideAndAddViewBase('lower', page({ itemId: 'upper' }), 'zoz')
  expect(shown()).toEqual(['upper'])
  // Without an upper page to take away, the lower one must stay hidden.
  view.showHiddenView('lower', 'nobody')
  expect(shown()).toEqual(['upper'])
  view.showHiddenView('lower', 'upper')
  expect(shown()).toEqual(['lower'])
  expect(lower.signal.aborted).toBe(false)
  view.hideAndAddViewBase('nobody', page({ itemId: 'next' }), 'zoz')
  expect(shown()).toEqual(['lower', 'next'])
})

test('a page waits for the place where it was left until the user does something on it', () => {
  let height = 0
  // Stops at the height as a browser does: at height 0 the way to 500 stays unfinished.
  vi.spyOn(window, 'scrollTo').mockImplementation(((_: number, top: number) => {
    Object.assign(document.documentElement, { scrollTop: Math.min(top, height) })
  }) as typeof scrollTo)
  const comeBack = () => {
    height = 0
    history.replaceState({ top: 500, userId: '' }, '')
    dispatchEvent(new Event('popstate'))
  }
  const grow = (top: number) => {
    height = top
    view.add(page())
    return scrollY
  }
  holdPlaces()
  for (const [deed, part, top] of [
    ['click', 'body', 500],
    ['click', 'button', 0],
    ['click', 'textarea', 0],
    ['input', 'body', 0],
    ['keydown', 'body', 0],
  ] as const) {
    const act = () => document.querySelector(part)?.dispatchEvent(new Event(deed, { bubbles: true }))
    document.body.append(document.createElement('button'), document.createElement('textarea'))
    comeBack()
    // That was meant for the page before.
    act()
    // Until takePlace has scrolled, reached is undefined and endWay returns early, so the goal of
    // 500 outlives the deed.
    expect(grow(1000)).toBe(500)
    comeBack()
    grow(0)
    act()
    // By now reached is 0, so a control, a key or input drops the goal and the next page begins at
    // its top. A tap on the bare body keeps it.
    expect([deed, part, grow(1000)]).toEqual([deed, part, top])
  }
})

// replace returns before it notes the type, so the value from beforeEach stands.
test('without its container a page is not shown, and not noted as shown', () => {
  view.baseAdd(page({ itemId: 'a' }), 'zoz')
  expect(shown()).toEqual([])
  expect(kept.get('activeView')).toBe('before')
})
