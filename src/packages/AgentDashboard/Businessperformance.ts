import add from '@material-design-icons/svg/filled/add.svg?raw'
import barChart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import { currencyFormatWithoutDecimal } from '#core/formats/amounts'
import { jsonHeader, type Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { isOffLineAccess } from '#core/services/offLineAccess'
import { locale } from '#core/texts/locale'
import { type Content, html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { agentRequest, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { figures } from './figures'
import { amount, whole } from './formats'
import './Businessperformance.css'

const text = locale.getConfigs(agentdashboardlocale)

interface Targets {
  targetedPolicies: unknown
  targetPreAmt: unknown
  targetFirstYearComm: unknown
  targetedAchievedPolicies: unknown
  targetAchievedFirstYearPrem: unknown
  targetAchievedFirstYearComm: unknown
}

interface TargetsReply {
  status: unknown
  agentTargetDetails: Targets | Targets[]
}

/** What the agent wants to reach this year, what has been reached, and what is left to do. */
export class Businessperformance extends DashboardWidget<TargetsReply> {
  override title = text.BP_TITLE
  override icon = barChart
  cards = zv_label({ cls: 'targets', text: this.showTargets() })

  override items = [
    zv_button({
      icon: add,
      text: text.TargetSetTitle,
      cls: 'second',
      handler: () => this.onTargetSetAndModified(),
    }),
    this.cards,
  ]

  protected override ask = () =>
    agentRequest<TargetsReply>(this, configUrl.varnel.BUSINESS_PERFORMANCE, { headers: jsonHeader })

  protected override fill({ agentTargetDetails }: Partial<TargetsReply>): void {
    const targets = rowsOf([agentTargetDetails ?? []].flat()).at(-1)
    if (targets) this.cards.set({ text: this.showTargets(targets) })
  }

  protected override fail({ body }: Reply<TargetsReply>): void {
    isOffLineAccess(body)
  }

  onTargetSetAndModified(): void {
    router.redirectTo('agent/targetSetAndModified')
  }

  private showTargets(targets?: Targets): Content {
    const set = [targets?.targetPreAmt, targets?.targetedPolicies, targets?.targetFirstYearComm].map(whole)
    const achieved = [
      targets?.targetAchievedFirstYearPrem,
      targets?.targetedAchievedPolicies,
      targets?.targetAchievedFirstYearComm,
    ].map(whole)
    const left = set.map((target, at) => Math.max(0, target - achieved[at]))

    const card = (title: string, [premium, policies, commission]: number[]) => html`<h3>${title}</h3>
      ${figures([
        [text.FirstPremiumTitle, targets && amount(premium, currencyFormatWithoutDecimal)],
        [text.PoliciesTitle, targets && amount(policies, String)],
        [text.FirstYearCommissionTitle, targets && amount(commission, currencyFormatWithoutDecimal)],
      ])}`
    return html`<section>${card(text.TargetSetTitle, set)}</section>
      <a href="#agent/businessperformance">${card(text.TargetAchievedTitle, achieved)}</a>
      <section>${card(text.TargetBalanceTitle, left)}</section>`
  }
}

export const businessperformance = widget('businessperformance', Businessperformance)
