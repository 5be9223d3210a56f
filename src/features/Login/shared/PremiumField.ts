import { filterAmount, formatNumbers } from '#core/formats/amounts'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import type { Settings } from '#framework/Component'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'

const { Global } = locale.getConfigs(constants)

/** ₹ 12,500.00 */
export const premiumText = (premium: string): string =>
  formatNumbers(premium, Global.DecimalPlaces, Global.Currency)

/** The premium as it stands on a receipt: ₹ 12,500.00 until someone types in it. Its value is the bare 12500.00. */
export class PremiumField extends TextField {
  override inputType: TextField['inputType'] = 'tel'
  override maxLength = 11

  #isTyping = false

  protected override get text(): string {
    return this.#isTyping ? this.value : premiumText(this.value)
  }

  /** The rupee sign and the commas are no part of what is typed. */
  protected override get limit(): number {
    return 0
  }

  /** An amount has two decimal places at most. */
  protected override filter(text: string): string {
    const amount = filterAmount(text).replace(/[^\d.]/g, '')
    return (/^\d*(\.\d{0,2})?/.exec(amount)?.[0] ?? '').slice(0, this.maxLength)
  }

  /** Whoever corrects an amount types at its end: whole rupees must not end in paise there. */
  protected override entered(): void {
    this.#isTyping = true
    this.change(this.value.replace(/\.00$/, ''))
    this.redraw()
  }

  protected override left(): void {
    this.#isTyping = false
    // Receipts name the paise.
    const amount = Number.parseFloat(this.value)
    this.change(amount ? amount.toFixed(2) : '')
    this.draw()
    super.left()
  }
}

export const premiumfield = widget('premiumfield', PremiumField) as (
  settings?: Settings<PremiumField>,
) => PremiumField
