/*
 * Registers an unchanged subclass of the framework's `FileField` as the widget `zv_file`.
 */
import './fields.css'
import './file.css'
import { FileField } from '#framework/FileField'
import { widget } from '#framework/widget'

export const zv_file = widget('zv_file', class extends FileField {})
