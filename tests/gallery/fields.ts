import { zv_checkbox, zv_select, zv_text } from '#widgets/Ostrel/basics'
import { zv_datepicker } from '#widgets/Ostrel/dates'
import * as fields from '#widgets/Ostrel/fields'
import * as moreFields from '#widgets/Ostrel/moreFields'
import { stand, states } from './stand'

const rows = [
  { text: 'Yearly', value: '1' },
  { text: 'Half yearly', value: '2' },
  { text: 'छमाही प्रीमियम भुगतान', value: '3' },
]

stand('zv_text', ...states(zv_text, 'Asha Rao'))
stand('zv_select', ...states(zv_select, '2', { rows }))
stand('zv_checkbox', ...states(zv_checkbox, true))
stand('zv_radio', ...states(fields.zv_radio, '2', { rows }))
stand('zv_number', ...states(fields.zv_number, 500000, { maxLength: 10 }))
stand('zv_mobile', ...states(fields.zv_mobile, 9876543210))
stand('zv_numberWithDecimal', ...states(fields.zv_numberWithDecimal, '12.34'))
stand('zv_email', ...states(fields.zv_email, 'asha@example.com'))
stand('zv_textupper', ...states(fields.zv_textupper, 'abcpa1234f'))
stand('zv_textarea', ...states(fields.zv_textarea, 'MG Road,\nBengaluru'))
stand('zv_textareaupper', ...states(fields.zv_textareaupper, 'MG Road,\nBengaluru'))
stand('zv_datepicker', ...states(zv_datepicker, '20/04/1987'))
stand('zv_slider', ...states(moreFields.zv_slider, 40))
stand('zv_spinner', ...states(moreFields.zv_spinner, 3))
stand('zv_toggle', ...states(moreFields.zv_toggle, true))
stand('zv_segmentedbutton', ...states(moreFields.zv_segmentedbutton, '2', { rows }))
stand('zv_picker', ...states(moreFields.zv_picker, '2', { rows }))
stand('zv_search', ...states(moreFields.zv_search, 'Corbelin'))
stand('zv_url', ...states(moreFields.zv_url, 'https://example.com'))
stand('zv_file', ...states(moreFields.zv_file, undefined))
stand(
  'zv_fieldset',
  fields.zv_fieldset({
    label: 'Nominee',
    items: [zv_text({ label: 'Name' }), zv_text({ label: 'Relation' })],
  }),
  fields.zv_fieldset({
    label: 'In error',
    message: 'Please choose one',
    items: [zv_text({ label: 'Name' })],
  }),
  fields.zv_fieldset({ label: 'Disabled', disabled: true, items: [zv_text({ label: 'Name' })] }),
)
