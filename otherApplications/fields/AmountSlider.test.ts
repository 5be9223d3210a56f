/*
 * Works the amount slider inside a small screen and checks that one amount shows alike in the
 * slider, the number field and the label, and that the checkbox follows its bounds. A new screen
 * is built before each test, so no amount carries over. `enter` and `press` act as the user would,
 * and `shown` reads every place at once.
 */
import { beforeEach, expect, test } from 'vitest'
import { memberOf, state } from '#framework/state'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { Container } from '#widgets/layout/containers'
import { zv_amountslider } from './AmountSlider'

/**
 * The slider knows its surroundings only by texts: `mainViewXtype` is the type this class is
 * registered under, and `savebuttonReference` is the name of its `save` field. Renaming one means
 * changing the other.
 */
class Screen extends Container {
  save = zv_button({ text: 'Save' })
  slider = zv_amountslider({
    minValue: 100,
    // As data files give them.
    maxValue: '500',
    increment: '100',
    name: 'sumAssured',
    sliderType: 'amount',
    savebuttonReference: 'save',
    mainViewXtype: 'test-quote',
  })
  override items = [this.save, this.slider]
}
const screen = widget('test-quote', Screen)

let page: Screen
beforeEach(() => {
  page = screen()
  document.body.replaceChildren(page)
})

function enter(selector: string, value: string) {
  const input = page.querySelector(selector) as HTMLInputElement
  input.value = value
  // Assigning a value fires no event, so the slider would not hear of it without this.
  input.dispatchEvent(new Event('input'))
}
const press = (text: string) =>
  [...page.slider.querySelectorAll('button')].find(button => button.textContent === text)?.click()

/** The amount in each place that shows it, and which form is open. */
const shown = () => {
  const { value, number, slider, sliderDisplayLabel, checkbox, block } = page.slider
  // Checked on every reading: exactly one of the number field and the block is hidden.
  expect(number.hidden).toBe(!block.hidden)
  // The expected lists in the table below follow this order.
  return [value, number.value, slider.value, sliderDisplayLabel.text, checkbox.value, checkbox.disabled]
}

// The amount starts at the lower bound of 100 and a press moves it by 100. Typed amounts need not
// fit the steps, so 250 stands. 501 is above 500 and is kept as typed, but the checkbox is then
// ticked and locked.
test.each([
  ['at the start', () => {}, [100, 100, 100, ' 100.00', false, false]],
  ['dragged', () => enter('[type=range]', '300'), [300, 300, 300, ' 300.00', false, false]],
  ['plus', () => press('+'), [200, 200, 200, ' 200.00', false, false]],
  ['minus at the lower bound', () => press('−'), [100, 100, 100, ' 100.00', false, false]],
  ['typed', () => enter('[name=sumAssured]', '250'), [250, 250, 250, ' 250.00', false, false]],
  ['typed too high', () => enter('[name=sumAssured]', '501'), [501, 501, 501, ' 501.00', true, true]],
  ['nothing typed', () => enter('[name=sumAssured]', ''), [null, null, 0, ' 0.00', true, true]],
  [
    'a twelfth digit',
    () => {
      // The twelfth digit is refused, so the amount of eleven digits stays everywhere.
      for (const typed of ['12345678901', '123456789012']) enter('[name=sumAssured]', typed)
    },
    [12345678901, 12345678901, 12345678901, ' 12,34,56,78,901.00', true, true],
  ],
])('every part shows the same amount: %s', (_, act, parts) => {
  act()
  expect(shown()).toEqual(parts)
})

test('the screen keeps the amount, and sets it', () => {
  const record = state({ sum: 300 })
  page.slider.set({ bind: { value: memberOf(record, 'sum') } })
  expect(shown()[2]).toBe(300)
  // One step from the bound 300 gives 400, which must also arrive in the record.
  press('+')
  expect(record.sum).toBe(400)
  // A text is accepted, and its fraction is cut off, not rounded.
  page.slider.setValue('250.75')
  expect([page.slider.getValue(), shown()[2]]).toEqual([250, 250])
})

test('an amount within the bounds unlocks the choice of the form, and leaves it', () => {
  enter('[name=sumAssured]', '501')
  // 500 is the upper bound itself and still allowed. The checkbox is unlocked but stays ticked.
  enter('[name=sumAssured]', '500')
  expect([page.slider.checkbox.value, page.slider.checkbox.disabled]).toEqual([true, false])
})

test('what is typed after a point does not count', () => {
  const input = page.querySelector('[name=sumAssured]') as HTMLInputElement
  input.value = ''
  input.focus()
  // Typed key by key, since each event could rewrite the text. The field must keep '250.75' while
  // the amount is 250.
  for (const key of '250.75') {
    input.value += key
    input.dispatchEvent(new Event('input'))
  }
  expect([page.slider.value, input.value]).toEqual([250, '250.75'])
})

test('a change disables the button that saves', () => {
  // At the lower bound this changes nothing, so the button stays enabled.
  press('−')
  expect(page.save.disabled).toBe(false)
  press('+')
  expect(page.save.disabled).toBe(true)
})
