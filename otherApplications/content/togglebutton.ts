/*
 * A button with an on and an off state. A capturing listener switches `pressed` and redraws ahead
 * of the handler, which therefore reads the new state.
 */
import './togglebutton.css'
import off from '@material-design-icons/svg/filled/toggle_off.svg?raw'
import on from '@material-design-icons/svg/filled/toggle_on.svg?raw'
import { widget } from '#framework/widget'
import { Button } from '#widgets/content/button'

/** A button that stays pressed until the next press. */
export class ToggleButton extends Button {
  pressed = false

  constructor() {
    super()
    // Before the handler hears of the press.
    this.addEventListener(
      'click',
      ({ target }) => !this.disabled && (target as Element).closest('button') && this.#toggle(),
      { capture: true },
    )
  }

  #toggle() {
    this.pressed = !this.pressed
    this.draw()
  }

  override draw(): void {
    // Set before the base draws, as that drawing shows the icon.
    this.icon = this.pressed ? on : off
    super.draw()
    // Has to follow the base's drawing, which provides the inner button.
    this.querySelector('button')?.setAttribute('aria-pressed', String(this.pressed))
  }
}
export const zv_togglebtn = widget('zv_togglebtn', ToggleButton)
