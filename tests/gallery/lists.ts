import more from '@material-design-icons/svg/filled/more_vert.svg?raw'
import policy from '@material-design-icons/svg/filled/policy.svg?raw'
import { html } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { DataItem, zv_dataview, zv_list } from '#widgets/content/lists'
import { zv_video } from '#widgets/content/media'
import { zv_text } from '#widgets/fields/text'
import { Popup, zv_actionsheet, zv_sheet } from '#widgets/layout/overlays'
import { zv_carousel, zv_panel } from '#widgets/layout/panels'
import { zv_tabpanel } from '#widgets/layout/tabs'
import { zv_titlebar } from '#widgets/layout/titlebar'
import { zv_grid } from '../../otherApplications/content/grid'
import { zv_treelistmodern } from '../../otherApplications/content/trees'
import { type LeftMenuEntry, leftmenutreelist } from '../../otherApplications/menus/LeftMenu'
import { long, stand } from './stand'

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
        items: [zv_titlebar({ title: side }), zv_text({ label: 'Name', cls: 'inside' })],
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
    iconCls: policy,
    children: [
      { text: 'New', routeId: 'a' },
      { text: long, routeId: 'b' },
    ],
  },
  { text: 'Policies', iconCls: policy, children: [{ text: 'All', routeId: 'c' }] },
  { text: 'Help', iconCls: more, routeId: 'd' },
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
