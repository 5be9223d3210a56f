import './charts.css'
import { locale } from '#core/texts/locale'
import type { Series } from '#framework/MarkedDraw'
import { ask } from '#framework/MessageBox'
import type { Content } from '#framework/markup'
import { agentdashboardlocale } from './agentdashboardlocale'

const text = locale.getConfigs(agentdashboardlocale)

/** What the charts share that set this year's figures beside last year's. */

/** The calendar years that the legends name. */
const calendarYears: [current: number, previous: number] = [
  new Date().getFullYear(),
  new Date().getFullYear() - 1,
]

interface TwoYears {
  /** The members of a row, the current year's first. */
  fields: [current: string, previous: string]
  colors: [current: string, previous: string]
  titles?: (string | number)[]
}

/** The current year in full colour, the previous one dashed or striped. */
export const twoYears = ({ fields, colors, titles = calendarYears }: TwoYears): Series[] =>
  fields.map((field, at) => ({ field, title: String(titles[at]), color: colors[at], striped: at === 1 }))

/** The months by the codes that the services send. */
const months = {
  JAN: 'January',
  FEB: 'February',
  MAR: 'March',
  APR: 'April',
  MAY: 'May',
  JUN: 'June',
  JUL: 'July',
  AUG: 'August',
  SEP: 'September',
  OCT: 'October',
  NOV: 'November',
  DEC: 'December',
}

export const monthName = (code: unknown): string => months[code as keyof typeof months] ?? 'None'

/** Tells in a window what a point of a line stands for. */
export function showPoint(details: Content): void {
  const { Commission_Growth_Popup_Title: title, Commission_Growth_Container_Close_Button: close } = text
  ask({ title, text: details, buttons: { close }, cls: 'BluepanelUI' })
}
