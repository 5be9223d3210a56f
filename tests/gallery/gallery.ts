import '../../src/app/Varnel/theme.css'
import './gallery.css'
import more from '@material-design-icons/svg/filled/more_vert.svg?raw'
import policy from '@material-design-icons/svg/filled/policy.svg?raw'
import { html } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_amountslider } from '#widgets/Ostrel/AmountSlider'
import { zv_button, zv_checkbox, zv_container, zv_label, zv_select, zv_text } from '#widgets/Ostrel/basics'
import { zv_consentcontainer, zv_disclaimercontainer } from '#widgets/Ostrel/Consent'
import { zv_dashboardwidget } from '#widgets/Ostrel/DashBoardWidget'
import { zv_datepicker } from '#widgets/Ostrel/dates'
import * as fields from '#widgets/Ostrel/fields'
import { zv_grid } from '#widgets/Ostrel/grid'
import { type LeftMenuEntry, leftmenutreelist } from '#widgets/Ostrel/LeftMenu'
import { DataItem, zv_dataview, zv_list } from '#widgets/Ostrel/lists'
import { zv_mobilewithcountrycode } from '#widgets/Ostrel/MobileWithCountryCode'
import { zv_audio, zv_video } from '#widgets/Ostrel/media'
import * as moreFields from '#widgets/Ostrel/moreFields'
import * as moreWidgets from '#widgets/Ostrel/moreWidgets'
import { Popup, zv_actionsheet, zv_sheet } from '#widgets/Ostrel/overlays'
import { zv_pdfsharebutton } from '#widgets/Ostrel/PdfShareButton'
import { zv_carousel, zv_panel } from '#widgets/Ostrel/panels'
import { zv_searchwindow } from '#widgets/Ostrel/SearchWindow'
import {
  zv_menuIcon,
  zv_mstepper,
  zv_processstepcontainer,
  zv_steplistcontainer,
} from '#widgets/Ostrel/Steps'
import { trackRequestHistoryDataView, trackServiceRequestDataView } from '#widgets/Ostrel/TrackRequest'
import { zv_tabpanel } from '#widgets/Ostrel/tabs'
import { zv_treelistmodern } from '#widgets/Ostrel/trees'

/** Every widget in its states, side by side: `npm run gallery`. No page of the portal leads here. */

const long = 'पॉलिसीधारक का पूरा नाम, जैसा कि पहचान पत्र में लिखा है'

function stand(title: string, ...items: Node[]) {
  document.body.append(
    zv_container({ cls: 'stand', items: [zv_label({ text: html`<h2>${title}</h2>` }), ...items] }),
  )
}

/** A field empty, filled, in error, disabled and with a long Hindi label. */
const states = (make: (settings: object) => Node, value: unknown, settings = {}) => [
  make({ label: 'Empty', required: true, ...settings }),
  make({ label: 'Filled', value, ...settings }),
  make({ label: 'In error', message: 'Please enter a valid value', ...settings }),
  make({ label: 'Disabled', disabled: true, value, ...settings }),
  make({ label: long, message: `${long} दर्ज करें`, ...settings }),
]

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

stand(
  'zv_tabpanel',
  zv_tabpanel({
    tabs: [
      { text: 'Posters', page: zv_label({ text: 'Posters' }) },
      { text: 'Videos', page: zv_video({ src: 'none.mp4' }) },
      { text: 'छमाही प्रीमियम', page: zv_label({ text: long }) },
    ],
  }),
  zv_tabpanel({ tabs: [{ text: 'Agent' }, { text: 'Branch Manager' }], active: 1 }),
)

const entries: LeftMenuEntry[] = [
  {
    text: 'Quotes',
    icon: policy,
    children: [
      { text: 'New', routeId: 'a' },
      { text: long, routeId: 'b' },
    ],
  },
  { text: 'Policies', icon: policy, children: [{ text: 'All', routeId: 'c' }] },
  { text: 'Help', icon: more, routeId: 'd' },
]
stand(
  'zv_treelistmodern, leftmenutreelist',
  zv_treelistmodern({ entries }),
  zv_treelistmodern({ entries, cls: 'narrow' }),
  zv_button({ text: 'Left menu', handler: () => void leftmenutreelist({ childrens: entries }).show() }),
)

stand(
  'zv_grid',
  zv_grid({
    rows: policies(2),
    columns: [
      { text: 'Plan', cell: ({ plan }) => plan },
      { text: 'Policy\nNumber', cell: ({ number }) => number },
    ],
  }),
  zv_grid({ columns: [{ text: 'Plan', cell: () => '' }], emptyText: 'No Records found' }),
)

const letters = zv_list({
  cls: 'long',
  rows: [...'AAAABBBBBCCCCCDDDDD'],
  template: letter => `${letter} ${long}`,
})
stand(
  'zv_indexbar, zv_navigationview, zv_toolbar, zv_togglebtn, zv_component',
  zv_container({
    cls: 'besides',
    items: [letters, moreWidgets.zv_indexbar({ letters: 'ABCD', list: letters })],
  }),
  navigation(),
  moreWidgets.zv_toolbar({ items: [zv_button({ text: 'One' }), zv_button({ icon: more, tooltip: 'More' })] }),
  moreWidgets.zv_togglebtn({ text: 'Notify me' }),
  moreWidgets.zv_togglebtn({ text: 'Notify me', pressed: true }),
  moreWidgets.zv_component({ text: long }),
)

function navigation() {
  const view = moreWidgets.zv_navigationview({ items: [next(1)] })
  function next(number: number): Node {
    return zv_button({ text: `Page ${number}: next`, handler: () => view.add(next(number + 1)) })
  }
  return view
}

stand(
  'zv_menu, zv_messagebox, zv_toast, zv_searchwindow',
  zv_button({
    text: 'Menu',
    handler: () => void moreWidgets.zv_menu({ items: [zv_button({ text: 'One' })] }).show(),
  }),
  zv_button({
    text: 'Box',
    handler: () => void moreWidgets.zv_messagebox({ title: 'Title', text: long }).show(),
  }),
  zv_button({ text: 'Toast', handler: () => moreWidgets.zv_toast({ text: long }).show() }),
  zv_button({ text: 'Search', handler: () => void search.show() }),
)
const search = zv_searchwindow({
  searchStore: [
    { value: 'ZOZApplicationID', displayvalue: 'Quote Number' },
    { value: 'Date', displayvalue: 'Date' },
  ],
})
document.body.append(search)

stand('zv_audio, zv_video', zv_audio({ src: 'none.mp3' }), zv_video({ src: 'none.mp4' }))

stand(
  'zv_amountslider',
  zv_amountslider({
    sliderLabel: 'Type the amount',
    minValue: 1000000,
    maxValue: 50000000,
    increment: 100000,
  }),
  zv_amountslider({
    sliderLabel: long,
    minValue: 1000000,
    maxValue: 50000000,
    increment: 100000,
    value: 500,
  }),
)
stand(
  'zv_mobilewithcountrycode',
  zv_mobilewithcountrycode({
    countryCodeLabel: 'Country Code',
    countryCodeVal: '+91',
    mobileFieldLabel: 'Mobile Number',
    required: true,
    rows: [
      { text: 'India', value: '+91' },
      { text: 'Norway', value: '+47' },
    ],
  }),
)
stand(
  'zv_consentcontainer, zv_disclaimercontainer, zv_pdfsharebutton',
  zv_consentcontainer({
    customerConsentNote: 'Please agree',
    consentData: [{ text: long, value: true }, { text: 'B' }],
  }),
  zv_disclaimercontainer({
    disclaimerData: [{ text: long, subTextList: [{ data: [{ text: 'A' }, { text: long }] }] }, { text: 'B' }],
  }),
  zv_pdfsharebutton({ text: 'Illustration' }),
)
const steps = [
  { text: 'Basic details', icon: policy, colorCode: '#d6e6f2' },
  { text: long, icon: policy, colorCode: '#fdf0cf' },
  { text: 'Quote', icon: more, colorCode: '#dcefe3' },
]
stand(
  'zv_steplistcontainer, zv_processstepcontainer, zv_mstepper, zv_menuIcon, zv_dashboardwidget',
  zv_steplistcontainer({ stepList: steps }),
  zv_processstepcontainer({ processData: steps }),
  zv_mstepper({
    numberOfSteps: 4,
    activeStep: 2,
    stepIcons: [policy, more, policy, more],
    stepText: ['Basics', 'Product', long, 'Quote'],
  }),
  zv_menuIcon({ menuIcon: policy, stepNo: 1, stepText: 'New quote' }),
  zv_dashboardwidget({ packageName: 'Quotes', backColor: '#d6e6f2' }),
  zv_dashboardwidget({
    packageName: 'Quotes',
    isSubScribe: true,
    hideSubScribe: true,
    needCarousel: true,
    modules: [zv_label({ text: 'Compare' }), zv_label({ text: 'Illustrate' })],
  }),
)
stand(
  'trackServiceRequestDataView, trackRequestHistoryDataView',
  trackServiceRequestDataView({
    rows: [{ serviceRequestDate: '2026-11-30', serviceRequestId: 'SR1', actionStatusDesc: long }],
    viewHandler: request => toast(`You want to see ${request.serviceRequestId}`),
  }),
  trackRequestHistoryDataView({ rows: [{ enteredDate: '30/11/2026', historyStatusDesc: 'Received' }] }),
)
