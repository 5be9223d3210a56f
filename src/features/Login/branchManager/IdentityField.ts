import { getMaskedText } from '#core/formats/identityNumbers'
import type { Settings } from '#framework/Component'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'

/**
 * The number of a PAN card or a passport, in sight only while somebody types it. The value is what was typed here, and
 * empty while the number on record stands.
 */
export class IdentityField extends TextField {
  /** The number on record, masked, if there is one. */
  known = ''
  override maxLength = 10

  #isTyping = false

  protected override get text(): string {
    return this.#isTyping ? this.value : getMaskedText(this.value) || this.known
  }

  protected override filter(text: string): string {
    return text.toUpperCase().replace(/[^A-Z\d]/g, '')
  }

  protected override entered(): void {
    this.#isTyping = true
    this.draw()
    // Who comes back to a number types it anew.
    this.querySelector('input')?.select()
  }

  protected override left(): void {
    this.#isTyping = false
    this.draw()
    super.left()
  }
}

export const identityfield = widget('identityfield', IdentityField) as (
  settings?: Settings<IdentityField>,
) => IdentityField
