import './charts.css'
import { currencyFormat } from '#core/formats/amounts'
import { locale } from '#core/texts/locale'
import type { Series } from '#framework/MarkedDraw'
import { ask } from '#framework/MessageBox'
import { type Content, html } from '#framework/markup'
import type { Row } from '#framework/Row'
import { figureOf } from '#framework/RowChart'
import { agentdashboardlocale } from './agentdashboardlocale'
import { amount, whole } from './formats'

const text = locale.getConfigs(agentdashboardlocale)

/** What the charts share that set this year's figures beside last year's. */

/** The current calendar year and the previous one, which the legends name. */
export const calendarYears = (today = new Date()): number[] => [today.getFullYear(), today.getFullYear() - 1]

/** The current year's colour, and the previous one's: as stripes on bars, as a dashed line. */
export const barColors = ['#0b4a7a', '#e3a008'] as const
export const lineColors = ['#0b4a7a', '#a8480c'] as const

interface TwoYears {
  /** The members of a row, the current year's first. */
  fields: readonly [current: string, previous: string]
  colors: readonly [current: string, previous: string]
  titles: readonly (string | number)[]
}

/**
 * The current year in full colour, the previous one dashed or striped. Their titles are those of the day on which the
 * figures came: a page may stay open over New Year.
 */
export const twoYears = ({ fields, colors, titles }: TwoYears): Series[] =>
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

/** The last month of which there is a figure, be it 0, with its amounts: this year's months go before the last one's. */
export function latest(
  rows: readonly Row[],
  series: readonly Series[],
  caption: (month: Row) => string,
): Content {
  const lastOf = ({ field }: Series) => rows.findLast(row => figureOf(row, field) !== undefined)
  const month = series.map(lastOf).find(Boolean)
  const rupees = (value: unknown) => currencyFormat(whole(value))
  const values = series.map(({ field }) => amount(month?.[field], rupees))
  return month && lead(caption(month), series, values, 'lines')
}

/** The months by the codes that the services send. */
const months = 'JAN FEB MAR APR MAY JUN JUL AUG SEP OCT NOV DEC'.split(' ')
/** Some services send a month's first three letters, others all of them. What is no month is at -1. */
const monthAt = (sent: unknown) => months.indexOf(String(sent).slice(0, 3).toUpperCase())

/** Whether a month has begun, in a year that starts with `first`: services may send 0 for those to come. */
export function hasBegun(sent: unknown, first: 'JAN' | 'APR'): boolean {
  const place = (month: number) => (month + 12 - months.indexOf(first)) % 12
  return monthAt(sent) >= 0 && place(monthAt(sent)) <= place(new Date().getMonth())
}

const language = locale.getLocale() === 'IN_Hi' ? 'hi-IN' : 'en-US'

/** A phone takes its time to make a form for dates. Each is made once, when it is first wanted. */
const forms: Partial<Record<'long' | 'short', Intl.DateTimeFormat>> = {}

/** The name of a month in the page's language. What is no month reads as the caller says. */
export function monthName(sent: unknown, month: 'long' | 'short' = 'long', other = text.NO_MONTH): string {
  const at = monthAt(sent)
  forms[month] ??= new Intl.DateTimeFormat(language, { month })
  return at < 0 ? other : forms[month].format(new Date(2020, at))
}

/** Tells in a window what a point of a line stands for. */
export function showPoint(details: Content): void {
  const { Commission_Growth_Popup_Title: title, Commission_Growth_Container_Close_Button: close } = text
  ask({ title, text: details, buttons: { close }, cls: 'BluepanelUI' })
}
