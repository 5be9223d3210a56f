/*
 * Draws each row as a band of horizontal bars, one for each series that has a figure there.
 * `picture` first measures the names and figures to set `#left` and `#right`, then places the bars
 * between them and draws. `#placeOf` turns a value into a horizontal place and `valueAt` turns a
 * place back into a value, so both rely on the edges and the scale of the last drawing.
 */
import { axisTexts, bar, stripes } from './chartShapes'
import type { Mark } from './MarkedDraw'
import { svg, type TemplateResult } from './markup'
import { figureOf, figureText, RowChart } from './RowChart'
import { type Ruler, rulerFor } from './textRuler'

/** Bars that lie on their side: before them the name of their row, so that none has to be turned; their figures behind. */
export class LyingBars extends RowChart {
  override barWidth = 24
  /**
   * The Up and Down keys therefore go from bar to bar, and Left and Right change the value.
   */
  protected override isColumn = true

  /** How far the longest bars may reach. Those below 0 lie to the left of where the others begin. */
  #left = 0
  #right = 0

  override picture(width: number, height: number): TemplateResult {
    const { rows } = this
    const ruler = rulerFor(this.surface)
    const names = axisTexts(rows.map(this.nameOf), 0, ruler)
    const figures = rows.flatMap(row => this.series.map(({ field }) => this.#figure(figureOf(row, field))))
    const slot = height / (rows.length || 1)
    this.#left = names.width + 10
    // At width 340, with `#left` 70 and a widest figure of 40, the bars end at 340 - 46 - 10 =
    // 284. At least 20 pixels always remain, so `valueAt` never divides by 0.
    this.#right = Math.max(this.#left + 20, width - Math.max(0, ...figures.map(ruler.width)) * 1.15 - 10)
    this.marks = this.#place(slot)
    this.current = Math.max(0, Math.min(this.current, this.marks.length - 1))

    const middle = (at: number, lines: number) => slot * (at + 0.5) - ((lines - 1) * ruler.line) / 2
    return svg`${stripes(this.stripesId)}
      <g class="categories">${names.texts.map(
        (lines, at) =>
          svg`<text>${lines.map(
            (line, row) =>
              svg`<tspan x="0" y=${middle(at, lines.length) + row * ruler.line} dy="0.35em">${line}</tspan>`,
          )}</text>`,
      )}</g>
      ${this.marks.map((mark, at) => this.#mark(mark, at, ruler))}`
  }

  /** The figure behind a bar, to two places. */
  #figure(value = 0): string {
    const label = this.valueLabel(value)
    return typeof label === 'number' ? figureText(Math.round(label * 100) / 100) : label
  }

  /** How far to the right a value stands. */
  #placeOf(value: number): number {
    const { min, max } = this.scale
    const part = (Math.min(max, Math.max(min, value)) - min) / (max - min)
    return this.#left + part * (this.#right - this.#left)
  }

  /** Finds every bar its place. */
  #place(slot: number): Mark[] {
    const { rows, series } = this
    // With a slot of 40 and two series, each bar gets min(24, 16) = 16, and their tops in the
    // first row are 4 and 20.
    const height = Math.min(this.barWidth, (slot * 0.8) / (series.length || 1))
    return rows.flatMap((row, at) =>
      series.flatMap((each, index) => {
        const value = figureOf(row, each.field)
        // A missing figure makes no mark, so a place in `marks` is not a row number.
        if (value === undefined) return []
        const [start, end] = [0, value].map(part => this.#placeOf(part))
        return {
          row,
          series: each,
          value,
          color: typeof each.color === 'string' ? each.color : each.color[at % each.color.length],
          left: Math.min(start, end),
          top: slot * (at + 0.5) + (index - series.length / 2) * height,
          width: Math.abs(end - start),
          height: height - 2,
        }
      }),
    )
  }

  /**
   * The last argument's area is centred on the value's end, which below 0 is the bar's left edge.
   */
  #mark(mark: Mark, at: number, ruler: Ruler) {
    const { left, top, width, height } = mark
    const end = this.#placeOf(mark.value)
    return this.markOf(
      mark,
      at,
      svg`${bar(mark, 0, this.stripesId)}
        <text class="figure" x=${left + width + ruler.line / 3} y=${top + height / 2} dy="0.35em">${this.#figure(mark.value)}</text>`,
      { x: end - 16, y: top, width: 32, height },
    )
  }

  protected override valueAt(left: number): number {
    const { min, max } = this.scale
    return min + ((left - this.#left) / (this.#right - this.#left)) * (max - min)
  }
}
