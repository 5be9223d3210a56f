/*
 * Makes a widget of the framework's date picker, with the application's own text for a wrong date.
 */
import './date.css'
import { ruleTexts } from '#core/forms/ruleTexts'
import { DatePicker } from '#framework/DatePicker'
import { widget } from '#framework/widget'

export class DateField extends DatePicker {
  override noDate = ruleTexts.date
}
export const zv_datepicker = widget('zv_datepicker', class extends DateField {})
