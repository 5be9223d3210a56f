import { chosenHere, keepChosen } from '#core/pages/place'
import { hasAnswered } from '#core/services/call'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { alert } from '#framework/MessageBox'
import { type Content, html, markup } from '#framework/markup'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { zv_dataview } from '#widgets/content/lists'
import { zv_select } from '#widgets/fields/choice'
import { Container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { zv_panel } from '#widgets/layout/panels'
import { agentRequest, clubDetails, rowsOf, wholeList } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { toDashboard } from './toDashboard'
import './ListScreen.css'

const text = locale.getConfigs(agentdashboardlocale)

/**
 * One thing that is said of each row. Its kind decides its place: a card shows those that are `large` first and
 * large, a `state` as a mark at the upper edge, and a `call` as a button. An `amount` stands at the right of its column.
 */
export type Column<Row> = [caption: string, value: (row: Row) => Content, kind?: string]

/**
 * What a screen that lists policies or claims shows. To add one: extend `ListScreen` with a constructor that hands
 * its description to `super`, name its widget type, and give it a route in `routes.ts`. `TargetPolicies.ts` is the
 * shortest.
 */
export interface ListDescription<Row> {
  title: string
  /** The route that the back arrow takes when another page than the dashboard led here. */
  back: string
  /** What stands before the agent's code. */
  codeCaption: string

  /** Where the rows are, for the value that the choice has. */
  address: (choice: string) => string
  /** Whether they come page by page. */
  isPaged?: boolean
  headers: () => Record<string, string>
  /** The member of the reply that holds the rows. */
  root: string
  /** What the rows are ordered by, most important first. */
  sort?: ((row: Row) => string | number)[]

  heading: Column<Row>
  /** What stands below the heading, and beside it where there is room. */
  number: Column<Row>
  columns: Column<Row>[]
  /** What is said when there are no rows, in place of the usual words. */
  emptyText?: string

  select?: {
    label: string
    /** The first of them is chosen at the start. Whoever comes back finds what was chosen last. */
    rows: readonly { readonly [member: string]: string }[]
    displayField: string
    valueField: string
    /** Keeps some of the rows that are there. Without it, each choice asks for rows anew. */
    keep?: (row: Row, choice: string) => boolean
    /** Covers the page while rows are asked for anew. */
    mask?: boolean
  }
}

/** How lists call the agent's code. */
export const codeCaptions = { agent: text.AGENT_CODE, user: `${text.PP_USER_CODE} ` }

export class ListScreen<Row extends object> extends Container {
  list = zv_dataview<Row>()
  select = zv_select({ hidden: true, onChange: () => this.onChoice() })

  #rows: Row[] = []
  /** The choice that they belong to, once some have come. */
  #shown?: string
  #hasAsked = false

  constructor(readonly description: ListDescription<Row>) {
    super()
    this.classList.add('listscreen')
    const { title, codeCaption, select } = description
    const { agentName, agentCode } = clubDetails()
    if (select) {
      const { label, rows, displayField, valueField } = select
      const row = rows.find(row => row[valueField] === chosenHere()) ?? rows[0]
      this.select.set({ label, rows, displayField, valueField, value: row?.[valueField], hidden: false })
    }
    this.list.set({ template: row => this.row(row) })
    this.items = [
      moderngenericheader({ title }),
      zv_panel({ title: agentCode ? `${agentName ?? ''}\n${codeCaption}${agentCode}` : '' }),
      this.select,
      this.captions(),
      this.list,
    ]
    // Phone numbers are long, as are amounts in crores, and what follows an amount keeps away from it.
    const kinds = description.columns.map(([, , kind = '']) => kind)
    const isAmount = (kind = '') => kind.includes('amount')
    const widths = kinds.map((kind, at) =>
      kind === 'call' ? 1.4 : isAmount(kind) || isAmount(kinds[at - 1]) ? 1.2 : 1,
    )
    this.style.setProperty('--columns', [1, 1, ...widths].map(part => `minmax(0, ${part}fr)`).join(' '))
  }

  override connectedCallback(): void {
    super.connectedCallback()
    if (!this.#hasAsked) this.load()
  }

  onTapBack(): void {
    toDashboard(this.description.back)
  }

  onChoice(): void {
    keepChosen(this.select.value)
    if (this.description.select?.keep) this.show()
    else this.load()
  }

  async load(): Promise<void> {
    const {
      address,
      isPaged,
      headers,
      root,
      sort = [],
      select,
      emptyText = text.DATANOTAVAILABLE,
    } = this.description
    const isFirst = !this.#hasAsked
    this.#hasAsked = true
    const choice = this.select.value
    const options = { headers: headers(), mask: !isFirst && select?.mask, question: 'rows' }
    showBusy(this.list, true)
    // All pages come before the first row shows: put in order, the later ones would push away what is being read.
    const reply = isPaged
      ? await wholeList<Record<string, Row[]>>(this, address(choice), root, options)
      : await agentRequest<Record<string, Row[]>>(this, address(choice), options)
    showBusy(this.list, false)
    const ok = hasAnswered(reply)
    if (!ok && this.#shown !== undefined) {
      this.select.set({ value: this.#shown })
      keepChosen(this.#shown)
      return void alert(text.CONNECTION_FAILED, '')
    }
    // A list that did not arrive is not an empty one.
    if (ok) this.#shown = choice
    this.list.set({ emptyText: ok ? emptyText : failure(text.SERVICENOTAVAILABLE, () => this.load()) })
    this.#rows = rowsOf(reply.body[root]).sort((one, other) =>
      sort.reduce((order, key) => order || compare(key(one), key(other)), 0),
    )
    this.show()
  }

  show(): void {
    const keep = this.description.select?.keep
    this.list.set({ rows: keep ? this.#rows.filter(row => keep(row, this.select.value)) : this.#rows })
  }

  /** Where rows stand as in a table, these are its head. The rows say the same again, for screen readers. */
  private captions() {
    const { heading, number, columns } = this.description
    const captions = [heading, number, ...columns]
    const head = zv_label({
      cls: 'captions',
      text: html`${captions.map(([caption, , kind]) => html`<span class=${kind ?? ''}>${markup(caption)}</span>`)}`,
    })
    head.ariaHidden = 'true'
    return head
  }

  /** Captions stand on one line here. */
  protected row(row: Row): Content {
    const { heading, number, columns } = this.description
    return html`<article>
      <h3>${heading[1](row)}</h3>
      <p>${number[1](row)}</p>
      <dl>
        ${columns.map(
          ([caption, value, kind = '']) =>
            html`<div class=${kind}><dt>${caption.replace('<br>', '')}</dt><dd>${value(row)}</dd></div>`,
        )}
      </dl>
    </article>`
  }
}

const compare = (one: string | number, other: string | number) => (one < other ? -1 : one > other ? 1 : 0)
