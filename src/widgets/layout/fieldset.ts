import './fieldset.css'
import { FieldSet } from '#framework/FieldSet'
import { widget } from '#framework/widget'

export const zv_fieldset = widget('zv_fieldset', class extends FieldSet {})
