import './fields.css'
import { FieldSet } from '#framework/FieldSet'
import { Radio } from '#framework/Radio'
import { widget } from '#framework/widget'

export const zv_radio = widget('zv_radio', class extends Radio {})
export const zv_fieldset = widget('zv_fieldset', class extends FieldSet {})
