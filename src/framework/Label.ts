import { Component } from './Component'
import { type Content, show } from './markup'

/** A piece of text. */
export class Label extends Component {
  text: Content = ''

  override draw(): void {
    show(this.text, this)
  }
}
