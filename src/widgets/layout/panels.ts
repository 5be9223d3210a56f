import './panels.css'
import { Carousel as BaseCarousel } from '#framework/Carousel'
import { after, type Settings } from '#framework/Component'
import { Panel as BasePanel } from '#framework/Panel'
import { widget } from '#framework/widget'

/** What a screen's own panels are built on. */
export class Panel extends BasePanel {}
export const zv_panel = widget('zv_panel', Panel)

/** A carousel that turns by itself when it is given a delay. */
export class Carousel extends BaseCarousel {
  /** How long each item is shown, in milliseconds. */
  delay = 0

  #isWaiting = false
  #cancel?: () => void

  /** `start: false` leaves it standing until its operation of this name is called. */
  override set(settings: Settings<this>): this {
    const { start, ...others } = settings as { start?: boolean }
    if (start !== undefined) this.#isWaiting = !start
    return super.set(others as Settings<this>)
  }

  override connectedCallback(): void {
    super.connectedCallback()
    if (!this.#isWaiting) this.start()
  }

  /** Turns after so many milliseconds, and from then on after each delay. */
  start(milliseconds = this.delay): void {
    this.#cancel?.()
    this.#cancel = this.delay > 0 ? after(milliseconds, this, () => this.rotate()) : undefined
  }

  rotate(): void {
    const { length } = this.body.children
    // It waits for a user who reads or uses the item in view.
    if (length && !this.matches(':hover, :focus-within')) this.show((this.active + 1) % length)
    this.start()
  }

  /** Stands still, for so many milliseconds when they are given. */
  pause(milliseconds?: number): this {
    this.#cancel?.()
    if (milliseconds) this.start(milliseconds)
    return this
  }

  stop(milliseconds?: number): this {
    this.pause(milliseconds)
    this.show(0)
    return this
  }
}
export const zv_carousel = widget('zv_carousel', Carousel) as (
  settings?: Omit<Settings<Carousel>, 'start'> & { start?: boolean },
) => Carousel
