import { Container } from './Container'

/** A small window that opens below the button that it belongs to, such as a menu. A tap elsewhere closes it. */
export class Popup extends Container {
  constructor() {
    super()
    this.classList.add('popup')
  }

  /** Opens at an element, such as a button, and stands beside it from then on. */
  showBy(target: Element): void {
    target.after(this)
    this.popover = 'auto'
    this.showPopover()
    const { bottom, top, right } = (target.querySelector('button') ?? target).getBoundingClientRect()
    const fits = bottom + this.offsetHeight <= window.innerHeight
    this.style.top = `${fits ? bottom : Math.max(0, top - this.offsetHeight)}px`
    this.style.left = `${Math.max(8, right - this.offsetWidth)}px`
  }

  close(): void {
    this.hidePopover()
  }
}

/** Closes the one that is open, and says whether there was one. */
export function closePopup(): boolean {
  const popup = document.querySelector<Popup>('.popup:popover-open')
  popup?.close()
  return !!popup
}
