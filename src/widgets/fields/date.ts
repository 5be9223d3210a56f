import './date.css'
import { DatePicker } from '#framework/DatePicker'
import { widget } from '#framework/widget'

export const zv_datepicker = widget('zv_datepicker', class extends DatePicker {})
export const zv_datepickernative = widget('zv_datepickernative', class extends DatePicker {})
export const zv_date = widget('zv_date', class extends DatePicker {})
