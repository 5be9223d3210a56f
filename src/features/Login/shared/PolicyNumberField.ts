import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import type { Settings } from '#framework/Component'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'

const { Common } = locale.getConfigs(constants)

/** A policy's number, digit for digit: without a leading zero, or cut to size, it would be another policy's. */
export class PolicyNumberField extends TextField {
  override keypad = 'numeric' as const
  override maxLength = Common.ID_Register_policynumber_maxLength

  protected override get limit(): number {
    return 0
  }

  /** Takes back the one digit that was typed too many. */
  protected override filter(text: string): string {
    const digits = text.replace(/\D/g, '')
    const isFull = this.value.length === this.maxLength && digits.length === this.maxLength + 1
    return isFull ? this.value : digits
  }
}

export const policynumberfield = widget('policynumberfield', PolicyNumberField) as (
  settings?: Settings<PolicyNumberField>,
) => PolicyNumberField
