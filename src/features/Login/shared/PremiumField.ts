import { formatNumbers } from '#core/formats/amounts'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { NumberField } from '#framework/NumberField'
import { widget } from '#framework/widget'

const { Global } = locale.getConfigs(constants)

/** ₹ 12,500.00 */
export const premiumText = (premium: number | null): string =>
  formatNumbers(premium, Global.DecimalPlaces, Global.Currency)

/** The premium as it stands on a receipt: ₹ 12,500.00 until someone types in it. */
export class PremiumField extends NumberField {
  override maxLength = 11

  protected override get resting(): string {
    return premiumText(this.value)
  }

  /** As the services compare it with their records: 12500.00 */
  get inPaise(): string {
    return this.value?.toFixed(2) ?? ''
  }
}

export const premiumfield = widget('premiumfield', PremiumField)
