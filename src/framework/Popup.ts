import { Sheet } from './Sheet'

/** A small window that opens below the button that it belongs to, such as a menu. A tap elsewhere closes it. */
export class Popup extends Sheet {
  constructor() {
    super()
    this.classList.add('popup')
  }

  /** Opens at an element, such as a button, and stands beside it from then on. */
  showBy(target: Element): void {
    const button = target.querySelector('button') ?? target
    this.title ||= button.ariaLabel || (button.textContent ?? '')
    target.after(this)
    this.show()
    const { bottom, top, right } = button.getBoundingClientRect()
    const { style, offsetHeight, offsetWidth } = this.querySelector('dialog') as HTMLElement
    const fits = bottom + offsetHeight <= window.innerHeight
    style.top = `${fits ? bottom : Math.max(0, top - offsetHeight)}px`
    style.left = `${Math.max(8, right - offsetWidth)}px`
  }
}
