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
import type { Mark, Series } from './MarkedDraw'
import { html, nothing, svg, type TemplateResult } from './markup'
import { figureOf, figureText, RowChart } from './RowChart'
import { type Ruler, rulerFor } from './textRuler'

/** Bars or lines over the rows of a list: their names below, the values at the left. */
export class CartesianChart extends RowChart {
  kind: 'bars' | 'stacked' | 'lines' = 'bars'
  legend: 'bottom' | 'none' = 'bottom'

  categoryTitle = ''
  /** By how many degrees the names are turned, where they are too long to stand side by side. */
  categoryTurn = 0

  /** The room between two groups. */
  barGap = 15
  /** Writes each figure into its bar. */
  hasFigures = false
  /** How far the bars reach back. */
  depth = 0

  #plot!: Plot

  protected override frame(surface: TemplateResult): TemplateResult {
    return super.frame(html`${surface}${this.legend === 'bottom' ? this.#legend() : nothing}`)
  }

  /** An entry for each colour: those of the series, or those that the bars of a series take in turn. */
  #legend() {
    const entries = this.series.flatMap(({ title, color, striped }) =>
      typeof color === 'string'
        ? [{ title, color, striped }]
        : this.rows.map((row, at) => ({
            title: this.nameOf(row),
            color: color[at % color.length],
            striped,
          })),
    )
    return html`<ul class="chartlegend ${this.kind}">
      ${entries.map(({ title, color, striped }) => html`<li class=${striped ? 'striped' : ''} style="--color: ${color}">${title}</li>`)}
    </ul>`
  }

  override picture(width: number, height: number): TemplateResult {
    const ruler = rulerFor(this.surface)
    const { scale } = this
    const values = axisTexts(
      scale.ticks.map(tick => String(this.valueLabel(tick))),
      0,
      ruler,
    )
    const names = axisTexts(this.rows.map(this.nameOf), this.categoryTurn, ruler)
    const slot = width / (this.rows.length || 1)

    this.#plot = {
      scale,
      // The first of the turned names reaches to the left of its bar.
      left: Math.max(values.width + 10, this.categoryTurn ? names.width - slot / 2 : 0),
      right: width - 4 - this.depth,
      top: ruler.line / 2 + values.height / 2 + this.depth,
      bottom: height - names.height - 12 - (this.categoryTitle ? ruler.line * 1.4 : 0),
    }
    this.marks = this.#place(this.#plot)
    this.current = Math.max(0, Math.min(this.current, this.marks.length - 1))

    return svg`${stripes(this.stripesId)}
      ${valueAxis(this.#plot, values, this.depth)}
      ${categoryAxis(this.#plot, names, this.kind === 'lines')}
      <text class="title" x=${width / 2} y=${height - 4} text-anchor="middle">${this.categoryTitle}</text>
      ${this.kind === 'lines' ? this.series.map(series => this.#line(series)) : nothing}
      ${this.marks.map((mark, at) => this.#mark(mark, at, ruler, slot))}`
  }

  protected override reachOf(figures: number[]): number[] {
    return this.kind === 'stacked' ? [figures.reduce((sum, figure) => sum + figure, 0)] : figures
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
    const { left: x, top, width } = mark
    return this.markOf(
      mark,
      at,
      svg`${this.kind === 'lines' ? point(mark, slot) : bar(mark, this.depth, this.stripesId)}
        ${this.hasFigures ? barText(mark, figureText(mark.value), ruler) : nothing}`,
      { x, y: top - 16, width, height: 32 },
    )
  }

  protected override valueAt(_left: number, top: number): number {
    const { scale, top: upper, bottom } = this.#plot
    return scale.min + ((bottom - top) / (bottom - upper)) * (scale.max - scale.min)
  }
}
