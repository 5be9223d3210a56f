import { InputField } from './InputField'

/** A number, or nothing. */
export class NumberField extends InputField<number | null> {
  value: number | null = null
  override keypad: 'numeric' | 'decimal' = 'decimal'

  /** What the user typed stays for as long as it means the value: "12." may be on its way to 12.5. */
  protected override get text(): string {
    const input = this.querySelector('input')
    if (!input || input !== document.activeElement) return this.resting
    return numberIn(input.value) === this.value ? input.value : super.text
  }

  /** How the number stands there while nobody types. */
  protected get resting(): string {
    return super.text
  }

  /** A number that is pasted too long stays as it is: cut to size, it would be another number. */
  protected override get limit(): number {
    return 0
  }

  protected override typed(input: { value: string }): void {
    const [whole, ...rest] = bareNumber(input.value).split('.')
    const typed = rest.length ? `${whole}.${rest.join('')}` : whole
    const text = this.isOneTooMany(typed) ? String(this.value) : typed
    if (text !== input.value) input.value = text
    this.take(numberIn(text))
  }

  protected override entered(): void {
    // Whatever puts the focus here may choose the whole number right after.
    if (this.resting !== super.text) queueMicrotask(() => this.redraw())
  }

  protected override left(): void {
    this.draw()
    super.left()
  }

  /** Whether a character was typed into a number that is full. */
  private isOneTooMany(text: string): boolean {
    const lengthOf = (value: number | null) => String(value ?? '').length
    const isFull = this.maxLength > 0 && lengthOf(this.value) === this.maxLength
    return isFull && lengthOf(numberIn(text)) === this.maxLength + 1
  }
}

/** The digits and points of a typed number. It begins with a digit: the point of "Rs. 500" isn't its own. */
export const bareNumber = (text: string): string => text.replace(/^\D+/, '').replace(/[^\d.]/g, '')

const numberIn = (text: string) => (/\d/.test(text) ? Number(text) : null)
