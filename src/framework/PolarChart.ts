import { Draw } from './Draw'
import { nothing, svg, type TemplateResult } from './markup'

/** A part of a whole, as a ring that is closed at 100 per cent. */
export interface Ring {
  title: string
  percentage: number
  color: string
  /** The colour of what is missing. */
  rest: string
  /** What stands below the top of the ring. */
  text?: string
}

/** Rings around one middle, the first outermost. Lengths are parts of a hundred of the drawing's radius. */
export class PolarChart extends Draw {
  rings: readonly Ring[] = []
  thickness = 8
  /** What stands in the middle. */
  text = ''
  /** Where the rings begin, in degrees clockwise from the right. */
  start = -90

  override picture(width: number, height: number): TemplateResult {
    const unit = Math.min(width, height) / 200
    const thickness = this.thickness * unit
    return svg`<g transform="translate(${width / 2} ${height / 2})" text-anchor="middle">
      ${this.rings.map(({ title, percentage, color, rest, text }, at) => {
        const radius = (100 - at * 20) * unit - thickness / 2
        return svg`<g role="img" aria-label="${title} ${text ?? `${percentage}%`}">
          <circle r=${radius} stroke=${rest} stroke-width=${thickness} />
          <circle r=${radius} stroke=${color} stroke-width=${thickness} pathLength="100"
            stroke-dasharray="${percentage} 100" transform="rotate(${this.start})" />
          ${text ? svg`<text y=${thickness / 2 - radius} dy="1em">${text}</text>` : nothing}
        </g>`
      })}
      <text class="middle" dy="0.35em">${this.text}</text>
    </g>`
  }
}
