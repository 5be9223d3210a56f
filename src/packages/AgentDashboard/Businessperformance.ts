/*
 * Shows three yearly targets of the agent, each with the share reached, a bar, and the figures for
 * reached, left and set. The sections stand there without values from the start; when a reply
 * comes, fill draws them again with its last record. Both times showTargets pairs each target with
 * what was achieved, and the function target does the sums. Two buttons lead on to the details and
 * to the screen for setting targets.
 */
import add from '@material-design-icons/svg/filled/add.svg?raw'
import barChart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import { currencyFormatWithoutDecimal } from '#core/formats/amounts'
import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { type Content, html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { yearBar, yearNote } from '#widgets/content/yearBar'
import { agentRequest, recordsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { figures } from './figures'
import { amount, whole } from './formats'
import './Businessperformance.css'
import type { Targets, TargetsReply } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/** What the agent wants to reach this year, what has been reached, and what is left to do. */
export class Businessperformance extends DashboardWidget<TargetsReply> {
  override icon = barChart
  /**
   * Runs while the fields are being set up, so showTargets must not read fields that are declared
   * further down. Without an argument it gives the headings with no percentage or bar.
   */
  targets = zv_label({ cls: 'targets', text: this.showTargets() })

  override items = [zv_label({ text: yearNote() }), this.targets]
  override actions = [
    zv_button({
      text: text.TargetAchievedTitle,
      cls: 'second',
      handler: () => router.redirectTo('agent/businessperformance'),
    }),
    zv_button({
      icon: add,
      text: text.TargetSetTitle,
      cls: 'second',
      handler: () => this.onTargetSetAndModified(),
    }),
  ]

  protected override fetchFigures = () =>
    agentRequest<TargetsReply>(this, configUrl.varnel.BUSINESS_PERFORMANCE, { headers: jsonHeader })

  protected override fill({ agentTargetDetails }: Partial<TargetsReply>): void {
    // Only the last record counts. If there is none, the sections stay as they are.
    const targets = recordsOf(agentTargetDetails).at(-1)
    if (targets) this.targets.set({ text: this.showTargets(targets) })
  }

  onTargetSetAndModified(): void {
    router.redirectTo('agent/targetSetAndModified')
  }

  /**
   * The order within each pair matters: what is set comes first, what is achieved second.
   */
  private showTargets(targets?: Targets): Content {
    const rupees = currencyFormatWithoutDecimal
    return [
      target(
        text.FirstPremiumTitle,
        rupees,
        targets && [targets.targetPreAmt, targets.targetAchievedFirstYearPrem],
      ),
      target(
        text.PoliciesTitle,
        String,
        targets && [targets.targetedPolicies, targets.targetedAchievedPolicies],
      ),
      target(
        text.FirstYearCommissionTitle,
        rupees,
        targets && [targets.targetFirstYearComm, targets.targetAchievedFirstYearComm],
      ),
    ]
  }
}

/** One of the targets. */
function target(
  title: string,
  format: (value: unknown) => string,
  values?: [set: unknown, achieved: unknown],
): Content {
  // Without values both are undefined, and comparing undefined with a number is false, so no
  // percentage is worked out. The same test keeps a target of 0 from being divided by.
  const [set, achieved] = values?.map(whole) ?? []
  // Rounded down: a target that isn't reached never reads 100%.
  const percentage = set > 0 && achieved >= 0 ? Math.floor((achieved / set) * 100) : undefined
  // With 200 set and 150 achieved this reads 75% and a balance of 50. With 250 achieved it reads
  // 125%, while the balance stops at 0 rather than turning negative.
  return html`<section>
    <h3>${title}</h3>
    ${percentage === undefined ? '' : html`<span class="answer">${percentage}%</span>${yearBar(percentage)}`}
    ${figures([
      [text.TargetAchievedTitle, values && amount(achieved, format)],
      [text.TargetBalanceTitle, values && amount(Math.max(0, set - achieved), format)],
      [text.TargetSetTitle, values && amount(set, format)],
    ])}
  </section>`
}

export const businessperformance = widget('businessperformance', Businessperformance)
