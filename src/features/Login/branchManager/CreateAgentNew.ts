import resend from '@material-design-icons/svg/filled/forward_to_inbox.svg?raw'
import newAgent from '@material-design-icons/svg/filled/person_add.svg?raw'
import { keepTyped } from '#core/forms/keepTyped'
import { changeView } from '#core/pages/pages'
import { chosenHere, keepChosen, takePlace } from '#core/pages/place'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { opener } from '#framework/Dataview'
import { alert } from '#framework/MessageBox'
import { type Content, html, icon, markup } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { zv_dataview } from '#widgets/content/lists'
import { zv_select } from '#widgets/fields/choice'
import { zv_text } from '#widgets/fields/text'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { zv_tabpanel } from '#widgets/layout/tabs'
import { agentcontact } from './AgentContact'
import { agentform } from './AgentForm'
import { branchManagerLocale } from './branchManagerLocale'
import { type AgentDetails, type AgentListEntry, askAbout, say, sayResult } from './service'
import { staffHeader } from './staffHeader'
import './CreateAgentNew.css'

const text = locale.getConfigs(branchManagerLocale)

type List = 'agents' | 'validatedUsers' | 'pendingUsers'

/** What a branch manager can look at. The list of agents has three parts; a contact is looked up by its code. */
const types: { code: string; text: string; list?: List }[] = [
  { code: 'List of Agents', text: text.LIST_OF_AGENTS, list: 'agents' },
  { code: 'Validated Agents', text: text.VALIDATED_AGENTS, list: 'validatedUsers' },
  { code: 'Pending Agents', text: text.PENDING_AGENTS, list: 'pendingUsers' },
  { code: 'Update Contact', text: text.UPDATE_CONTACT },
]

const typeOf = (code?: string) => types.find(type => type.code === code) ?? types[0]

/** What the manager has chosen to see: a list, and an agent who was looked up from there. */
interface Step {
  type: string
  agentCode?: string
}

/** Validated agents have access already. */
const canAsk = ({ list }: { list?: List }) => list !== 'validatedUsers'

/** The agents of a branch: who still has to sign up, and access for those who may. */
export class CreateAgentNew extends Container {
  override itemId = 'createAgent'
  type = typeOf(chosenHere<Step>()?.type)

  header = staffHeader(text.CREATE_AGENT_TITLE)
  // A phone has no room for four tabs.
  agentclasification = zv_select({
    cls: 'nolabel',
    label: text.LIST_OF_AGENTS,
    rows: types,
    valueField: 'code',
    onChange: code => this.onSelectingType(code),
  })
  tabs = zv_tabpanel({
    cls: 'switch',
    tabs: types,
    onChange: tab => this.onSelectingType((tab as (typeof types)[0]).code),
  })
  agentGridRef = zv_dataview<AgentListEntry>({
    template: entry => this.entry(entry),
  })

  agentCode = zv_text({ name: 'agentCode', label: text.ENTER_AGENT_CODE, required: true, cls: 'code' })
  purpose = zv_label()
  agentDetailsForm = zv_form({
    cls: 'codeentry',
    items: [
      this.purpose,
      this.agentCode,
      zv_button({ text: text.GET_DETAILS, submit: true, cls: 'main', handler: () => void this.getDetails() }),
    ],
  })
  createagentbutton = zv_dock({
    items: [
      zv_button({
        icon: newAgent,
        text: text.Create_Agent_Access,
        cls: 'main',
        handler: () => this.createAgent(),
      }),
    ],
  })

  policySearchForm = zv_container({
    cls: 'agents',
    hidden: true,
    items: [
      this.agentclasification,
      this.tabs,
      this.agentDetailsForm,
      this.agentGridRef,
      this.createagentbutton,
    ],
  })
  /** The agent who was looked up stands in place of the list. */
  agentpanelview?: ReturnType<typeof agentform | typeof agentcontact>

  override items = [this.header, this.policySearchForm]

  private typed?: ReturnType<typeof keepTyped>

  override connectedCallback(): void {
    super.connectedCallback()
    void this.showStep()
    // The list comes anew: who has just been given access is now pending.
    addEventListener('popstate', () => router.hash === router.shown.route && changeView(createAgent()), {
      signal: this.signal,
    })
  }

  /** After a reload, and on the way back and on, that is what the manager had chosen. */
  private async showStep(): Promise<void> {
    const agentCode = chosenHere<Step>()?.agentCode
    const agent = agentCode && (await this.find(agentCode))
    if (agent) return this.show(agent)
    this.typed = keepTyped(this.agentDetailsForm)
    this.showType()
  }

  onSelectingType(code: string): void {
    this.type = typeOf(code)
    keepChosen({ type: code } satisfies Step)
    this.showType()
    if (!this.type.list) alert(text.INFORMATION, markup(text.ID_INFORMATION_BM))
  }

  private showType(): void {
    const { code, list } = this.type
    kept.set('SelectedType', code)
    this.policySearchForm.hidden = false
    this.agentclasification.set({ value: code })
    this.tabs.set({ active: types.indexOf(this.type) })
    this.purpose.set({ text: html`<h2>${list ? text.Create_Agent_Access : text.UPDATE_CONTACT}</h2>` })
    this.agentDetailsForm.hidden = !canAsk(this.type)
    this.createagentbutton.hidden = !canAsk(this.type) || !list
    this.agentDetailsForm.classList.toggle('open', !list)
    if (this.agentCode.value && !this.createagentbutton.hidden) this.openCodeEntry()
    // The list is what was asked for, even where a code that was typed before keeps its form open.
    if (list) kept.set('activeView', code)
    this.agentGridRef.hidden = !list
    if (list) this.load(list)
  }

  private async load(list: List): Promise<void> {
    const { ok, body } = await request<Record<List, AgentListEntry[]> & { status: unknown }>(
      this,
      configUrl.branchManager.BRANCH_MANAGER_CLASSIFIED_AGENTS,
      { method: 'GET', headers: jsonHeader, mask: true, signedIn: true },
    )
    const hasArrived = ok && Number(body.status) === 200
    this.agentGridRef.set({
      rows: hasArrived ? rowsOf(body[list]) : [],
      // A list that did not arrive is not an empty one.
      emptyText: hasArrived
        ? text.NO_AGENTS
        : failure(text.ID_LOGIN_GENERIC_TEXT, () => void this.load(list)),
    })
  }

  private entry({ name, agencyCode, doCode }: AgentListEntry): Content {
    const send = () => void this.onActionSendEmail(agencyCode)
    const button = html`<button type="button" class="resend" @click=${send}>${icon(resend)}${text.RESEND_EMAIL}</button>`
    return html`<span class="face" data-initials=${initials(name)}></span>
      <h3>${canAsk(this.type) ? opener(name, () => this.onAgentListTap(agencyCode)) : name}</h3>
      <p>${text.AGENCY_CODE} <b>${agencyCode}</b></p>
      <p>${text.DEV_OFFICER_CODE} <b>${doCode}</b></p>
      ${this.type.list === 'pendingUsers' ? button : ''}`
  }

  /** A tap on an agent who may be given access fills in the code. */
  private onAgentListTap(agencyCode: string) {
    this.openCodeEntry()
    this.agentCode.set({ value: String(agencyCode ?? '').trim() })
    // The list may be long.
    this.agentDetailsForm.scrollIntoView({ block: 'center' })
  }

  private async onActionSendEmail(agencyCode: string): Promise<void> {
    const { BRANCH_MANAGER_RESENDMAIL } = configUrl.branchManager
    if (agencyCode) sayResult(await askAbout(this, BRANCH_MANAGER_RESENDMAIL, agencyCode, jsonHeader))
  }

  createAgent(): void {
    this.openCodeEntry()
    this.agentCode.focus()
  }

  /** On a phone the code's form opens above the list; at a desk it stands beside it. */
  private openCodeEntry(): void {
    kept.set('activeView', 'Agent Access Creation')
    this.createagentbutton.hidden = true
    this.agentDetailsForm.classList.add('open')
  }

  async getDetails(): Promise<void> {
    const { value } = this.agentCode
    if (!value.trim()) return void say(text.AGENT_CODE_BLANK_TEXT)
    const agent = await this.find(value)
    if (!agent) return
    this.typed?.forget()
    // The browser's way back, too, leads to the list, and a reload to the agent again.
    history.pushState(null, '')
    keepChosen({ type: this.type.code, agentCode: value } satisfies Step)
    this.show(agent)
  }

  private async find(agentCode: string): Promise<AgentDetails | undefined> {
    const { BRANCH_MANAGER_AGENT_SIGN_UP, BRANCH_MANAGER_AGENT_CONTACT } = configUrl.branchManager
    const address = this.type.list ? BRANCH_MANAGER_AGENT_SIGN_UP : BRANCH_MANAGER_AGENT_CONTACT
    const reply = await askAbout(this, address, agentCode)
    const [agent] = rowsOf([reply.body.agentDetails])
    if (reply.ok && agent) return agent
    sayResult(reply)
  }

  private show(agent: AgentDetails): void {
    const { code: type, list } = this.type
    const onDone = () => history.back()
    // Whoever loads the page anew once the form is sent finds the list.
    const onSent = () => keepChosen({ type } satisfies Step)
    if (list) kept.set('activeView', 'agentSignUp')
    this.agentpanelview = list ? agentform({ onDone, onSent }) : agentcontact({ onDone })
    this.agentpanelview.show(agent)
    this.add(this.agentpanelview)
    this.policySearchForm.hidden = true
    this.header.set({ title: text.BRANCH_MANAGER_AGENT_DETAILS })
    takePlace(this)
  }
}

const initials = (name: string) =>
  String(name ?? '')
    .split(' ')
    .map(([letter]) => letter)
    .slice(0, 2)
    .join('')

export const createAgent = widget('createAgent', CreateAgentNew)
