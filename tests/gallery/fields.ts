import policy from '@material-design-icons/svg/filled/policy.svg?raw'
import {
  zv_button,
  zv_checkbox,
  zv_password,
  zv_select,
  zv_text,
  zv_textnumber,
} from '#widgets/Ostrel/basics'
import { zv_datepicker } from '#widgets/Ostrel/dates'
import * as fields from '#widgets/Ostrel/fields'
import { formcomponent } from '#widgets/Ostrel/formcomponent'
import * as moreFields from '#widgets/Ostrel/moreFields'
import { long, stand, states } from './stand'

const rows = [
  { text: 'Yearly', value: '1' },
  { text: 'Half yearly', value: '2' },
  { text: 'छमाही प्रीमियम भुगतान', value: '3' },
]

stand(
  'zv_button',
  ...['main', 'second', 'line', 'link', ''].flatMap(cls => [
    zv_button({ text: `Look: ${cls || 'plain'}`, cls, icon: cls === 'link' ? '' : policy }),
    zv_button({ text: 'Disabled', cls, disabled: true }),
  ]),
  zv_button({ text: long, cls: 'main', icon: policy }),
  zv_button({ icon: policy, tooltip: 'Policies' }),
)
stand('zv_text', ...states(zv_text, 'Asha Rao'))
stand('zv_password', ...states(zv_password, 'Agent@123'))
stand('zv_textnumber', ...states(zv_textnumber, '123456', { maxLength: 6 }))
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

const described = (fieldType: string, settings = {}) =>
  formcomponent.createFormComponentConfig({
    id: fieldType,
    fieldType,
    questionText: `${fieldType}: ${long}`,
    ...settings,
  }) as Node
const chosen = [
  { boxLabel: 'Yes', inputValue: true },
  { boxLabel: 'No', inputValue: false },
]
stand(
  'formcomponent',
  described('Text', { answer: 'asthma' }),
  described('Number', { validation: { required: { errorMessage: 'Please enter an age' } } }),
  described('Dropdown', { possibleValues: [{ DropdownDisplay: '10', DropdownValue: 10 }] }),
  described('Radio', { possibleValues: ['yes', 'no'], answer: 'no' }),
  described('Radio', { id: 'smoker', possibleValues: chosen }),
  described('Date', { answer: '20/04/1987' }),
  described('CheckBoxField', { possibleValues: [{ label: 'Accident benefit', itemName: 'accident' }] }),
  described('CheckBox', { answer: true }),
  described('Display field'),
)
