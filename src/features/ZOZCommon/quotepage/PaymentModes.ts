import { live } from 'lit-html/directives/live.js'
import { currencyFormat } from '#core/formats/amounts'
import { hasValue } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { isSameFrequency, word } from '#core/texts/serviceWords'
import { Component } from '#framework/Component'
import { type Content, html, render } from '#framework/markup'
import { widget } from '#framework/widget'
import { planOf } from '../plans'
import { qnicommonLocale } from '../qnicommonLocale'
import { rulesOf } from '../quoteform/fields'
import { isYes, type QuoteReq, records } from '../records'
import { riders } from '../riders'
import type { PremiumRow } from '../serviceTypes'
import './PaymentModes.css'

const text = locale.getConfigs(qnicommonLocale)

const captions = {
  premiumWithTax: { total: text.TOTAL_PREMIUM, basic: text.BASE_PREMIUM },
  premium: { total: text.TOTAL_PREMIUM_PRICE, basic: text.BASE_PREMIUM },
  payout: { total: text.TOTAL_PAYOUT, basic: text.BASE_PAYOUT },
  annuity: { total: text.ANNUITY_AMOUNT, basic: '' },
}

/** What the price of the chosen plan is called. */
export const priceCaptions = (): { total: string; basic: string } =>
  captions[planOf(records.QUOTEREQ?.productCode).price ?? 'premiumWithTax']

/** A rider of a price, and whether it was chosen. That is told in words: a box would ask to be ticked. */
export const yesOrNo = (caption: string, isChosen: boolean): Content =>
  html`<span class="rider">${caption}: ${isChosen ? text.YES : text.NO}</span>`

/** @param isBrief On a phone they stand in a line, without what costs nothing. What the services don't tell isn't free. */
export const partList = (parts: [Content, number | undefined][], isBrief = false): Content =>
  html`<dl class="parts ${isBrief ? 'brief' : ''}">
    ${parts
      .filter(([, amount]) => hasValue(amount))
      .map(
        ([caption, amount]) =>
          html`<div class=${amount ? '' : 'free'}><dt>${caption}</dt><dd>${currencyFormat(amount)}</dd></div>`,
      )}
  </dl>`

/** What a price is made of. The chosen one says it in full. */
export function premiumParts(price: Partial<PremiumRow>, isChosen: boolean): Content {
  const { basicPremium, riderPremium, serviceTaxAmount } = price
  const answers: Partial<QuoteReq> = records.QUOTEREQ ?? {}
  const plan = planOf(answers.productCode)
  const { soldRiders = ['rider'] } = answers
  const chosen = soldRiders.map(name => yesOrNo(rulesOf(name).label, isYes(answers[riders[name].kept])))
  const parts: [Content, number | undefined][] = [[priceCaptions().basic, basicPremium]]
  // One that is paid for is told in any case.
  if (Number(riderPremium) > 0 || (answers.containsRider && !plan.noRiderPremium))
    parts.push([html`${text.RIDER_PREMIUM}${chosen}`, riderPremium])
  if (plan.price !== 'payout') parts.push([text.TAX, serviceTaxAmount])
  return partList(parts, !isChosen)
}

/** The price for each way to pay it, and what it is made of, all in sight: nobody has to choose one to read it. */
export class PaymentModes extends Component {
  rows: readonly PremiumRow[] = []
  /** The chosen payment frequency. */
  value = ''
  /** The cards tell what their prices are made of. */
  hasParts = true
  /** What the choice is for. */
  note: Content = ''
  onChange?: (row: PremiumRow) => void

  get row(): PremiumRow | undefined {
    return this.rows.find(row => this.#isChosen(row))
  }

  override draw(): void {
    const card = (row: PremiumRow) => html`<label class="paymentmode">
      <input
        type="radio"
        name="radio_premium"
        .checked=${live(this.#isChosen(row))}
        @click=${() => this.#choose(row)}
      /><span>${word(row.paymentFrequency)}</span><b>${currencyFormat(row.totalPremium)}</b>
      ${this.hasParts ? premiumParts(row, this.#isChosen(row)) : ''}
    </label>`
    render(
      html`<fieldset>
        <legend>${priceCaptions().total}<small>${this.note}</small></legend>
        ${this.rows.map(card)}
      </fieldset>`,
      this,
    )
  }

  /** The services may have kept the choice by another name. */
  #isChosen = (row: PremiumRow) => isSameFrequency(row.paymentFrequency, this.value)

  #choose(row: PremiumRow) {
    this.value = row.paymentFrequency
    this.draw()
    this.onChange?.(row)
  }
}

export const paymentmodes = widget('paymentmodes', PaymentModes)
