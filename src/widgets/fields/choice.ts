/*
 * Makes widgets of the framework's select and checkbox, with the styles for fields.
 */
import './fields.css'
import { Checkbox } from '#framework/Checkbox'
import { Select } from '#framework/Select'
import { widget } from '#framework/widget'

export const zv_select = widget('zv_select', class extends Select {})
export const zv_checkbox = widget('zv_checkbox', class extends Checkbox {})
