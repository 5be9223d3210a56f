import './QuoteScreen.css'
import { after } from '#framework/Component'
import { Container, zv_container } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { commontab, type Step } from './CommonTab'
import { qnicommonheader } from './Header'
import { type QniQuote, type QuoteReq, records } from './records'
import { fetchScreen } from './routesTo'

/**
 * What every screen of a quote is built on: the title bar and the step bar, then the screen's own `content`, and at
 * the lower edge its `buttons`.
 */
export class QuoteScreen extends Container {
  /** The number under which the services keep the quote. */
  quoteNumber = ''
  /** The screen's own name. Screen readers say it behind the title that all of them have. */
  caption = ''
  /** A tap has asked for the price or the illustration that the screen shows. A reload and the way back sell none. */
  isAskedFor = false
  /** The step that the screen belongs to; none for a screen that is no step, such as a plan's page. */
  step?: Step
  /** The route that the agent most likely takes next. */
  next = ''
  commontab = commontab()
  content: Node[] = []
  /** What leads on stands last. */
  buttons: Node[] = []

  constructor() {
    super()
    this.classList.add('quotescreen')
  }

  /** The quote that is under way. No screen opens without the records that it needs. */
  protected get quote(): QniQuote {
    return records.QNIQUOTE as QniQuote
  }
  protected get answers(): QuoteReq {
    return records.QUOTEREQ as QuoteReq
  }

  override connectedCallback(): void {
    if (!this.childElementCount)
      this.items = [
        ...this.bars(),
        zv_container({ cls: 'content', items: this.content }),
        zv_dock({ cls: 'dock', items: this.buttons }),
      ]
    super.connectedCallback()
    after(300, this, () => fetchScreen(this.next))
    this.addEventListener('keydown', this.#goOn)
  }

  /** What stands above the content. */
  protected bars(): Node[] {
    return [qnicommonheader({ screen: this.caption }), this.commontab.set({ step: this.step })]
  }

  /** Enter in a field does what the main button does. */
  readonly #goOn = (event: KeyboardEvent): void => {
    const field = event.target as HTMLElement
    if (event.key !== 'Enter' || !field.matches('.content input')) return
    // Else the key would press what the next screen or sheet puts under it.
    event.preventDefault()
    // The field tells of its change now, and not when the screen goes.
    field.blur()
    field.focus()
    this.querySelector<HTMLElement>('.dock .main:not([hidden]) button')?.click()
  }

  /** The quote has a price, which stays until the agent chooses another one. */
  protected get isFinished(): boolean {
    return this.quote.userInfo.percentageCompleted === '100'
  }

  /** Runs once the screen is on the page. */
  load(): void {}
}
