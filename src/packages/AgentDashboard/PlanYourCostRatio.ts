import calendar from '@material-design-icons/svg/filled/event_available.svg?raw'
import check from '@material-design-icons/svg/outlined/check_box.svg?raw'
import type { Model } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import { html, icon } from '#framework/markup'
import { state } from '#framework/state'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_number } from '#widgets/fields/number'
import { zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { zv_fieldset } from '#widgets/layout/fieldset'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { Panel } from '#widgets/layout/panels'
import { postToFile } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { figures } from './figures'
import { toDashboard } from './toDashboard'
import './forms.css'
import './PlanYourCostRatio.css'

const text = locale.getConfigs(agentdashboardlocale)

interface CostRatio {
  scheduledPremium?: string
  qualifyingPremium?: string
  projectedSalary?: string
  otherExpences?: string
  estimatedCostRatio?: string
  estimatedBasicIB?: string
}

/** The actual figures, each with its caption and what is said when its estimate is missing. */
const actuals: [name: keyof CostRatio, caption: string, missing: string][] = [
  ['scheduledPremium', text.SCHEDULED_PREMIUM, text.SCHEDULED_PREMIUM_MISSING],
  ['qualifyingPremium', text.QUALIFYING_PREMIUM, text.QUALIFYING_PREMIUM_MISSING],
  ['projectedSalary', text.PROJECTED_SALARY, text.PROJECTED_SALARY_MISSING],
  ['otherExpences', text.OTHER_EXPENSES, text.OTHER_EXPENSES_MISSING],
]

const PlanYourCostRatioModel: Model = Object.fromEntries(
  actuals.map(([name, , message]) => [`${name}Estimate`, [{ type: 'presence', message }]]),
)

/** Agents compare their figures with estimates of their own, and see the cost ratio and the bonus to expect. */
export class PlanYourCostRatio extends Panel {
  planyourcostratio = state<{ figures: CostRatio }>({ figures: {} })

  calculateContRef = zv_label({
    cls: 'dashboardcard result',
    hidden: true,
    bind: { text: () => this.result() },
  })

  planyourcostratioform = zv_form({
    items: [
      ...actuals.map(([name, caption]) =>
        zv_fieldset({
          label: caption,
          cls: 'dashboardcard estimate',
          items: [
            zv_label({
              bind: { text: () => figures([[text.ACTUALS, this.planyourcostratio.figures[name]]]) },
            }),
            zv_number({ name: `${name}Estimate`, label: text.ENTER_YOUR_ESTIMATE }),
          ],
        }),
      ),
      this.calculateContRef,
      zv_dock({
        items: [
          zv_button({ text: text.CALCULATE, cls: 'main', submit: true, handler: () => this.onCalculate() }),
        ],
      }),
    ],
  })

  override items = [moderngenericheader({ title: text.PLAN_IB_RATIO }), this.planyourcostratioform]

  override connectedCallback(): void {
    super.connectedCallback()
    this.callServiceFunction()
  }

  async callServiceFunction(): Promise<void> {
    const { ok, body } = await postToFile<CostRatio>(this, 'ibandcostratio', { context: 'view' })
    if (!ok) return toast(text.FAILED)
    restartTimer()
    this.planyourcostratio.figures = body
  }

  /** The results came with the figures: the estimates only have to be there. */
  onCalculate(): void {
    if (!validateForm(this.planyourcostratioform, PlanYourCostRatioModel)) return
    this.calculateContRef.hidden = false
    this.calculateContRef.scrollIntoView({ block: 'nearest' })
  }

  onTapBack(): void {
    toDashboard('AgentDashboard')
  }

  private result() {
    const { estimatedCostRatio, estimatedBasicIB } = this.planyourcostratio.figures
    return html`<p>${icon(calendar)}<span>${text.ESTIMATED_COST_RATIO}</span><b>${estimatedCostRatio}</b></p>
      <p>${icon(check)}<span>${text.ESTIMATED_BASIC_IB}</span><b>${estimatedBasicIB}</b></p>`
  }
}

export const planyourcostratio = widget('planyourcostratio', PlanYourCostRatio)
