/*
 * Shows how an agent's sold policies divide into active and lapsed ones, as rings with a legend
 * and as bars. The base class fetches the reply and passes it to `fill`, which sets the charts and
 * the legend or puts a text for missing data in place of the charts. The table `groups` ties
 * rings, legend and colours together, and its names are also the beginnings of the reply's
 * members. The button in the title and a click on the charts both lead to the list of the
 * policies.
 */
import barChart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import list from '@material-design-icons/svg/filled/list_alt.svg?raw'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_cartesian, zv_polarchart } from '#widgets/content/charts'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { agentRequest } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { whole } from './formats'
import './PolicyPersistency.css'
import type { PersistencyReply } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/**
 * A name is completed to the members of the reply: `lapsed` gives `lapsedPolicies` for the count
 * and `lapsedPoliciesPercentage` for its part. Rings and legend follow this order.
 */
const groups = [
  { name: 'total', title: text.TOTALPOLICIES, color: '#8496a8' },
  { name: 'active', title: text.ACTIVEPOLICIES, color: '#0b4a7a' },
  { name: 'lapsed', title: text.LAPSEDPOLICIES, color: '#a8480c' },
] as const
/**
 * Taken by position, so a change to the order of `groups` must be made here as well, or the bars
 * swap their colours.
 */
const [total, active, lapsed] = groups.map(({ color }) => color)

/** How many of the policies that the agent has sold are still in force. */
export class PolicyPersistency extends DashboardWidget<PersistencyReply> {
  override icon = barChart
  override tools = [
    zv_button({
      icon: list,
      tooltip: text.LABEL_TEXT_POLICIES,
      handler: () => this.onPolicyPersistencyDetails(),
    }),
  ]

  emptytext = zv_label({ text: text.DATANOTAVAILABLE, cls: 'nodata', hidden: true })
  policyPersistencyChart = zv_polarchart({ title: text.POLICYPERSISTENCY, start: -90, thickness: 12 })
  legends = zv_label()
  /**
   * The colours are given bar by bar, in the order in which `fill` sets the rows: active, lapsed,
   * total.
   */
  bars = zv_cartesian({
    title: text.NUMBER_OF_POLICIES,
    legend: 'none',
    category: 'name',
    valueTitle: text.NUMBER_OF_POLICIES,
    steps: 4,
    depth: 8,
    series: [{ field: 'count', title: '', color: [active, lapsed, total] }],
    markText: ({ row, value }) => `${row.name}: ${value}`,
    onTap: () => this.onPolicyPersistencyDetails(),
  })
  charts = zv_container({
    cls: 'charts',
    items: [zv_container({ cls: 'ring', items: [this.policyPersistencyChart, this.legends] }), this.bars],
  })

  override items = [this.emptytext, this.charts]

  constructor() {
    super()
    // The listener is on the container, so a click on the legend or between the charts counts as
    // well.
    this.charts.addEventListener('click', () => this.onPolicyPersistencyDetails())
  }

  protected override fetchFigures = () =>
    agentRequest<PersistencyReply>(this, configUrl.varnel.POLICYPERSISTENCY)

  protected override fill(reply: Partial<PersistencyReply>): void {
    // Inside `fill` these names are counts and hide the colours of the same names above.
    const [active, lapsed] = [whole(reply.activePolicies), whole(reply.lapsedPolicies)]
    // The total is added up here, not read from `totalPolicies`: 40 active and 10 lapsed make a
    // bar of 50. The legend shows the reply's own total.
    this.bars.set({
      rows: [
        { name: text.ACTIVE, count: active },
        { name: text.LAPSED, count: lapsed },
        { name: text.TOTAL, count: active + lapsed },
      ],
    })
    const inForce = reply.activePoliciesPercentage
    this.policyPersistencyChart.set({ rings: rings(reply), text: inForce ? `${inForce}%` : '' })
    // A total percentage that is missing, 0 or not a number hides both charts.
    const isEmpty = !Number(reply.totalPoliciesPercentage ?? 0)
    // The counts stand without a percentage, too.
    for (const chart of [this.policyPersistencyChart, this.bars]) chart.hidden = isEmpty
    this.emptytext.hidden = !isEmpty
    this.legends.set({ text: legend(reply) })
  }

  onPolicyPersistencyDetails(): void {
    router.redirectTo('agent/policypersistency')
  }
}

const rings = (reply: Partial<PersistencyReply>) =>
  groups.map(({ name, title, color }) => {
    // A ring needs a number from 0 up: a missing or unreadable percentage becomes 0, and so does a
    // negative one, while 92.5 stays.
    const percentage = Math.max(0, Number(reply[`${name}PoliciesPercentage`]) || 0)
    return { title, color, rest: '#e2edf6', percentage }
  })

/**
 * A percentage that is missing leaves out the sign, too, so that no lone % stands behind the
 * count.
 */
const part = (percentage?: string) => (percentage ? html`<small>${percentage}%</small>` : '')

/** The counts with their parts of all, once they are known. */
const legend = (reply: Partial<PersistencyReply>) =>
  reply.totalPolicies === undefined || reply.totalPolicies === null
    ? ''
    : html`<dl>
        ${groups.map(
          ({ name, title, color }) => html`<div style="border-color: ${color}">
            <dt>${title}</dt>
            <dd>${reply[`${name}Policies`]} ${part(reply[`${name}PoliciesPercentage`])}</dd>
          </div>`,
        )}
      </dl>`

export const policypersistency = widget('policypersistency', PolicyPersistency)
