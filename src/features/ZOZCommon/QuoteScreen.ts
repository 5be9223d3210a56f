import './QuoteScreen.css'
import { Container, zv_container } from '#widgets/layout/containers'
import { type CommonTab, commontab } from './CommonTab'
import { qnicommonheader } from './Header'
import { records } from './records'

/**
 * What every step of a quote is built on: the title bar, the step bar, and below them the screen's own `content`.
 * It begins with the records as they were saved last.
 */
export class QuoteScreen extends Container {
  commontab: CommonTab = commontab()
  content = zv_container({ cls: 'content' })
  override items: Node[] = [qnicommonheader(), this.commontab, this.content]

  constructor() {
    super()
    this.classList.add('quotescreen')
    records.restore()
  }
}
