import { live } from 'lit-html/directives/live.js'
import { currencyFormatModern } from '#core/formats/amounts'
import { hasValue } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import { Component } from '#framework/Component'
import { type Content, html, render } from '#framework/markup'
import { widget } from '#framework/widget'
import { qnicommonLocale } from '../qnicommonLocale'
import type { ChosenPlan } from '../records'
import type { CompareQuoteRow } from '../serviceTypes'
import './ComparePolicyGrid.css'

const text = locale.getConfigs(qnicommonLocale)

const none = '--'

/** Three amounts fit side by side on a phone: their decimals step back, and the style sheet knows how long they are. */
function amount(value: unknown): Content {
  if (Number.isNaN(Number(value))) return none
  const [whole, decimals] = currencyFormatModern(value).split('.')
  return html`${whole}<small>.${decimals}</small>`
}

/** What is compared, in the order in which it is read. */
const figures: { caption: string; name: keyof CompareQuoteRow; show?: (value: unknown) => Content }[] = [
  { caption: text.PREMIUM, name: 'totalPremium', show: amount },
  { caption: text.SUM_ASSURED, name: 'sumAssured', show: amount },
  { caption: text.POLICY_TERM, name: 'policyTerm' },
  {
    caption: `${text.MATURITY} ${text.DEATH_BENEFIT_PERCENTAGE_4}`,
    name: 'fourMaturity',
    show: amount,
  },
  {
    caption: `${text.MATURITY} ${text.DEATH_BENEFIT_PERCENTAGE_8}`,
    name: 'eightMaturity',
    show: amount,
  },
  {
    caption: `${text.DEATH_BENEFIT} ${text.DEATH_BENEFIT_PERCENTAGE_4}`,
    name: 'fourDeathBenifit',
    show: amount,
  },
  {
    caption: `${text.DEATH_BENEFIT} ${text.DEATH_BENEFIT_PERCENTAGE_8}`,
    name: 'eightDeathBenifit',
    show: amount,
  },
]

/**
 * Plans side by side, so that like stands next to like. On a phone the captions stand above their figures, at a desk
 * before them.
 */
export class ComparePolicyGrid extends Component {
  /** Each with the name that is shown. The services write their own in other ways. */
  rows: readonly (CompareQuoteRow & Pick<ChosenPlan, 'productName'>)[] = []
  /** How often the premiums are paid. */
  paymentFrequency = ''
  /** The place of the chosen plan. */
  gridIndex?: number
  onRadioButtonChange?: () => void

  override draw(): void {
    if (!this.rows.length) return
    const chosen = (at: number) => (at === this.gridIndex ? 'chosen' : '')
    render(
      html`<table style="--plans: ${this.rows.length}; --chosen: ${this.gridIndex ?? -1}">
        <tr class="plans">
          <th class="caption">${text.PLAN}</th>
          ${this.rows.map((row, at) => html`<th scope="col" class=${chosen(at)}>${this.#head(row, at)}</th>`)}
        </tr>
        ${figures.map(({ caption, name, show = String }) => {
          const title = name === 'totalPremium' ? `${caption} (${word(this.paymentFrequency)})` : caption
          return html`<tr class="above"><th colspan=${this.rows.length}>${title}</th></tr>
            <tr class=${name} style="--long: ${this.#longest(name)}">
              <th class="caption" scope="row">${title}</th>
              ${this.rows.map(
                (row, at) =>
                  html`<td class=${chosen(at)}>${hasValue(row[name]) ? show(row[name]) : none}</td>`,
              )}
            </tr>`
        })}
      </table>`,
      this,
    )
  }

  #longest(name: keyof CompareQuoteRow) {
    return Math.max(...this.rows.map(row => currencyFormatModern(row[name]).length))
  }

  #head({ productCode, productName, planType }: (typeof this.rows)[number], at: number) {
    return html`<label>
      <input type="radio" name="plan" .checked=${live(at === this.gridIndex)} @change=${() => this.#choose(at)} />
      <b>${productName}</b><span>(${word(planType)})</span><span>${productCode}</span>
    </label>`
  }

  #choose(at: number) {
    this.gridIndex = at
    this.draw()
    this.onRadioButtonChange?.()
  }
}

export const comparepolicygrid = widget('comparepolicygrid', ComparePolicyGrid)
