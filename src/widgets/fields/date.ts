import './date.css'
import { ruleTexts } from '#core/forms/ruleTexts'
import { DatePicker } from '#framework/DatePicker'
import { widget } from '#framework/widget'

class DateField extends DatePicker {
  override noDate = ruleTexts.date
}
export const zv_datepicker = widget('zv_datepicker', class extends DateField {})
export const zv_datepickernative = widget('zv_datepickernative', class extends DateField {})
export const zv_date = widget('zv_date', class extends DateField {})
