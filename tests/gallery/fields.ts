import policy from '@material-design-icons/svg/filled/policy.svg?raw'
import { zv_button } from '#widgets/content/button'
import { zv_checkbox, zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_number } from '#widgets/fields/number'
import { zv_password } from '#widgets/fields/password'
import { zv_radio, zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_slider } from '#widgets/fields/slider'
import { zv_email, zv_mobile, zv_search, zv_text, zv_textnumber, zv_textupper } from '#widgets/fields/text'
import { zv_textarea } from '#widgets/fields/textarea'
import { formcomponent } from '#widgets/forms/formcomponent'
import { zv_fieldset } from '#widgets/layout/fieldset'
import { zv_file } from '../../otherApplications/fields/file'
import { zv_numberWithDecimal, zv_spinner } from '../../otherApplications/fields/numbers'
import { zv_toggle } from '../../otherApplications/fields/toggle'
import { zv_picker, zv_textareaupper, zv_url } from '../../otherApplications/moreWidgets'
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
stand('zv_radio', ...states(zv_radio, '2', { rows }))
stand('zv_number', ...states(zv_number, 500000, { maxLength: 10 }))
stand(
  'Amounts',
  ...states(zv_number, 1025000, { grouped: true, keypad: 'numeric', cls: 'large', hint: '200000 and above' }),
)
stand('zv_mobile', ...states(zv_mobile, '9876543210'))
stand('zv_numberWithDecimal', ...states(zv_numberWithDecimal, '12.34'))
stand('zv_email', ...states(zv_email, 'asha@example.com'))
stand('zv_textupper', ...states(zv_textupper, 'abcpa1234f'))
stand('zv_textarea', ...states(zv_textarea, 'MG Road,\nBengaluru'))
stand('zv_textareaupper', ...states(zv_textareaupper, 'MG Road,\nBengaluru'))
stand('zv_datepicker', ...states(zv_datepicker, '20/04/1987'))
stand('zv_slider', ...states(zv_slider, 40))
stand('zv_spinner', ...states(zv_spinner, 3))
stand('zv_toggle', ...states(zv_toggle, true))
stand('zv_segmentedbutton', ...states(zv_segmentedbutton, '2', { rows }))
stand('zv_picker', ...states(zv_picker, '2', { rows }))
stand('zv_search', ...states(zv_search, 'Corbelin'))
stand('zv_url', ...states(zv_url, 'https://example.com'))
stand('zv_file', ...states(zv_file, undefined))
stand(
  'zv_fieldset',
  zv_fieldset({
    label: 'Nominee',
    items: [zv_text({ label: 'Name' }), zv_text({ label: 'Relation' })],
  }),
  zv_fieldset({
    label: 'In error',
    message: 'Please choose one',
    items: [zv_text({ label: 'Name' })],
  }),
  zv_fieldset({ label: 'Disabled', disabled: true, items: [zv_text({ label: 'Name' })] }),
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
