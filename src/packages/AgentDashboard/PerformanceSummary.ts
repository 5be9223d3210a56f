import check from '@material-design-icons/svg/filled/check.svg?raw'
import star from '@material-design-icons/svg/filled/star.svg?raw'
import { jsonHeader, request } from '#core/services/call'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import { type Content, html, icon } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { Panel } from '#widgets/layout/panels'
import { dataFile } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { figures } from './figures'
import { toDashboard } from './toDashboard'
import './PerformanceSummary.css'

const text = locale.getConfigs(agentdashboardlocale)

/** The figures of the file, by what stands above each. */
const captions = {
  lastYearPremiumIncome: text.LAST_YEAR_SCH_PRE_INC,
  lastYearCostRatio: text.LAST_YEAR_COST_RATIO,
  lastYearIB: text.LAST_YEAR_IB,
  currentYearSYYPI: text.Current_Year_SYYPI,
  currentYearGradedPremium: text.Current_Year_Graded_Prm,
  currentYearQFYPI: text.Current_Year_QFYPI,
  currentYearCostRatio: text.Current_Year_Cost_Ratio,
  currentYearBasicIB: text.Current_Year_Basic_IB,
  projectedSalary: text.Projected_Salary,
  otherExpenses: text.Other_Expenses,
  currentYearAgentsInforce: text.Current_Year_Agents_in_force,
  lastYearAgentsInforce: text.Last_Year_Agents_in_force,
  currentYearAgentsNetAddition: text.Current_Year_Agents_Net_Addition,
  premiumUnderSpecialPlans: text.Sch_Prm_under_spl_plans,
}
const lapsation = { lapsationNumber: text.NUMBER, lapsationPremium: text.Premium }
const others = {
  basicIBLoss: text.Basic_IB_Loss_dueto_lapse,
  numberOfRuralAgents: text.Number_of_rural_Agents,
  numberOfNewActiveAgents: text.Number_of_New_Active_Agents,
}

type Summary = Partial<Record<keyof typeof captions | keyof typeof lapsation | keyof typeof others, string>>

/** The agent's incentive figures of the last and the current year, and what would raise them. */
export class PerformanceSummary extends Panel {
  summary = zv_label({ text: this.show({}) })
  override items = [moderngenericheader({ title: text.PERFORMANCE_SUMMARY }), this.summary]

  override connectedCallback(): void {
    super.connectedCallback()
    this.callServiceFunction()
  }

  async callServiceFunction(): Promise<void> {
    const { ok, body } = await request<Summary>(this, dataFile('performancesummary'), {
      method: 'GET',
      headers: jsonHeader,
      signedIn: true,
    })
    if (!ok) return toast(text.FAILED)
    restartTimer()
    this.summary.set({ text: this.show(body) })
  }

  onTapBack(): void {
    toDashboard('AgentDashboard')
  }

  private show(summary: Summary): Content {
    const rows = (captions: Partial<Record<keyof Summary, string>>) =>
      figures(Object.entries(captions).map(([name, caption]) => [caption, summary[name as keyof Summary]]))
    const { lastYearAgentsInforce, currentYearAgentsInforce } = summary
    const advice = [
      `5 ${text.PERFORMANCE_SUM_TEXT1}`,
      `${text.PERFORMANCE_SUM_TEXT2_SUB1} 9029993 ${text.PERFORMANCE_SUM_TEXT2_SUB2}`,
      html`${text.PERFORMANCE_SUM_TEXT3_LY}.>${lastYearAgentsInforce}${text.PERFORMANCE_SUM_TEXT3_CY}.>${currentYearAgentsInforce}`,
      text.PERFORMANCE_SUM_TEXT4,
      text.PERFORMANCE_SUM_TEXT5,
      text.PERFORMANCE_SUM_TEXT6,
    ]
    return html`${rows(captions)}
      <section>
        <h3>${text.Year_Lapsation}</h3>
        ${rows(lapsation)}
      </section>
      ${rows(others)}
      <ul>
        ${advice.map(line => html`<li>${icon(check)}<span>${line}</span></li>`)}
        <li class="best">${icon(star)}<span>${text.PERFORMANCE_SUM_TEXT7}</span></li>
      </ul>`
  }
}

export const performancesummary = widget('performancesummary', PerformanceSummary)
