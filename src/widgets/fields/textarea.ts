import './fields.css'
import { TextArea } from '#framework/TextArea'
import { widget } from '#framework/widget'

export const zv_textarea = widget('zv_textarea', class extends TextArea {})

/** Shows what is typed in capitals. The value keeps the letters as they were typed. */
export const zv_textareaupper = widget(
  'zv_textareaupper',
  class extends TextArea {
    override capitals = true
  },
)
