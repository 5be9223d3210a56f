import { locale } from '#core/QEVcommon/locale'
import { type Call, type Reply, request } from '#core/Velcora/call'
import { alert } from '#framework/MessageBox'
import { type Content, html, markup } from '#framework/markup'
import { router } from '#framework/router'
import { Container, zv_label, zv_select } from '#widgets/Ostrel/basics'
import { moderngenericheader } from '#widgets/Ostrel/moderngenericheader'
import { clubDetails } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import './ListScreen.css'

const text = locale.getConfigs(agentdashboardlocale)

/**
 * A screen that lists policies: a title bar, the agent, perhaps a choice, and the rows.
 *
 * To add a list: extend `ListScreen` with a constructor that hands its description to `super`, name its widget
 * type, and give it a route in `routes.ts`. `TargetPolicies.ts` is the shortest.
 */
export interface ListDescription<Row> {
  title: string
  /** The route that the back arrow takes. */
  back: string
  /** What stands before the agent's code. */
  codeCaption: string
  /** The member of the reply that holds the rows. */
  root: string
  /** Where the rows are, for the value that the choice has. */
  address: (choice: string) => string
  headers: (isFirst: boolean) => Record<string, string>
  /** What the rows are ordered by, most important first; texts and numbers each in their own way. */
  sort?: ((row: Row) => string | number)[]

  icon?: string
  heading: (row: Row) => Content
  /** What stands below the heading. */
  number: (row: Row) => Content
  /** What stands beside the heading. */
  mark?: (row: Row) => Content
  /** The columns of a row: a caption, which may hold a line break, and what stands below it. */
  columns: [caption: string, value: (row: Row) => Content][]
  emptyText?: string

  select?: {
    label: string
    /** Its first entry is chosen at the start. */
    entries: readonly { readonly [member: string]: string }[]
    displayField: string
    valueField: string
    /** Keeps some of the rows that are there. Without it, each choice asks for rows anew. */
    keep?: (row: Row, choice: string) => boolean
    mask?: boolean
  }
}

export class ListScreen<Row extends object> extends Container {
  rows: Row[] = []
  #list = zv_label({ cls: 'policies' })
  #select?: ReturnType<typeof zv_select>
  #latest = 0

  constructor(readonly list: ListDescription<Row>) {
    super()
    this.classList.add('listscreen')
    const { agentName, agentCode } = clubDetails()
    const { select } = list
    if (select)
      this.#select = zv_select({
        label: select.label,
        rows: select.entries,
        displayField: select.displayField,
        valueField: select.valueField,
        value: select.entries[0][select.valueField],
        onChange: () => (select.keep ? this.showRows() : this.load(false)),
      })
    this.items = [
      moderngenericheader({ title: list.title }),
      zv_label({ cls: 'agent', text: html`${agentName}<br />${list.codeCaption}${agentCode}` }),
      ...(this.#select ? [this.#select] : []),
      this.#list,
    ]
  }

  override connectedCallback(): void {
    super.connectedCallback()
    if (!this.#latest) this.load(true)
  }

  onTapBack(): void {
    router.redirectTo(this.list.back)
  }

  async load(isFirst: boolean): Promise<void> {
    const { list } = this
    const asked = ++this.#latest
    const options: Call = {
      method: 'GET',
      headers: list.headers(isFirst),
      signedIn: true,
      mask: !isFirst && list.select?.mask,
    }
    const reply = await request<Record<string, Row[]>>(this, list.address(this.choice), options)
    // Another choice has been made meanwhile: its own rows are on their way.
    if (asked !== this.#latest) return
    if (reply.ok) this.rows = rowsOf(reply, list)
    else if (!isFirst) alert('Connection failed.', '')
    this.showRows()
  }

  get choice(): string {
    return this.#select?.value ?? ''
  }

  showRows(): void {
    const { emptyText, select } = this.list
    const rows = this.rows.filter(row => select?.keep?.(row, this.choice) ?? true)
    this.#list.set({
      text: rows.length ? rows.map(row => this.row(row)) : html`<p class="note">${emptyText}</p>`,
    })
  }

  protected row(row: Row): Content {
    const { heading, number, mark, columns } = this.list
    return html`<article class="policy">
      <h3>${heading(row)}</h3>
      <p class="number">${number(row)}</p>
      ${mark && html`<span class="mark">${mark(row)}</span>`}
      <dl>
        ${columns.map(([caption, value]) => html`<div><dt>${markup(caption)}</dt><dd>${value(row)}</dd></div>`)}
      </dl>
    </article>`
  }
}

function rowsOf<Row>(
  { body }: Reply<Record<string, Row[]>>,
  { root, sort = [] }: ListDescription<Row>,
): Row[] {
  const rows = body[root]
  if (!Array.isArray(rows)) return []
  return rows
    .filter(row => row && typeof row === 'object')
    .sort((a, b) => sort.reduce((order, key) => order || compare(key(a), key(b)), 0))
}

const compare = (a: string | number, b: string | number) => (a < b ? -1 : a > b ? 1 : 0)

/** How lists call the agent's code. */
export const codeCaptions = { agent: 'Agent Code:', user: `${text.PP_USER_CODE ?? ''} ` }
