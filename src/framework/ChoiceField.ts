import { Field } from './Field'
import type { Row } from './Row'

/** A choice from a list of rows. Its value is one member of the chosen row. */
export abstract class ChoiceField extends Field<string> {
  value = ''
  rows: readonly Row[] = []
  displayField = 'text'
  valueField = 'value'
  onSelect?: (row: Row, field: this) => void

  /** The chosen row. A value whose row has not arrived yet is kept, and shown once the row is there. */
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
