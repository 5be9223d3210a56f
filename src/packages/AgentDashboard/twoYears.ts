import './charts.css'
import { locale } from '#core/texts/locale'
import type { Series } from '#framework/MarkedDraw'
import { ask } from '#framework/MessageBox'
import { type Content, html } from '#framework/markup'
import { agentdashboardlocale } from './agentdashboardlocale'

const text = locale.getConfigs(agentdashboardlocale)

/** What the charts share that set this year's figures beside last year's. */

/** The calendar years that the legends name. */
const calendarYears: [current: number, previous: number] = [
  new Date().getFullYear(),
  new Date().getFullYear() - 1,
]

/** The current year's colour, and the previous one's: as stripes on bars, as a dashed line. */
export const barColors = ['#0b4a7a', '#e3a008'] as const
export const lineColors = ['#0b4a7a', '#a8480c'] as const

interface TwoYears {
  /** The members of a row, the current year's first. */
  fields: readonly [current: string, previous: string]
  colors: readonly [current: string, previous: string]
  titles?: (string | number)[]
}

/** The current year in full colour, the previous one dashed or striped. */
export const twoYears = ({ fields, colors, titles = calendarYears }: TwoYears): Series[] =>
  fields.map((field, at) => ({ field, title: String(titles[at]), color: colors[at], striped: at === 1 }))

/** What a chart comes to in both years, in words before the chart. It is the chart's legend, too. */
export const lead = (
  caption: string,
  series: readonly Series[],
  values: readonly Content[],
  kind = '',
): Content => html`<p class="chartcaption">${caption}</p>
  <ul class="chartlegend lead ${kind}">
    ${series.map(
      ({ title, color, striped }, at) => html`<li class=${striped ? 'striped' : ''} style="--color: ${color}">
        ${title} <b>${values[at]}</b>
      </li>`,
    )}
  </ul>`

/** The months by the codes that the services send. */
const months = 'JAN FEB MAR APR MAY JUN JUL AUG SEP OCT NOV DEC'.split(' ')
const language = locale.getLocale() === 'IN_Hi' ? 'hi-IN' : 'en-US'

/** A phone takes its time to make a form for dates. Each is made once, when it is first wanted. */
const forms: Partial<Record<'long' | 'short', Intl.DateTimeFormat>> = {}

export function monthName(code: unknown, month: 'long' | 'short' = 'long'): string {
  const at = months.indexOf(String(code).toUpperCase())
  forms[month] ??= new Intl.DateTimeFormat(language, { month })
  return at < 0 ? text.NO_MONTH : forms[month].format(new Date(2020, at))
}

/** Tells in a window what a point of a line stands for. */
export function showPoint(details: Content): void {
  const { Commission_Growth_Popup_Title: title, Commission_Growth_Container_Close_Button: close } = text
  ask({ title, text: details, buttons: { close }, cls: 'BluepanelUI' })
}
