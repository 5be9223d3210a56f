import './gallery.css'
import more from '@material-design-icons/svg/filled/more_vert.svg?raw'
import policy from '@material-design-icons/svg/filled/policy.svg?raw'
import type { Settings } from '#framework/Component'
import { html } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button, zv_checkbox, zv_container, zv_label, zv_select, zv_text } from '#widgets/Ostrel/basics'
import { zv_datepicker } from '#widgets/Ostrel/dates'
import * as fields from '#widgets/Ostrel/fields'
import { DataItem, zv_dataview, zv_list } from '#widgets/Ostrel/lists'
import * as moreFields from '#widgets/Ostrel/moreFields'
import { Popup, zv_actionsheet, zv_sheet } from '#widgets/Ostrel/overlays'
import { zv_carousel, zv_panel } from '#widgets/Ostrel/panels'

/** Every widget in its states, side by side. For development: no page of the portal leads here. */

const long = 'पॉलिसीधारक का पूरा नाम, जैसा कि पहचान पत्र में लिखा है'

function stand(title: string, ...items: Node[]) {
  document.body.append(
    zv_container({ cls: 'stand', items: [zv_label({ text: html`<h2>${title}</h2>` }), ...items] }),
  )
}

/** A field empty, filled, in error, disabled and with a long Hindi label. */
function states<Field extends { value: unknown }>(
  make: (settings: Settings<any>) => Node,
  value: Field['value'],
  settings: Settings<any> = {},
) {
  return [
    make({ label: 'Empty', required: true, ...settings }),
    make({ label: 'Filled', value, ...settings }),
    make({ label: 'In error', message: 'Please enter a valid value', ...settings }),
    make({ label: 'Disabled', disabled: true, value, ...settings }),
    make({ label: long, message: `${long} दर्ज करें`, ...settings }),
  ]
}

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

interface Policy {
  plan: string
  number: number
}
const policies = (length: number): Policy[] =>
  Array.from({ length }, (_, at) => ({ plan: at % 3 ? 'Corbelin Plan' : long, number: 64827600 + at }))
const template = ({ plan, number }: Policy) => html`<b>${plan}</b><br /><span>${number}</span>`

class Alert extends DataItem<Policy> {
  text = zv_label()
  menu = zv_button({ icon: more, tooltip: 'More', handler: button => menu.showBy(button) })
  override items = [this.text, this.menu]
  override updateRecord({ plan, number }: Policy) {
    this.text.set({ text: html`<b>${plan}</b> ${number}` })
  }
}
const alert = widget('galleryalert', Alert)
const menu = widget(
  'gallerymenu',
  class extends Popup {
    override items = [zv_button({ text: 'Email' }), zv_button({ text: 'SMS' })]
  },
)()

stand(
  'zv_list',
  zv_list({ rows: policies(3), template }),
  zv_list({ rows: policies(3), template, onItemTap: row => toast(`You have tapped ${row.number}`) }),
  zv_list({ rows: policies(4), template, groupBy: row => row.plan }),
  zv_list({ rows: [], emptyText: 'No Records found' }),
)
stand(
  'zv_dataview',
  zv_dataview({ rows: policies(3), itemType: alert }),
  zv_list({
    cls: 'long',
    rows: policies(5000),
    template,
    onItemTap: row => toast(`You have tapped ${row.number}`),
  }),
)

const card = (title: string) => zv_panel({ title, icon: policy, items: [zv_label({ text: long })] })
stand(
  'zv_panel, zv_carousel',
  card('Asha Rao\nAgent Code: 1001'),
  zv_carousel({ items: [card('1'), card('2'), card('3')], active: 1 }),
  zv_carousel({ items: [card('1'), card('2'), card('3')], delay: 2000 }),
)

const sheet = (side: 'left' | 'right' | 'bottom') =>
  zv_button({
    text: `Sheet ${side}`,
    handler: () =>
      void zv_sheet({
        side,
        title: side,
        items: [zv_label({ text: long }), zv_text({ label: 'Name' })],
      }).show(),
  })
stand(
  'zv_sheet, zv_actionsheet, toast',
  sheet('left'),
  sheet('right'),
  sheet('bottom'),
  zv_button({
    text: 'Action sheet',
    handler: () =>
      void zv_actionsheet({
        items: [
          zv_button({ text: 'Quick Quote', cls: 'main' }),
          zv_button({ text: 'Compare Quotes', cls: 'main' }),
          zv_button({ text: 'Cancel', cls: 'second' }),
        ],
      }).show(),
  }),
  zv_button({ text: 'Toast', handler: () => toast(`Failed. ${long}`) }),
)
