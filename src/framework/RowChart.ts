import type { Settings } from './Component'
import { type Scale, scaleOver } from './chartScale'
import { groupDigits } from './groupDigits'
import { type Mark, MarkedDraw, type Series } from './MarkedDraw'
import { html, nothing, svg, type TemplateResult } from './markup'
import type { Row } from './Row'

let charts = 0

/** A chart over the rows of a list: a group of marks for each row, one for each series. */
export abstract class RowChart extends MarkedDraw {
  rows: readonly Row[] = []
  series: readonly Series[] = []

  /** The member that names a row. */
  category = ''
  /** How the name reads; it may hold a line break. */
  categoryLabel = (name: string): string => name

  valueTitle = ''
  /** How the values of the axis read. */
  valueLabel = (value: number): string | number => value
  /** The end of the value axis; as a rule it follows the figures. */
  max?: number
  /** Into how many steps the value axis is divided. */
  steps?: number

  /** What a mark tells, where that is more than the names of its row and series, and its figure. */
  markText?: (mark: Mark) => string

  /** The widest that a bar gets. */
  barWidth = 40

  protected readonly stripesId = `stripes-${++charts}`
  #scale?: Scale

  /**
   * The value axis follows what the screen sets. It stands still while the user changes figures. A service may send nothing
   * for a list.
   */
  override set(settings: Settings<this>): this {
    this.#scale = undefined
    return super.set('rows' in settings ? { ...settings, rows: settings.rows ?? [] } : settings)
  }

  protected get scale(): Scale {
    this.#scale ??= scaleOver(
      this.rows.flatMap(row => this.reachOf(this.series.map(({ field }) => figureOf(row, field) ?? 0))),
      this,
    )
    return this.#scale
  }

  /** The title stands above the surface as text does: one that is too long for a line takes two. */
  protected override frame(surface: TemplateResult): TemplateResult {
    const title = this.valueTitle ? html`<p class="valuetitle">${this.valueTitle}</p>` : nothing
    return html`${title}${super.frame(surface)}`
  }

  /** The values that the axis has to reach for the figures of a row. */
  protected reachOf(figures: number[]): number[] {
    return figures
  }

  protected nameOf = (row: Row): string => this.categoryLabel(String(row[this.category] ?? ''))

  protected override textOf(mark: Mark): string {
    if (this.markText) return this.markText(mark)
    const { title } = mark.series
    return `${this.nameOf(mark.row).replace('\n', ' ')}\n${title && `${title}: `}${figureText(mark.value)}`
  }

  /** A mark with its shapes. Where it can be dragged, the grip is what a finger or the pointer takes hold of. */
  protected markOf(
    mark: Mark,
    at: number,
    shapes: TemplateResult,
    grip: { x: number; y: number; width: number; height: number },
  ): TemplateResult {
    const { min, max } = this.scale
    const ifEditable = <T>(value: T) => (this.editable ? value : nothing)
    return svg`<g class="mark" tabindex=${at === this.current ? 0 : -1} aria-label=${this.textOf(mark)}
      role=${this.editable ? 'slider' : this.onTap ? 'button' : 'img'} aria-orientation=${ifEditable(this.isColumn ? 'horizontal' : 'vertical')}
      aria-valuemin=${ifEditable(min)} aria-valuemax=${ifEditable(max)} aria-valuenow=${ifEditable(mark.value)}>
      ${shapes}
      ${ifEditable(svg`<rect class="grip" x=${grip.x} y=${grip.y} width=${grip.width} height=${grip.height} />`)}
    </g>`
  }

  /** A whole number that moves a bar by about a hundredth of the axis. */
  protected override get unit(): number {
    const { min, max } = this.scale
    return Math.max(1, 10 ** Math.floor(Math.log10((max - min) / 50)))
  }

  protected override change({ row, series }: Mark, value: number): void {
    const { min, max } = this.scale
    const rounded = Math.round(value / this.unit) * this.unit
    Object.assign(row, { [series.field]: Math.min(max, Math.max(min, rounded)) })
    this.draw()
  }
}

/** How a figure reads where it stands by itself. */
export const figureText = (value: number): string => groupDigits(value)

export function figureOf(row: Row, field: string): number | undefined {
  const value = row[field]
  return value === undefined || value === null || value === '' || Number.isNaN(Number(value))
    ? undefined
    : Number(value)
}
