/*
 * Draws a checkbox whose input is announced as a switch, by setting the role after each draw.
 */
import '../../src/widgets/fields/fields.css'
import './toggle.css'
import { Checkbox } from '#framework/Checkbox'
import { widget } from '#framework/widget'

export const zv_toggle = widget(
  'zv_toggle',
  class extends Checkbox {
    override draw(): void {
      super.draw()
      this.querySelector('input')?.setAttribute('role', 'switch')
    }
  },
)
