/*
 * Gathers the entry forms in one table of functions that make them, and derives from its keys the
 * names that a form can have. Whoever needs a form looks it up, calls the function and hands the
 * result its configuration through `load`. Forms that add nothing to `QuoteInfoForm` still get an
 * empty class each, as the browser takes an element class under one name only. The unit-linked
 * form alone is written out here, with its own way of going on.
 */
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { qnicommonLocale } from '../qnicommonLocale'
import { illustrationRoute } from '../quoteService'
import { fetchScreen } from '../routesTo'
import type { CoverageConfiguration } from '../serviceTypes'
import type { EntryForm } from './EntryForm'
import { quoteformmultipleinsured } from './QuoteFormMultipleInsured'
import { QuoteInfoForm } from './QuoteInfoForm'
import { quoteinfoformcorbelin } from './QuoteInfoFormCorbelin'
import { QuoteInfoFormTerm } from './QuoteInfoFormTerm'

const text = locale.getConfigs(qnicommonLocale)

/** The unit-linked plan has no price to show: its premium leads to the illustration at once. */
class QuoteInfoFormTermUlip extends QuoteInfoForm {
  override load(configuration: Partial<CoverageConfiguration>): void {
    super.load(configuration)
    this.quoteButton.set({ text: text.GET_ILLUSTRATION })
    // Asked for as soon as the form loads, ahead of `goOn`, which leads there.
    fetchScreen('zoz/illustration/:type/:id')
  }

  protected override goOn(): void {
    this.quote.quoteDetailsFromId = false
    // The route is fixed here, so one handed to this method would have no effect.
    super.goOn(illustrationRoute('ulip'))
  }
}

/** The entry forms, by the name that a plan's row gives. Most are the common one with other questions. */
export const forms = {
  quoteformmultipleinsured,
  quoteinfoform: widget('quoteinfoform', class extends QuoteInfoForm {}),
  quoteinfoformcancer: widget('quoteinfoformcancer', class extends QuoteInfoForm {}),
  quoteinfoformcorbelin,
  quoteinfoformmicro: widget('quoteinfoformmicro', class extends QuoteInfoForm {}),
  quoteinfoformpaymenttermZOZ: widget('quoteinfoformpaymenttermZOZ', class extends QuoteInfoForm {}),
  quoteinfoformpensiontype: widget('quoteinfoformpensiontype', class extends QuoteInfoForm {}),
  quoteinfoformsatype: widget('quoteinfoformsatype', class extends QuoteInfoForm {}),
  quoteinfoformsurvivalbenefitZOZ: widget('quoteinfoformsurvivalbenefitZOZ', class extends QuoteInfoForm {}),
  quoteinfoformterm: widget('quoteinfoformterm', QuoteInfoFormTerm),
  quoteinfoformtermulip: widget('quoteinfoformtermulip', QuoteInfoFormTermUlip),
} satisfies Record<string, () => EntryForm>

export type FormName = keyof typeof forms
