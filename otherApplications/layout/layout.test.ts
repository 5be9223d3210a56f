/*
 * Tests the tiles, steps, disclaimers and consents of this folder, along with some lists and
 * charts from elsewhere that must bear null data. Each test puts real elements into the document
 * and reads their visible texts or clicks them.
 */
import { expect, test, vi } from 'vitest'
import { widget } from '#framework/widget'
import { zv_cartesian, zv_lyingbars } from '#widgets/content/charts'
import { Container } from '#widgets/layout/containers'
import { zv_grid } from '../content/grid'
import { zv_treelistmodern } from '../content/trees'
import { zv_consentcontainer, zv_disclaimercontainer } from './Consent'
import { zv_dashboardwidget } from './DashBoardWidget'
import { zv_mstepper, zv_processstepcontainer, zv_steplistcontainer } from './Steps'

/**
 * Leaves out parts that are hidden themselves or lie within something hidden. The tile's buttons
 * are in the document even when they aren't offered.
 */
const texts = (within: Element, selector: string) =>
  [...within.querySelectorAll<HTMLElement>(selector)]
    .filter(part => !part.closest('[hidden]'))
    .map(part => part.textContent?.trim())

test.each([
  [{}, ['SUBSCRIBE +']],
  [{ isSubScribe: true }, ['PROCEED APP']],
  [{ isSubScribe: true, hideSubScribe: true }, ['UNSUBSCRIBE', 'PROCEED APP']],
])('an application with %o offers %o', (settings, buttons) => {
  const tile = zv_dashboardwidget(settings)
  document.body.append(tile)
  expect(texts(tile, 'button')).toEqual(buttons)
})

test('steps are shown as reached once the screen says so', () => {
  // There is one icon for three steps, so the other two must do without.
  const stepper = zv_mstepper({ numberOfSteps: 3, stepIcons: ['fa fa-user'], stepText: ['A', 'B', 'C'] })
  document.body.append(stepper)
  stepper.setActiveStep(2)
  // `setActiveStep` only stores the number. The drawing changes with `getActiveStep`, which then
  // marks the steps at 0 and 1, both below 2.
  expect(texts(stepper, '.reached')).toEqual([])
  stepper.getActiveStep()
  expect(texts(stepper, '.reached')).toEqual(['A', 'B'])
  expect(stepper.querySelector('.reached .fa-user')?.matches('.icon')).toBe(true)
})

test('a disclaimer shows the points of its first element only', () => {
  const list = zv_disclaimercontainer({
    disclaimerData: [{ text: 'A', subTextList: [{ data: [{ text: 'A1' }] }, { data: [{ text: 'A2' }] }] }],
  })
  document.body.append(list)
  expect(texts(list, 'p, li')).toEqual(['A', 'A1'])
})

test('a service that sends nothing for a list costs just that', () => {
  // Null at two depths: in place of the list of finer points, and in place of the data within its
  // first element.
  const data = [
    { text: 'A', subTextList: null },
    { text: 'B', subTextList: [{ data: null }] },
  ]
  const shown = [
    zv_consentcontainer({ consentData: null }),
    zv_disclaimercontainer({ disclaimerData: null }),
    zv_disclaimercontainer({ disclaimerData: data }),
    zv_steplistcontainer({ stepList: null }),
    zv_processstepcontainer({ processData: null }),
    zv_mstepper({ numberOfSteps: 1, stepIcons: null, stepText: null }),
    zv_grid({ columns: [{ text: 'Plan', cell: String }], rows: null }),
    zv_treelistmodern({ entries: null }),
    zv_cartesian({ rows: null as never }),
    zv_lyingbars({ rows: null as never }),
  ]
  document.body.append(...shown)
  // What is left is the text that doesn't depend on the missing list, such as the headings 'A' and
  // 'B' or the column 'Plan'. The stepper still draws its one step, without any text.
  expect(shown.map(each => texts(each, 'p, li, th').join())).toEqual([
    '',
    '',
    'A,B',
    '',
    '',
    '',
    'Plan',
    '',
    '',
    '',
  ])
})

const screen = widget(
  'test-registration',
  class extends Container {
    onCheckconsent = vi.fn()
    onUncheckconsent = vi.fn()
  },
)

test('a consent calls the screen that holds it', () => {
  // The consent gets no handler of its own, so the call has to reach the screen around it by name.
  const page = screen({ items: [zv_consentcontainer({ consentData: [{ text: 'I agree' }] })] })
  document.body.append(page)
  const box = page.querySelector<HTMLInputElement>('[name=agreebox]')
  // A function, because the counts have to be read again after each click.
  const calls = () => [page.onCheckconsent.mock.calls.length, page.onUncheckconsent.mock.calls.length]
  box?.click()
  expect(calls()).toEqual([1, 0])
  // The second click removes the tick, so the other method is called and the first count stays at
  // 1.
  box?.click()
  expect(calls()).toEqual([1, 1])
})
