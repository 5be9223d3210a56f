/*
 * Asks the services for the yearly amounts of a plan, shows them as tabs, and offers a summary and
 * a PDF of the same reply. Loading first checks that the price still holds; each check that fails,
 * and a reply without usable amounts, leads back to the screen before. The reply is held for the
 * summary and the PDF, and the panel stays hidden until it is there. A quote that comes from the
 * ulip screen skips the check of age and has its amounts copied first.
 */
import help from '@material-design-icons/svg/outlined/help_outline.svg?raw'
import { currencyFormatWithoutDecimal } from '#core/formats/amounts'
import { configUrl } from '#core/services/config'
import { hasValue, rowsOf } from '#core/services/rowsOf'
import { zvbase64 } from '#core/services/zvbase64'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import type { Button } from '#framework/Button'
import { ask } from '#framework/MessageBox'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_pdfsharebutton } from '#widgets/content/PdfShareButton'
import { zv_container } from '#widgets/layout/containers'
import { zv_tabpanel } from '#widgets/layout/tabs'
import { isPriceSaved } from '../answers'
import { openQuoteDocument } from '../openQuoteDocument'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { ageCaption, hasAged, newPriceText, noPriceText } from '../quoteAge'
import { factList } from '../quoteform/facts'
import { buyPolicy } from '../quotepage/buyPolicy'
import { leaveQuote } from '../quotepage/waysOn'
import { backTo, callQuoteService, say } from '../quoteService'
import { records } from '../records'
import { illustrationRequest, planDetails } from '../requests'
import { saveQuote } from '../saveQuote'
import type { IllustrationPdfKeyReply, IllustrationReply } from '../serviceTypes'
import './Illustration.css'
import { illustrationTabs } from './illustrationTabs'

const text = locale.getConfigs(qnicommonLocale)
const { SUMMARY } = locale.getConfigs({ IN_En: { SUMMARY: 'Summary' }, IN_Hi: { SUMMARY: 'सारांश' } })

/** What a plan could be worth, year by year, if the investments gained little or much. A quote is finished here. */
export class Illustration extends QuoteScreen {
  override caption = text.ILLUSTRATION
  override step = 'illustration' as const
  /** The screen that the agent came from. */
  prevPage = ''

  /**
   * The last usable reply, which is also sent back as the request for the PDF. Empty until load
   * has succeeded.
   */
  private pdfRequest: Partial<IllustrationReply> = {}

  tabs = zv_tabpanel()
  /**
   * Built after the tabs and before the content, as fields are set from top to bottom and each of
   * these uses the one above it.
   */
  panel = zv_container({
    cls: 'panel',
    hidden: true,
    items: [
      zv_container({
        cls: 'header',
        items: [
          zv_label({ text: html`<h2>${text.ILLUSTRATION}</h2>` }),
          zv_button({ icon: help, tooltip: SUMMARY, handler: () => this.infoClick() }),
          zv_pdfsharebutton({
            // One handler serves both buttons; pdfClick tells them apart by the itemId.
            pdfHandler: button => this.pdfClick(button),
            shareHandler: button => this.pdfClick(button),
          }),
        ],
      }),
      this.tabs,
    ],
  })
  override content = [this.panel]
  override buttons = [
    zv_button({ text: text.BACK, cls: 'second', handler: () => this.illustrationBackButton() }),
    ['Varnel', 'ZOZ', 'Admin', 'Pelvo'].includes(currentApp.name)
      ? zv_button({ text: text.EXIT, cls: 'main', handler: leaveQuote })
      : zv_button({
          text: text.BUY_POLICY,
          cls: 'main',
          // The plan's details are gathered at the tap, not when the button is built, so they
          // include what load has changed since.
          handler: () => void buyPolicy(this, planDetails(), zvbase64.checkAndEncode),
        }),
  ]

  override async load(): Promise<void> {
    const { answers, quote } = this
    // Read once, as it decides three things below: the copied amounts, the check of age and the
    // kind of request.
    const isLinked = this.prevPage === 'ulip'
    if (isLinked) {
      const { sumAssured } = answers
      const { modeOfPayment } = quote
      // Here the sum assured stands for the total premium too: with 500000 as sumAssured,
      // finalSumAssured and totalPremium both become 500000. This changes the record in memory; it
      // is stored further down, once a reply has come.
      Object.assign(answers, { finalSumAssured: sumAssured, totalPremium: sumAssured, modeOfPayment })
      this.commontab.draw()
    }
    // Whoever left before the price was saved, or didn't try again, has to ask for it once more: it would pass for saved.
    if (this.quoteNumber && !this.isAskedFor && !isPriceSaved(answers, records.zoz_QuoteDetails))
      return this.illustrationBackButton()
    // A birthday since the quote was made changes the price, so the old one is not illustrated.
    // The message is awaited, so that it is read before the screen changes.
    if (!isLinked && hasAged()) {
      await say(newPriceText())
      return this.illustrationBackButton()
    }
    const reply = await callQuoteService<IllustrationReply>(
      this,
      configUrl.zoz.QNICOMMON_ILLUSTRATION_DETAILS,
      { body: illustrationRequest(isLinked), mask: true, reads: true },
    )
    const { ok, body } = reply
    // A reply can be ok and still have no text; then nothing is saved or kept.
    if (ok && reply.text) {
      // Not awaited: the tabs don't depend on the outcome and appear while the quote is still
      // being saved.
      if (this.isAskedFor) void saveQuote(this.quoteNumber)
      records.save('QNIQUOTE', 'QUOTEREQ')
      kept.set('ILLUSTRATIONWINDOW', JSON.stringify(body))
    }
    // The lists are read before ok is looked at, so a failed reply too must bring a body that is
    // an object.
    const [maturity, surrender, death, survival] = [
      body.maturity,
      body.surrender,
      body.death,
      body.survival,
    ].map(years => rowsOf(years, ['endOfYear', 'totalScenario1', 'totalScenario2']))
    // Survival amounts alone are not enough to show the panel: one of the other three lists must
    // have a row. An answer without amounts and a failed call get different messages.
    if (!ok || !(maturity.length || surrender.length || death.length)) {
      await say(ok ? noPriceText() : text.NETWORK_ERROR)
      return this.illustrationBackButton()
    }
    this.pdfRequest = body
    // Only the last maturity row is shown: of rows for the years 10, 15 and 20, the one for 20
    // stays. An empty list stays empty, which hides its tab.
    this.tabs.set(illustrationTabs({ maturity: maturity.slice(-1), surrender, death, survival }))
    this.panel.hidden = false
  }

  infoClick(): void {
    const { age, policyTerm, sumAssured, sumOfTotalPremiums } = this.pdfRequest
    // An amount that was not sent becomes an empty text instead of a formatted nothing.
    const amount = (sent: unknown) => (hasValue(sent) ? currencyFormatWithoutDecimal(sent) : '')
    const facts = [
      [ageCaption(age), age],
      [text.PLAN, this.answers.productName],
      [text.POLICY_TERM, policyTerm],
      [text.SUM_ASSURED, amount(sumAssured)],
      [text.TOTAL_PREMIUM_WINDOW, amount(sumOfTotalPremiums)],
    ] as const
    ask({
      title: text.ILLUSTRATION_WINDOW,
      text: factList(facts),
      buttons: { ok: text.OK },
      cls: 'illustrationwindow',
    })
  }

  pdfClick({ itemId }: Button): void {
    openQuoteDocument<IllustrationPdfKeyReply>(this, configUrl.zoz.QNICOMMON_ILLUSTRATION_PDF, {
      body: this.pdfRequest,
      share: itemId === 'shareButton',
      // Without a fileKey no address is put together, as the prefix alone would name no document.
      documentOf: ({ fileKey }) => fileKey && configUrl.zoz.QNICOMMON_ILLUSTRATION_PDF_DOWNLOAD + fileKey,
    })
  }

  illustrationBackButton(): void {
    // Only origins with a screen of their own are listed. Any other prevPage, the empty one from
    // the start included, leads to the quote.
    const before: Record<string, string | undefined> = {
      comparequote: 'zoz/comparequote',
      ulip: 'zoz/quotecoverage',
      viewvariation: 'zoz/viewvariation',
    }
    if (this.prevPage === 'ulip') {
      // Stored before leaving, so that the coverage screen finds the mark in the record.
      this.quote.isSameProduct = true
      records.save('QNIQUOTE')
    }
    backTo(before[this.prevPage] ?? 'zoz/quote', this.quoteNumber)
  }
}

export const illustration = widget('illustration', Illustration)
