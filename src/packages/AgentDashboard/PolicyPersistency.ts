import barChart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_cartesian, zv_polarchart } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { agentRequest } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { whole } from './formats'
import './PolicyPersistency.css'

const text = locale.getConfigs(agentdashboardlocale)

/** How many policies there are, and their part of all. The percentages are shown as they were sent. */
interface PersistencyReply {
  totalPolicies: number
  activePolicies: number
  lapsedPolicies: number
  totalPoliciesPercentage: string
  activePoliciesPercentage: string
  lapsedPoliciesPercentage: string
}

const groups = [
  { name: 'total', title: text.TOTALPOLICIES, color: text.TOTALPOLICIES_COLOR_1 },
  { name: 'active', title: text.ACTIVEPOLICIES, color: text.ACTIVEPOLICIES_COLOR_1 },
  { name: 'lapsed', title: text.LAPSEDPOLICIES, color: text.LAPSEDPOLICIES_COLOR_1 },
] as const

/** How many of the policies that the agent has sold are still in force. */
export class PolicyPersistency extends DashboardWidget<PersistencyReply> {
  override title = text.POLICYPERSISTENCY
  override icon = barChart

  emptytext = zv_label({ text: text.DATANOTAVAILABLE, cls: 'nodata', hidden: true })
  policyPersistencyChart = zv_polarchart({ title: text.POLICYPERSISTENCY, start: 0, rings: rings() })
  bars = zv_cartesian({
    title: 'Number Of Policies',
    legend: 'none',
    category: 'name',
    categoryTitle: 'Policies',
    categoryTurn: -45,
    valueTitle: 'Number Of Policies',
    valueLabel: count => count.toFixed(2),
    steps: 15,
    depth: 12,
    series: [{ field: 'count', title: '', color: ['#3EA1FB', '#FF7206', '#0047b3'] }],
    markText: ({ row, value }) => `${row.name}: ${value}`,
    onTap: () => this.onPolicyPersistencyDetails(),
  })
  charts = zv_container({ cls: 'charts', items: [this.policyPersistencyChart, this.bars] })
  legends = zv_label()

  override items = [this.emptytext, this.charts, this.legends]

  constructor() {
    super()
    this.policyPersistencyChart.style.setProperty('--ink', text.POLICY_PERSISTENCY_TEXT_COLOR ?? '')
    this.charts.addEventListener('click', () => this.onPolicyPersistencyDetails())
  }

  protected override ask = () => agentRequest<PersistencyReply>(this, configUrl.varnel.POLICYPERSISTENCY)

  protected override fill(reply: Partial<PersistencyReply>): void {
    const [active, lapsed] = [whole(reply.activePolicies), whole(reply.lapsedPolicies)]
    this.bars.set({
      rows: [
        { name: 'Active', count: active },
        { name: 'Lapsed', count: lapsed },
        { name: 'Total', count: active + lapsed },
      ],
    })
    this.policyPersistencyChart.set({ rings: rings(reply) })
    const isEmpty = !Number(reply.totalPoliciesPercentage ?? 0)
    this.charts.hidden = isEmpty
    this.emptytext.hidden = !isEmpty
    this.legends.set({ text: legend(reply) })
  }

  onPolicyPersistencyDetails(): void {
    router.redirectTo('agent/policypersistency')
  }
}

/** Before the figures are there, the rings stand half closed, without a number. */
function rings(reply?: Partial<PersistencyReply>) {
  return groups.map(({ name, title, color }) => {
    const percentage = reply ? (reply[`${name}PoliciesPercentage`] ?? 0) : 50
    const text = reply ? `${percentage}%` : ''
    return { title, color, rest: '#072D50', percentage: Math.max(0, Number(percentage) || 0), text }
  })
}

/** The counts, once they are known. */
const legend = (reply: Partial<PersistencyReply>) =>
  reply.totalPolicies === undefined || reply.totalPolicies === null
    ? ''
    : html`<ul class="chartlegend">
        ${groups.map(({ name, title, color }) => html`<li style="--color: ${color}">${title}<b>${reply[`${name}Policies`]}</b></li>`)}
      </ul>`

export const policypersistency = widget('policypersistency', PolicyPersistency)
