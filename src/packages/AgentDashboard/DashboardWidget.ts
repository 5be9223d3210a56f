import type { Reply } from '#core/Velcora/call'
import { type Content, html, icon, render } from '#framework/markup'
import { Container } from '#widgets/Ostrel/basics'
import './DashboardWidget.css'

/**
 * One page of the dashboard's carousel: a heading, and figures that are asked for when the page comes near.
 *
 * To add a widget: extend this class, say in `ask` what it asks for (mostly `agentRequest`) and in `fill` what it
 * does with the reply, place its parts with `items`, and name it in `widgets.ts`. `emptyText` and `failedText`
 * stand in place of the items when there is nothing to show; without such a text the items stay as they are.
 */
export abstract class DashboardWidget<Body extends object> extends Container {
  override title = ''
  icon = ''
  /** What stands at the end of the heading. */
  tools: Node[] = []
  emptyText: Content = ''
  failedText: Content = ''

  #heading = document.createElement('header')
  #content = document.createElement('div')
  #note = document.createElement('p')

  protected abstract ask(): Promise<Reply<Body>>

  /** Shows a reply, and answers false when there is nothing in it. */
  protected abstract fill(body: Partial<Body>, reply: Reply<Body>): unknown

  /** What else a failure does. */
  protected fail(_reply: Reply<Body>): void {}

  constructor() {
    super()
    this.classList.add('dashboardwidget')
    this.#content.className = 'content'
    this.#note.className = 'note'
    this.#note.role = 'status'
  }

  override get body(): HTMLElement {
    return this.#content
  }

  override connectedCallback(): void {
    const isNew = !this.#content.parentNode
    if (isNew) this.append(this.#heading, this.#content, this.#note)
    super.connectedCallback()
    if (isNew) whenNear(this, () => this.load())
  }

  override draw(): void {
    render(html`<h2>${icon(this.icon)}${this.title}</h2>${this.tools}`, this.#heading)
  }

  async load(): Promise<void> {
    this.#show('loading')
    const reply = await this.ask()
    if (reply.status !== 200 || !reply.ok) {
      this.#show('failed', this.failedText)
      this.fail(reply)
    } else if (this.fill(reply.body, reply) === false) this.#show('empty', this.emptyText)
    else this.#show('loaded')
  }

  #show(outcome: 'loading' | 'loaded' | 'empty' | 'failed', note: Content = '') {
    this.dataset.outcome = outcome
    this.ariaBusy = String(outcome === 'loading')
    this.#content.hidden = !!note
    render(html`${note}`, this.#note)
  }
}

/** Runs a step once the page of a carousel is shown, or is the next one to either side. */
function whenNear(page: DashboardWidget<object>, step: () => void) {
  const observer = new IntersectionObserver(
    entries => {
      if (!entries.some(entry => entry.isIntersecting)) return
      observer.disconnect()
      step()
    },
    { root: page.parentElement, rootMargin: '0px 100%' },
  )
  observer.observe(page)
  page.signal.addEventListener('abort', () => observer.disconnect())
}
