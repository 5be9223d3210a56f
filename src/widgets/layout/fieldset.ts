import './fieldset.css'
import { FieldSet as PlainFieldSet } from '#framework/FieldSet'
import { widget } from '#framework/widget'

/** What a screen's own groups of fields are built on. */
export class FieldSet extends PlainFieldSet {}
export const zv_fieldset = widget('zv_fieldset', FieldSet)
