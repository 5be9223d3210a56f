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
    // It is told, too, when the dock is hidden or leaves the page.
    new ResizeObserver(makeRoom).observe(this)
  }
}
export const zv_dock = widget('zv_dock', Dock)

/** Tells the page how high the dock in sight is, so that nothing ends up behind it: the last field, or what floats. */
function makeRoom() {
  const floating = [...document.querySelectorAll<HTMLElement>('.zv_dock')].filter(
    dock => getComputedStyle(dock).position !== 'static',
  )
  const heights = floating.map(dock => dock.offsetHeight)
  const height = `${Math.max(0, ...heights)}px`
  const { style } = document.documentElement
  // The browser works out the styles of the whole page again, even for the same height.
  if (style.getPropertyValue('--dock') !== height) style.setProperty('--dock', height)
}
// On a low screen docks follow the last field, and take no room from the others.
addEventListener('resize', makeRoom)
