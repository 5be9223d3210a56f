import type { Reply } from '#core/services/call'
import { locale } from '#core/texts/locale'
import { type Content, show } from '#framework/markup'
import { Panel } from '#widgets/layout/panels'
import { agentdashboardlocale } from './agentdashboardlocale'
import './busy.css'
import './DashboardWidget.css'

const text = locale.getConfigs(agentdashboardlocale)

/**
 * One page of the dashboard's carousel: a titled panel that asks for its figures as soon as it is there.
 *
 * To add a widget: extend this class, say in `ask` what it asks for (mostly `agentRequest`) and in `fill` what it
 * does with the reply, place its parts with `items`, and name it in `widgets.ts`. `emptyText` and `failedText`
 * stand in place of the items when there is nothing to show; without such a text the items stay as they are.
 */
export abstract class DashboardWidget<Body extends object> extends Panel {
  emptyText: Content = ''
  failedText: Content = text.SERVICENOTAVAILABLE

  #note = document.createElement('p')

  protected abstract ask(): Promise<Reply<Body>>

  /** Shows a reply, and answers false when there is nothing in it. */
  protected abstract fill(body: Partial<Body>): unknown

  /** What else a failure does. */
  protected fail(_reply: Reply<Body>): void {}

  constructor() {
    super()
    this.classList.add('dashboardwidget')
    this.#note.className = 'note'
    this.#note.role = 'status'
  }

  override connectedCallback(): void {
    super.connectedCallback()
    this.append(this.#note)
    this.load()
  }

  async load(): Promise<void> {
    this.#show('loading')
    const reply = await this.ask()
    if (!reply.ok || reply.status !== 200) {
      this.#show('failed', this.failedText)
      this.fail(reply)
    } else if (this.fill(reply.body) === false) this.#show('empty', this.emptyText)
    else this.#show('loaded')
  }

  #show(outcome: 'loading' | 'loaded' | 'empty' | 'failed', note: Content = '') {
    this.dataset.outcome = outcome
    this.ariaBusy = String(outcome === 'loading')
    this.body.hidden = !!note
    this.#note.hidden = !note
    show(note, this.#note)
  }
}
