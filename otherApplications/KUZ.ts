import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'
import { Carousel } from '#widgets/layout/panels'

export { zv_label as KUZlabel } from '#widgets/content/label'
export { zv_select as KUZselectfield } from '#widgets/fields/choice'
export { zv_password as KUZpasswordfield } from '#widgets/fields/password'
/** A second family of names, in which some of the older screens are written. */
export { zv_form as KUZformpanel } from '#widgets/layout/containers'

/** A carousel that also turns without being told how fast. */
export const KUZcarousel = widget(
  'KUZcarousel',
  class extends Carousel {
    override delay = 1000
  },
)

/** A text field that loses the blanks around its text when the user leaves it. */
class TrimmedTextField extends TextField {
  constructor() {
    super()
    this.addEventListener('focusout', () => {
      this.value = this.value.trim()
      this.draw()
    })
  }
}
export const KUZtextfield = widget('KUZtextfield', TrimmedTextField)
