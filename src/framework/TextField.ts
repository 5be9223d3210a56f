import { InputField } from './InputField'

/** A line of text. */
export class TextField extends InputField<string> {
  value = ''

  protected override typed(input: { value: string }): void {
    const value = this.filter(input.value)
    if (value !== input.value) input.value = value
    this.take(value)
  }

  /** What a field accepts of a text; the plain text field takes all. */
  protected filter(text: string): string {
    return text
  }
}
