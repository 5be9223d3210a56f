import './busy.css'

/** Shows at a part of the page that its content is on its way. The rest stays usable meanwhile. */
export function showBusy(part: Element, isBusy: boolean): void {
  part.ariaBusy = isBusy ? 'true' : null
}
