/*
 * Offers two ways to a quote, and a button that cancels. Both answers are built by one private
 * method, which ties each button to its activity: a tap hands 'quickQuote' or 'compareQuote' to
 * onAnswer, which does nothing until the opener of the sheet sets it.
 */
import chart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import forward from '@material-design-icons/svg/filled/chevron_right.svg?raw'
import rupee from '@material-design-icons/svg/filled/currency_rupee.svg?raw'
import { locale } from '#core/texts/locale'
import { html, icon } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { ActionSheet } from '#widgets/layout/overlays'
import { qnicommonLocale } from '../qnicommonLocale'
import type { QuoteActivity } from '../serviceTypes'
import './QuoteType.css'

const text = locale.getConfigs(qnicommonLocale)

/** Asks what kind of quote it shall be. */
export class QuoteType extends ActionSheet {
  override title = text.QUOTE_SMALL
  onAnswer = (_activity: QuoteActivity): void => {}

  override items = [
    this.answer('quickQuote', rupee, text.QUICK_QUOTE, text.QUICK_QUOTE_TEXT),
    this.answer('compareQuote', chart, text.COMPARE_QUOTE, text.COMPARE_QUOTE_TEXT),
    zv_button({ text: text.CANCEL_TEXT, cls: 'second' }),
  ]

  private answer(activity: QuoteActivity, drawing: string, name: string, explanation: string) {
    return zv_button({
      cls: 'answer',
      text: html`${icon(drawing)}<b>${name}</b><span>${explanation}</span>${icon(forward)}`,
      // onAnswer is looked up at the tap and not when the items are built, so a callback that is
      // set later still runs.
      handler: () => this.onAnswer(activity),
    })
  }
}

export const quotetype = widget('quotetype', QuoteType)
