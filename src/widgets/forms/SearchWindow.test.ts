/*
 * Drives a search window inside a small screen, through its real select, input and button. The
 * window finds the screen's operations by name, so the one test covers both which fields show and
 * how a search reaches the screen.
 */
import { expect, test, vi } from 'vitest'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import { zv_searchwindow } from './SearchWindow'

const heard = vi.fn()

class Screen extends Container {
  search = zv_searchwindow({
    searchStore: [
      { value: 'ZOZApplicationID', displayvalue: 'Quote Number' },
      { value: 'Date', displayvalue: 'Date' },
    ],
    searchApplication: 'onSearch',
  })
  override items = [this.search]
  onSearch = () => heard('search', this.search.searchForm.values)
  /**
   * The window leaves its button disabled, so without this the click below would search for
   * nothing.
   */
  onCriteriaValueChange = () => this.search.next.set({ disabled: false })
}
const screen = widget('test-landing', Screen)

test('the criterion decides what is asked for, and the screen does the search', () => {
  const page = screen()
  document.body.append(page)
  const { criteria, criteriaValue, fromDate, toDate } = page.search
  const choose = (value: string) => {
    // Setting `value` in code fires no event, so `change` is sent by hand.
    const select = criteria.querySelector('select') as HTMLSelectElement
    select.value = value
    select.dispatchEvent(new Event('change'))
  }
  const hidden = () => [criteriaValue, fromDate, toDate].map(part => part.hidden)
  page.search.show()
  expect(hidden()).toEqual([true, true, true])

  choose('Date')
  expect(hidden()).toEqual([true, false, false])
  // Choosing the same criterion again must clear the value and the message, too.
  fromDate.set({ value: '01/04/2026', message: 'From date cannot be greater than current date' })
  choose('Date')
  expect([fromDate.value, fromDate.message]).toEqual(['', ''])

  choose('ZOZApplicationID')
  expect(hidden()).toEqual([false, true, true])
  expect(criteriaValue.label).toBe('Enter Quote Number')
  const input = criteriaValue.querySelector('input') as HTMLInputElement
  input.value = 'Q1'
  input.dispatchEvent(new Event('input'))
  page.search.next.querySelector('button')?.click()
  choose('Date')
  expect(page.search.next.disabled).toBe(true)
  // This is checked after the choice of a date emptied the field, so the values handed over must
  // still hold "Q1".
  expect(heard).toHaveBeenCalledExactlyOnceWith(
    'search',
    expect.objectContaining({ criteria: 'ZOZApplicationID', criteriaValue: 'Q1' }),
  )
})
