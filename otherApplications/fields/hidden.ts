import { Field } from '#framework/Field'
import { widget } from '#framework/widget'

/** A value that travels with a form unseen. */
export const zv_hidden = widget(
  'zv_hidden',
  class extends Field<unknown> {
    value: unknown = ''
    override draw(): void {
      this.hidden = true
    }
    protected override input() {
      return undefined
    }
  },
)
