import type { Settings } from './Component'
import { type Scale, scaleOver } from './chartScale'
import {
  axisTexts,
  bar,
  barText,
  categoryAxis,
  heightOf,
  line,
  type Plot,
  point,
  stripes,
  valueAxis,
} from './chartShapes'
import { type Mark, MarkedDraw, type Series } from './MarkedDraw'
import { html, nothing, svg, type TemplateResult } from './markup'
import type { Row } from './Row'
import { type Ruler, rulerFor } from './textRuler'

/** Bars or lines over the rows of a list: their names below, the values at the left. */
export class CartesianChart extends MarkedDraw {
  kind: 'bars' | 'stacked' | 'lines' = 'bars'
  rows: readonly Row[] = []
  series: readonly Series[] = []
  legend: 'top' | 'bottom' | 'none' = 'bottom'

  /** The member that names a row. */
  category = ''
  /** How the name reads; it may hold a line break. */
  categoryLabel = (name: string): string => name
  categoryTitle = ''
  /** By how many degrees the names are turned, where they are too long to stand side by side. */
  categoryTurn = 0

  valueTitle = ''
  /** How the values at the left read. */
  valueLabel = (value: number): string | number => value
  valueTurn = 0
  /** The end of the value axis; as a rule it follows the figures. */
  max?: number
  /** Into how many steps the value axis is divided. */
  steps?: number

  /** What a mark tells, where that is more than the names of its row and series, and its figure. */
  markText?: (mark: Mark) => string

  /** The widest that a bar gets, and the room between two groups. */
  barWidth = 40
  barGap = 15
  /** Writes each figure into its bar. */
  hasFigures = false
  /** How far the bars reach back. */
  depth = 0

  #scale?: Scale
  #plot!: Plot

  /** The value axis follows what the screen sets. It stands still while the user changes figures. */
  override set(settings: Settings<this>): this {
    this.#scale = undefined
    return super.set(settings)
  }

  protected override frame(surface: TemplateResult): TemplateResult {
    const legend = this.#legend()
    return html`${this.legend === 'top' ? legend : nothing}${surface}${this.legend === 'bottom' ? legend : nothing}${this.tip}`
  }

  /** An entry for each colour: those of the series, or those that the bars of a series take in turn. */
  #legend() {
    const entries = this.series.flatMap(({ title, color, striped }) =>
      typeof color === 'string'
        ? [{ title, color, striped }]
        : this.rows.map((row, at) => ({
            title: this.#nameOf(row),
            color: color[at % color.length],
            striped,
          })),
    )
    return html`<ul class="chartlegend ${this.kind}">
      ${entries.map(({ title, color, striped }) => html`<li class=${striped ? 'striped' : ''} style="--color: ${color}">${title}</li>`)}
    </ul>`
  }

  #nameOf = (row: Row) => this.categoryLabel(String(row[this.category] ?? ''))

  protected override textOf(mark: Mark): string {
    if (this.markText) return this.markText(mark)
    const { title } = mark.series
    return `${this.#nameOf(mark.row).replace('\n', ' ')}\n${title && `${title}: `}${figureText(mark.value)}`
  }

  override picture(width: number, height: number): TemplateResult {
    const ruler = rulerFor(this.surface)
    const scale = this.#scale ?? scaleOver(this.#reaches(), this)
    this.#scale = scale
    const values = axisTexts(
      scale.ticks.map(tick => String(this.valueLabel(tick))),
      this.valueTurn,
      ruler,
    )
    const names = axisTexts(this.rows.map(this.#nameOf), this.categoryTurn, ruler)
    const slot = width / (this.rows.length || 1)

    this.#plot = {
      scale,
      // The first of the turned names reaches to the left of its bar.
      left: Math.max(values.width + 10, this.categoryTurn ? names.width - slot / 2 : 0),
      right: width - 4 - this.depth,
      top: ruler.line * (this.valueTitle ? 1.5 : 0.5) + values.height / 2 + this.depth,
      bottom: height - names.height - 12 - (this.categoryTitle ? ruler.line * 1.4 : 0),
    }
    this.marks = this.#place(this.#plot)
    this.current = Math.max(0, Math.min(this.current, this.marks.length - 1))

    return svg`${stripes}
      <text class="title" x="2" y=${ruler.line}>${this.valueTitle}</text>
      ${valueAxis(this.#plot, values, this.depth)}
      ${categoryAxis(this.#plot, names, this.kind === 'lines')}
      <text class="title" x=${width / 2} y=${height - 4} text-anchor="middle">${this.categoryTitle}</text>
      ${this.kind === 'lines' ? this.series.map(series => this.#line(series)) : nothing}
      ${this.marks.map((mark, at) => this.#mark(mark, at, ruler, slot))}`
  }

  /** The values that the axis has to reach. */
  #reaches(): number[] {
    return this.rows.flatMap(row => {
      const figures = this.series.map(({ field }) => figureOf(row, field) ?? 0)
      return this.kind === 'stacked' ? [figures.reduce((sum, figure) => sum + figure, 0)] : figures
    })
  }

  /** Finds every mark its place. A row without a figure has none. */
  #place(plot: Plot): Mark[] {
    const { rows, series, kind } = this
    const slot = (plot.right - plot.left) / rows.length
    const beside = kind === 'bars' ? series.length : 1
    const gap = Math.min(this.barGap, slot * 0.4)
    const width = kind === 'lines' ? 0 : Math.min(this.barWidth, (slot - gap) / beside)
    return rows.flatMap((row, at) => {
      let start = 0
      return series.flatMap((each, index) => {
        const value = figureOf(row, each.field)
        if (value === undefined) return []
        const [from, to] = [heightOf(start, plot), heightOf(start + value, plot)]
        if (kind === 'stacked') start += value
        return {
          row,
          series: each,
          value,
          color: typeof each.color === 'string' ? each.color : each.color[at % each.color.length],
          left: plot.left + slot * (at + 0.5) + ((kind === 'bars' ? index : 0) - beside / 2) * width,
          top: kind === 'lines' ? to : Math.min(from, to),
          width,
          height: kind === 'lines' ? 0 : Math.abs(from - to),
        }
      })
    })
  }

  #line(series: Series) {
    const points = this.rows.map(row => this.marks.find(mark => mark.row === row && mark.series === series))
    return line(points)
  }

  #mark(mark: Mark, at: number, ruler: Ruler, slot: number) {
    const { left, top, width } = mark
    const { min, max } = this.#plot.scale
    const ifEditable = <T>(value: T) => (this.editable ? value : nothing)
    return svg`<g class="mark" tabindex=${at === this.current ? 0 : -1} aria-label=${this.textOf(mark)}
      role=${this.editable ? 'slider' : this.onTap ? 'button' : 'img'} aria-orientation=${ifEditable('vertical')}
      aria-valuemin=${ifEditable(min)} aria-valuemax=${ifEditable(max)} aria-valuenow=${ifEditable(mark.value)}>
      ${this.kind === 'lines' ? point(mark, slot) : bar(mark, this.depth)}
      ${this.hasFigures ? barText(mark, figureText(mark.value), ruler) : nothing}
      ${ifEditable(svg`<rect class="grip" x=${left} y=${top - 16} width=${width} height="32" />`)}
    </g>`
  }

  protected override valueAt(top: number): number {
    const { scale, top: upper, bottom } = this.#plot
    return scale.min + ((bottom - top) / (bottom - upper)) * (scale.max - scale.min)
  }

  /** A whole number that moves a bar by about a hundredth of the axis. */
  protected override get unit(): number {
    const { min, max } = this.#plot.scale
    return Math.max(1, 10 ** Math.floor(Math.log10((max - min) / 50)))
  }

  protected override change({ row, series }: Mark, value: number): void {
    const { min, max } = this.#plot.scale
    const rounded = Math.round(value / this.unit) * this.unit
    Object.assign(row, { [series.field]: Math.min(max, Math.max(min, rounded)) })
    this.draw()
  }
}

/** How a figure reads where it stands by itself. */
const figureText = (value: number): string => value.toLocaleString('en-IN')

function figureOf(row: Row, field: string): number | undefined {
  const value = row[field]
  return value === undefined || value === null || value === '' || Number.isNaN(Number(value))
    ? undefined
    : Number(value)
}
