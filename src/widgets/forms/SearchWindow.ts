/*
 * Builds a sheet with a form in which the chosen criterion decides the fields: a text for most
 * codes, two dates for "Date". The window keeps only the display in step. Clicks and new values go
 * out through `callHandler`, and the screen reads the answers from `searchForm`. Field
 * initializers run from top to bottom, so the parts must stand above the form that lists them.
 */
import search from '@material-design-icons/svg/filled/search.svg?raw'
import { filled } from '#core/forms/ruleTexts'
import { locale } from '#core/texts/locale'
import { callHandler, type Handler } from '#framework/handler'
import type { Row } from '#framework/Row'
import { widget } from '#framework/widget'
import { type Button, zv_button } from '#widgets/content/button'
import { zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_text } from '#widgets/fields/text'
import { zv_container, zv_form } from '#widgets/layout/containers'
import { Sheet } from '#widgets/layout/overlays'
import { ostrelLocale } from '#widgets/ostrelLocale'
import './SearchWindow.css'

const text = locale.getConfigs(ostrelLocale)

/**
 * Asks what to search a list for: a criterion, and its value or a range of dates. It belongs among the items of its
 * screen, which offers `onCriteriaValueChange`, `onFromDateChange` and `onToDateChange`, switches the buttons on, and
 * does the search.
 */
export class SearchWindow extends Sheet {
  /** The criteria: a code as `value`, a caption as `displayvalue`. The code "Date" stands for a range of dates. */
  searchStore: readonly Row[] = []
  /**
   * What a button calls, with that button as the argument. A text such as "onSearch" names an
   * operation of the screen.
   */
  clear?: Handler<[Button]>
  searchApplication?: Handler<[Button]>
  onclearFilter?: Handler<[Button]>
  override side = 'right' as const
  override title = text.SEARCH_LANDING_SEARCH_CRITERIA

  clearButton = zv_button({
    text: text.SEARCH_LANDING_RESET,
    disabled: true,
    cls: 'second',
    // The arrow function reads `clear` at the click. When this initializer runs, `clear` is still
    // undefined.
    handler: button => callHandler(this.clear, this, button),
  })
  next = zv_button({
    text: text.SEARCH_LANDING_APPLY,
    icon: search,
    disabled: true,
    submit: true,
    cls: 'main',
    handler: button => callHandler(this.searchApplication, this, button),
  })
  clearfilter = zv_button({
    text: text.SEARCH_LANDING_CLEARALLFILTERS,
    cls: 'second',
    handler: button => callHandler(this.onclearFilter, this, button),
  })

  criteria = zv_select({
    name: 'criteria',
    label: text.SEARCH_LANDING_SEARCH_CRITERIA,
    displayField: 'displayvalue',
    onSelect: row => this.choose(row),
  })
  criteriaValue = zv_text({
    name: 'criteriaValue',
    hidden: true,
    // The name is looked up starting from this window, so the screen around it can answer.
    onChange: (_, field) => callHandler('onCriteriaValueChange', this, field),
  })
  fromDate = zv_datepicker({
    name: 'fromDate',
    label: text.SEARCH_BY_FROM_DATE,
    required: true,
    hidden: true,
    onChange: (_, field) => callHandler('onFromDateChange', this, field),
  })
  toDate = zv_datepicker({
    name: 'toDate',
    label: text.SEARCH_BY_TO_DATE,
    required: true,
    hidden: true,
    onChange: (_, field) => callHandler('onToDateChange', this, field),
  })
  searchForm = zv_form({
    items: [
      this.criteria,
      this.criteriaValue,
      this.fromDate,
      this.toDate,
      zv_container({ cls: 'buttons', items: [this.next, this.clearButton, this.clearfilter] }),
    ],
  })

  override items: Node[] = [this.searchForm]

  override draw(): void {
    // When `criteria` was made, `searchStore` was still the empty default, so the rows are handed
    // over here, before the drawing.
    this.criteria.set({ rows: this.searchStore })
    super.draw()
  }

  private choose({ value, displayvalue }: Row): void {
    const isDate = value === 'Date'
    // For "Date", `isDate` is true: the text field gives `true === true` and hides, and the dates
    // give `false === true` and show. Any other code turns this round. Values and messages go in
    // both cases, so no answer to an earlier criterion stays behind in a hidden field.
    for (const field of [this.criteriaValue, this.fromDate, this.toDate])
      field.set({ value: '', message: '', hidden: (field === this.criteriaValue) === isDate })
    // With the caption "Quote Number" the label reads "Enter Quote Number".
    this.criteriaValue.set({ label: filled(text.SEARCH_LANDING_ENTER, displayvalue) })
    // Nothing is asked for yet.
    this.next.set({ disabled: true })
  }
}

export const zv_searchwindow = widget('zv_searchwindow', SearchWindow)
