import './moreFields.css'
import { Checkbox } from '#framework/Checkbox'
import { Field } from '#framework/Field'
import { FileField } from '#framework/FileField'
import { Radio } from '#framework/Radio'
import { Select } from '#framework/Select'
import { Slider } from '#framework/Slider'
import { Spinner } from '#framework/Spinner'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'

/** Fields that few forms have. */

export const zv_slider = widget('zv_slider', class extends Slider {})
export const zv_singleslider = widget('zv_singleslider', class extends Slider {})
export const zv_spinner = widget('zv_spinner', class extends Spinner {})
export const zv_toggle = widget('zv_toggle', class extends Checkbox {})
export const zv_file = widget('zv_file', class extends FileField {})

/** A choice between a few buttons in a row. */
export const zv_segmentedbutton = widget('zv_segmentedbutton', class extends Radio {})
/** A phone shows the choices of a select as wheels in a sheet. */
export const zv_picker = widget('zv_picker', class extends Select {})

class Search extends TextField {
  override inputType: TextField['inputType'] = 'search'
}
export const zv_search = widget('zv_search', Search)

class Url extends TextField {
  override inputType: TextField['inputType'] = 'url'
}
export const zv_url = widget('zv_url', Url)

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
