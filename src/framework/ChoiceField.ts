import type { Settings } from './Component'
import { Field } from './Field'
import type { Row } from './Row'

/** A choice from a list of rows. Its value is one member of the chosen row. */
export abstract class ChoiceField extends Field<string> {
  value = ''
  rows: readonly Row[] = []
  displayField = 'text'
  valueField = 'value'
  onSelect?: (row: Row, field: this) => void

  /**
   * Empties the value when other rows come that don't have it: what isn't shown must not be sent. A value that was
   * set before there were any rows waits for them.
   */
  override set(settings: Settings<this>): this {
    const { rows, value } = settings as Settings<ChoiceField>
    const wasShown = !!this.row
    super.set(settings)
    const hasGone = rows && value === undefined && this.value && !this.row && (wasShown || rows.length > 0)
    if (!hasGone) return this
    this.change('')
    return super.set({})
  }

  /** What was chosen at first may have gone since. */
  override reset(): void {
    super.reset()
    if (this.value && !this.row && this.rows.length) this.change('')
  }

  /** The chosen row. */
  get row(): Row | undefined {
    return this.choices.find(({ value }) => value === String(this.value))?.row
  }

  protected get choices(): { row: Row; value: string; text: string }[] {
    return (this.rows ?? []).map(row => ({
      row,
      value: String(row[this.valueField] ?? ''),
      text: String(row[this.displayField] ?? ''),
    }))
  }

  protected choose(value: string): void {
    this.take(value)
    if (this.row) this.onSelect?.(this.row, this)
  }
}
