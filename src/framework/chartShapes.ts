import type { Scale } from './chartScale'
import type { Mark } from './MarkedDraw'
import { nothing, svg, type TemplateResult } from './markup'
import type { Ruler } from './textRuler'

/** The area between the axes of a chart, in pixels. */
export interface Plot {
  left: number
  right: number
  top: number
  bottom: number
  scale: Scale
}

/** How high a value stands. What lies beyond the axis stands at its end. */
export function heightOf(value: number, { top, bottom, scale: { min, max } }: Plot): number {
  const part = (Math.min(max, Math.max(min, value)) - min) / (max - min)
  return bottom - part * (bottom - top)
}

/** The texts along an axis, each of one or more lines, perhaps turned. */
interface AxisTexts {
  texts: string[][]
  turn: number
  /** The height of a line, and of the text with most lines. */
  line: number
  lines: number
  /** The room that the largest text takes on the page. */
  width: number
  height: number
}

export function axisTexts(texts: string[], turn: number, ruler: Ruler): AxisTexts {
  const all = texts.map(text => text.split('\n').map(short))
  const long = Math.max(0, ...all.flat().map(ruler.width))
  const lines = Math.max(0, ...all.map(each => each.length)) * ruler.line
  const [cos, sin] = [Math.cos, Math.sin].map(part => Math.abs(part((turn * Math.PI) / 180)))
  const [width, height] = [long * cos + lines * sin, long * sin + lines * cos]
  return { texts: all, turn, line: ruler.line, lines, width, height }
}

/** A long name would take the room of the bars. Their marks tell it in full. */
const short = (text: string) => (text.length > 22 ? `${text.slice(0, 21)}…` : text)

/** The values: a line for each tick, and texts as far as there is room for them. */
export function valueAxis(plot: Plot, { texts, height }: AxisTexts, depth: number): TemplateResult {
  const { left, right, top, bottom, scale } = plot
  const every = Math.ceil((height * (texts.length - 1)) / (bottom - top)) || 1
  return svg`<g class="values">${scale.ticks.map((tick, at) => {
    const y = heightOf(tick, plot)
    const text = svg`<text x=${left - 6} y=${y} dy="0.35em" text-anchor="end">${texts[at]}</text>`
    return svg`<path d="M${left} ${y}l${depth} ${-depth}H${right + depth}" />${at % every ? nothing : text}`
  })}</g>`
}

/** The names below the bars or points. Where they would touch one another, some are left out. */
export function categoryAxis(
  { left, right, top, bottom }: Plot,
  { texts, turn, line, lines, width }: AxisTexts,
  hasLines: boolean,
): TemplateResult {
  const slot = (right - left) / (texts.length || 1)
  const every = Math.ceil((turn ? lines : width + 2) / slot)
  return svg`<g class="categories">${texts.map((each, at) => {
    const x = left + slot * (at + 0.5)
    // A turned name ends below its bar, and its lines lie to both sides of that point.
    const first = turn ? -((each.length - 1) * line) / 2 : line / 2
    const text = svg`<text transform="translate(${x} ${bottom + 8}) rotate(${turn})" text-anchor=${turn ? 'end' : 'middle'}>
      ${each.map((part, row) => svg`${row ? ' ' : ''}<tspan x="0" y=${first + row * line} dy="0.35em">${part}</tspan>`)}
    </text>`
    return svg`${hasLines ? svg`<path d="M${x} ${top}V${bottom}" />` : nothing}${at % every ? nothing : text}`
  })}</g>`
}

/** The stripes that the bars of one chart refer to: those of another one can't be seen while it is hidden. */
export const stripes = (id: string): TemplateResult => svg`<pattern id=${id} width="6" height="6"
    patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
  <path d="M0 0V6" stroke="#fff" stroke-width="4" />
</pattern>`

/** A line through the points, with a gap where a figure is missing. */
export function line(points: (Mark | undefined)[]): TemplateResult {
  const path = points.map((point, at) => point && `${points[at - 1] ? 'L' : 'M'}${point.left} ${point.top}`)
  const mark = points.find(point => point)
  return svg`<path class="line ${mark?.series.striped ? 'striped' : ''}" d=${path.filter(Boolean).join('')}
    stroke=${mark?.color ?? 'none'} />`
}

export const point = ({ left, top, color }: Mark, room: number): TemplateResult =>
  svg`<circle cx=${left} cy=${top} r=${Math.min(4, room / 4)} stroke=${color} />`

/** A bar; with a depth, its right and upper sides are seen too. */
export function bar(
  { left, top, width, height, color, series }: Mark,
  depth: number,
  stripesId: string,
): TemplateResult {
  const right = left + width
  return svg`<rect x=${left} y=${top} width=${width} height=${height} rx=${depth ? 0 : 2} fill=${color} />
    ${series.striped ? svg`<rect class="stripes" fill="url(#${stripesId})" x=${left} y=${top} width=${width} height=${height} />` : nothing}
    ${
      depth
        ? svg`<path d="M${left} ${top}l${depth} ${-depth}h${width}l${-depth} ${depth}z" fill=${color} />
          <path class="lit" d="M${left} ${top}l${depth} ${-depth}h${width}l${-depth} ${depth}z" />
          <path d="M${right} ${top}l${depth} ${-depth}v${height}l${-depth} ${depth}z" fill=${color} />
          <path class="shaded" d="M${right} ${top}l${depth} ${-depth}v${height}l${-depth} ${depth}z" />`
        : nothing
    }`
}

/** A bar's figure: inside its upper end, turned if need be, or above a bar that is too short for it. */
export function barText({ left, top, width, height }: Mark, text: string, ruler: Ruler): TemplateResult {
  const x = left + width / 2
  const length = ruler.width(text) * 1.1
  const fits = length < width && height > ruler.line * 1.4
  if (fits || height < length + 12)
    return svg`<text class="figure" x=${x} y=${fits ? top + ruler.line * 1.2 : top - 6} text-anchor="middle">${text}</text>`
  return svg`<text class="figure" x=${x} y=${top + 8} dy="0.35em" text-anchor="end" transform="rotate(-90 ${x} ${top + 8})">${text}</text>`
}
