import { Component } from './Component'
import { html, render, svg, type TemplateResult } from './markup'

/** A drawing in SVG that fills its place on the page: the style sheet says how high it is. */
export class Draw extends Component {
  /** What the drawing shows. */
  override title = ''

  #size = ''

  /** The shapes for a surface of this size, in pixels. */
  picture(_width: number, _height: number): TemplateResult {
    return svg``
  }

  /** What stands around the surface. */
  protected frame(surface: TemplateResult): TemplateResult {
    return surface
  }

  protected get surface(): SVGSVGElement {
    return this.querySelector('svg.surface') as SVGSVGElement
  }

  override connectedCallback(): void {
    super.connectedCallback()
    const watcher = new ResizeObserver(() => this.#size === sizeOf(this.surface).join() || this.draw())
    watcher.observe(this.surface)
    this.signal.addEventListener('abort', () => watcher.disconnect())
  }

  override draw(): void {
    render(this.frame(html`<svg class="surface" role="group" aria-label=${this.title}></svg>`), this)
    this.#size = ''
    // Inside something hidden there is no size to draw for. The watcher draws as soon as there is.
    if (this.surface.checkVisibility?.() === false) return
    const size = sizeOf(this.surface)
    this.#size = size.join()
    render(this.picture(...size), this.surface as unknown as HTMLElement)
  }
}

/** A drawing that isn't laid out, as in a unit test, takes the size that it has on a phone. */
function sizeOf(surface: Element): [number, number] {
  const { width, height } = surface.getBoundingClientRect()
  return [width || 340, height || 300]
}
