import './fields.css'
import { Checkbox } from '#framework/Checkbox'
import { Select } from '#framework/Select'
import { widget } from '#framework/widget'

export const zv_select = widget('zv_select', class extends Select {})
/** A phone shows the choices of a select as wheels in a sheet. */
export const zv_picker = widget('zv_picker', class extends Select {})
export const zv_checkbox = widget('zv_checkbox', class extends Checkbox {})
