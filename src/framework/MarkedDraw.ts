import { after } from './Component'
import { Draw } from './Draw'
import { html, type TemplateResult } from './markup'
import type { Row } from './Row'

/** Figures that belong together: the same member of every row. */
export interface Series {
  /** The member of a row that holds the figure. */
  field: string
  /** What the legend calls it. */
  title: string
  /** Its colour, or the colours that its bars take in turn. */
  color: string | readonly string[]
  /** Dashes its line and stripes its bars, for those who can't tell it by its colour. */
  striped?: boolean
}

/** What stands for one figure: a bar, or a point of a line, which has no size. */
export interface Mark {
  row: Row
  series: Series
  value: number
  color: string
  left: number
  top: number
  width: number
  height: number
}

/** How far from a mark a finger may be, in pixels. */
const reach = 24
/** How long a finger rests on a mark before it drags it, in milliseconds. One that moves on at once scrolls. */
const rest = 350

/**
 * A drawing whose marks tell their figures: to the pointer, to a finger, to the arrow keys and to a screen reader.
 * The whole drawing is one stop of the Tab key.
 */
export abstract class MarkedDraw extends Draw {
  /** What a tap does; it has a mark when there is one near. Enter taps the mark that has the focus. */
  onTap?: (mark?: Mark, element?: Element) => void
  /**
   * Lets the user drag a mark to another value, or change it with the arrow keys. The row keeps the new value. A
   * finger has to rest on the mark first.
   */
  editable = false
  /** The marks stand one below the other. */
  protected isColumn = false

  protected marks: Mark[] = []
  /** The mark that Tab leads to. */
  protected current = 0
  protected readonly tip = document.createElement('p')
  #dragged = -1
  #pressedAt = [0, 0]
  #hasMoved = false
  #resting?: () => void

  /** What a mark tells. */
  protected abstract textOf(mark: Mark): string
  /** The value that a place on the surface stands for. */
  protected abstract valueAt(left: number, top: number): number
  protected abstract change(mark: Mark, value: number): void
  /** By how much an arrow key changes a value. */
  protected abstract get unit(): number

  constructor() {
    super()
    this.tip.className = 'tip'
    this.tip.hidden = true
    // The mark's own label says the same.
    this.tip.ariaHidden = 'true'
    this.addEventListener('pointerdown', event => this.#pressed(event))
    this.addEventListener('pointermove', event => this.#moved(event))
    // What is dragged doesn't scroll, unless the page does already, and opens no menu.
    const keep = (event: Event) => this.#dragged >= 0 && event.cancelable && event.preventDefault()
    this.addEventListener('touchmove', keep, { passive: false })
    this.addEventListener('contextmenu', keep)
    this.addEventListener('pointerup', () => this.#released())
    this.addEventListener('pointercancel', () => this.#released())
    this.addEventListener('pointerleave', event => event.pointerType === 'mouse' && this.#tell(-1))
    this.addEventListener('click', event => this.#tapped(event))
    this.addEventListener('focusin', event => this.#focused(event))
    this.addEventListener('focusout', () => this.#tell(-1))
    this.addEventListener('keydown', event => this.#typed(event))
  }

  protected override frame(surface: TemplateResult): TemplateResult {
    return html`${surface}${this.tip}`
  }

  #elements = () => [...this.surface.querySelectorAll<SVGElement>('.mark')]

  /** The mark nearest to the pointer, by its place in the list; -1 when none is near. */
  #near({ clientX, clientY }: MouseEvent): number {
    const surface = this.surface.getBoundingClientRect()
    const [x, y] = [clientX - surface.left, clientY - surface.top]
    const distances = this.marks.map(({ left, top, width, height }) =>
      Math.hypot(Math.max(left - x, 0, x - left - width), Math.max(top - y, 0, y - top - height)),
    )
    const least = Math.min(reach, ...distances)
    return distances.indexOf(least)
  }

  /** Shows what a mark tells beside the pointer, or above the mark itself. */
  #tell(at: number, pointer?: MouseEvent) {
    for (const [each, element] of this.#elements().entries()) element.classList.toggle('on', each === at)
    const mark = this.marks[at]
    this.tip.hidden = !mark
    if (!mark) return
    this.tip.textContent = this.textOf(mark)
    const chart = this.getBoundingClientRect()
    const surface = this.surface.getBoundingClientRect()
    const x = pointer ? pointer.clientX - chart.left : mark.left + mark.width / 2
    const y = pointer ? pointer.clientY - chart.top : mark.top + surface.top - chart.top
    const isLeft = x < chart.width / 2
    this.tip.style.left = isLeft ? `${x}px` : ''
    this.tip.style.right = isLeft ? '' : `${chart.width - x}px`
    this.tip.style.bottom = `${chart.height - y + 12}px`
  }

  #pressed(event: PointerEvent) {
    this.#hasMoved = false
    this.#pressedAt = [event.clientX, event.clientY]
    const grip = (event.target as Element).closest('.grip')
    if (!grip) return
    const drag = () => {
      this.#dragged = this.#elements().findIndex(element => element.contains(grip))
      grip.setPointerCapture(event.pointerId)
    }
    if (event.pointerType === 'mouse') return drag()
    this.#resting = after(rest, this, () => {
      drag()
      // Lifted again, the finger has tapped nothing.
      this.#hasMoved = true
      this.#tell(this.#dragged)
    })
  }

  #moved(event: PointerEvent) {
    // A finger that taps or rests is never quite still.
    const [x, y] = this.#pressedAt
    const isStill = Math.hypot(event.clientX - x, event.clientY - y) < 5
    if (this.#dragged < 0) {
      if (event.pointerType === 'mouse') this.#tell(this.#near(event), event)
      else if (!isStill) this.#resting?.()
      return
    }
    if (isStill && !this.#hasMoved) return
    this.#hasMoved = true
    const { left, top } = this.surface.getBoundingClientRect()
    this.change(this.marks[this.#dragged], this.valueAt(event.clientX - left, event.clientY - top))
    this.#tell(this.#dragged)
  }

  #released() {
    this.#resting?.()
    if (this.#dragged >= 0) this.#tell(-1)
    this.#dragged = -1
  }

  #tapped(event: MouseEvent) {
    // The end of a drag is no tap.
    if (this.#hasMoved) return
    const at = this.#near(event)
    const element = this.#elements()[at]
    element?.focus({ preventScroll: true })
    this.onTap?.(this.marks[at], element)
  }

  #focused({ target }: FocusEvent) {
    const at = this.#elements().indexOf(target as SVGElement)
    if (at < 0) return
    this.current = at
    this.draw()
    this.#tell(at)
  }

  #typed(event: KeyboardEvent) {
    const elements = this.#elements()
    const at = elements.indexOf(event.target as SVGElement)
    const mark = this.marks[at]
    if (!mark) return
    const across = { ArrowLeft: -1, ArrowRight: 1 }[event.key]
    const down = { ArrowUp: -1, ArrowDown: 1 }[event.key]
    // One pair of keys goes from mark to mark, the other makes them longer and shorter.
    const [to, by] = this.isColumn ? [down, across] : [across, down && -down]
    if (to) elements[at + to]?.focus()
    else if (by && this.editable) {
      this.change(mark, mark.value + by * this.unit)
      this.#tell(at)
    } else if (event.key === 'Enter' || event.key === ' ') this.onTap?.(mark, elements[at])
    else return
    event.preventDefault()
  }
}
