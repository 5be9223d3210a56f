/*
 * Registers an unchanged subclass of the framework's `TextArea` as the widget `zv_textarea`.
 */
import './fields.css'
import { TextArea } from '#framework/TextArea'
import { widget } from '#framework/widget'

export const zv_textarea = widget('zv_textarea', class extends TextArea {})
