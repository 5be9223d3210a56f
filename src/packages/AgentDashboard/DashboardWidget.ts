import cloudOff from '@material-design-icons/svg/outlined/cloud_off.svg?raw'
import { hasAnswered, type Reply } from '#core/services/call'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { type Content, html, icon, show } from '#framework/markup'
import { failure } from '#widgets/content/failure'
import { Panel } from '#widgets/layout/panels'
import { agentdashboardlocale } from './agentdashboardlocale'
import './DashboardWidget.css'

const text = locale.getConfigs(agentdashboardlocale)

/**
 * One widget of the dashboard: a titled panel that asks for its figures as soon as it is there.
 *
 * To add one: describe its service's reply in `serviceTypes.ts` and extend this class. Say in `fetchFigures` what it
 * asks for (mostly `agentRequest`) and in `fill` what it does with the reply, place its parts with `items`, and give it
 * a title in `widgets.ts`. The items show once there are figures; `emptyText` stands in their place when there are none.
 * What doesn't need figures, such as the way to a list, belongs into `tools` beside the title or into `actions` below.
 */
export abstract class DashboardWidget<Body extends object> extends Panel {
  emptyText: Content = ''
  actions: Node[] = []
  /** Its figures are drawn when it is their turn. */
  turn?: Promise<void>
  /** Done when there is an answer to be seen. */
  isShown = Promise.resolve()

  #note = document.createElement('div')
  #actions = document.createElement('div')
  /** What comes onto the page with the first figures: until then there would be nothing to draw. */
  #parts: Node[] = []

  protected abstract fetchFigures(): Promise<Reply<Body>>

  /** Shows a reply, and answers false when there is nothing in it. */
  protected abstract fill(body: Partial<Body>): unknown

  constructor() {
    super()
    this.classList.add('dashboardwidget')
    this.#note.className = 'note'
    this.#note.role = 'status'
    this.#actions.className = 'actions'
  }

  override connectedCallback(): void {
    this.#parts.push(...this.items.splice(0))
    super.connectedCallback()
    this.#actions.append(...this.actions)
    this.#actions.hidden = !this.actions.length
    this.append(this.#note, this.#actions)
    this.isShown = this.load()
  }

  async load(): Promise<void> {
    this.#show('loading')
    const reply = await this.fetchFigures()
    await this.turn
    if (!hasAnswered(reply) || reply.status !== 200) this.#show('failed', this.#failure())
    else if (this.fill(reply.body) === false) this.#show('empty', html`<p>${this.emptyText}</p>`)
    else {
      this.add(...this.#parts.splice(0))
      this.#show('loaded')
    }
  }

  /** A widget says itself that it has no figures. The others stay as they are. */
  #failure = () => {
    const tryAgain = () => {
      // The button goes. Whoever pressed it goes on from here.
      this.tabIndex = -1
      this.focus({ preventScroll: true })
      this.load()
    }
    return failure(html`${icon(cloudOff)}<p>${text.SERVICENOTAVAILABLE}</p>`, tryAgain)
  }

  #show(outcome: 'loading' | 'loaded' | 'empty' | 'failed', note: Content = '') {
    this.dataset.outcome = outcome
    showBusy(this, outcome === 'loading')
    this.body.hidden = outcome !== 'loaded'
    this.#note.hidden = !note
    show(note, this.#note)
  }
}
