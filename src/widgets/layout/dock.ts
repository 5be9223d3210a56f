import './dock.css'
import { widget } from '#framework/widget'
import { Container } from './containers'

/**
 * The buttons of a long form, as its last item: the way back first, looking `second`, then the way on, looking `main`.
 * On a phone they stay at the lower edge, under the thumb; at a desk they follow the last field.
 */
export class Dock extends Container {
  override connectedCallback(): void {
    super.connectedCallback()
    const observer = new ResizeObserver(makeRoom)
    observer.observe(this)
    this.signal.addEventListener('abort', () => {
      observer.disconnect()
      makeRoom()
    })
  }
}
export const zv_dock = widget('zv_dock', Dock)

/** Tells the page how high the dock in sight is, so that nothing ends up behind it: the last field, or what floats. */
function makeRoom() {
  const heights = [...document.querySelectorAll<HTMLElement>('.zv_dock')].map(dock => dock.offsetHeight)
  document.documentElement.style.setProperty('--dock', `${Math.max(0, ...heights)}px`)
}
