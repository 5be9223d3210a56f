import { Component } from './Component'
import { type Content, show } from './markup'

/** A piece of text. */
export class Label extends Component {
  text: Content = ''
  /** Read out as soon as it appears. */
  announced = false

  override draw(): void {
    if (this.announced) this.role = 'alert'
    show(this.text, this)
  }
}
