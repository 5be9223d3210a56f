/*
 * Shows an agent's yearly incentive figures as captioned rows, followed by a list of advice worked
 * out from them. Each time the panel is put on the page it asks for the first page of its data
 * file, and the reply replaces the whole text of one label, `summary`. Until then that label holds
 * the captions alone, and after a failure it holds a message with a way to try again. `show` puts
 * the text together from three tables of captions and from `advice`, which picks its lines by the
 * figures and today's month.
 */
import check from '@material-design-icons/svg/filled/check.svg?raw'
import star from '@material-design-icons/svg/filled/star.svg?raw'
import { filled } from '#core/forms/ruleTexts'
import { jsonHeader } from '#core/services/call'
import { hasValue } from '#core/services/rowsOf'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { type Content, html, icon } from '#framework/markup'
import { widget } from '#framework/widget'
import sample from '#public/Varnel/modern/resources/AgentDashboard/data/performancesummary.json'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { Panel } from '#widgets/layout/panels'
import { agentRequest, dataFile, firstPage } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { figures, isSample, sampleNote } from './figures'
import { toDashboard } from './toDashboard'
import './PerformanceSummary.css'
import type { Performance } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)
/** How the agents of both years stand in one line. */
const { bothYears } = locale.getConfigs({
  IN_En: { bothYears: '{0}.>{1}{2}.>{3}' },
  IN_Hi: { bothYears: '{0}: {1}, {2}: {3}' },
})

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
/**
 * The keys of these tables are members of the reply, and their order is the order on the screen. A
 * new figure needs only a line here, as long as `Performance` has the member.
 */
const lapsation = { lapsationNumber: text.NUMBER, lapsationPremium: text.Premium }
const others = {
  basicIBLoss: text.Basic_IB_Loss_dueto_lapse,
  numberOfRuralAgents: text.Number_of_rural_Agents,
  numberOfNewActiveAgents: text.Number_of_New_Active_Agents,
}

/** The agent's incentive figures of the last and the current year, and what would raise them. */
export class PerformanceSummary extends Panel {
  /**
   * Without a summary, `rows` gives the captions with no figures, so the layout is there before
   * the reply.
   */
  summary = zv_label({ text: rows(captions) })
  override items = [moderngenericheader({ title: text.PERFORMANCE_SUMMARY }), this.summary]

  override connectedCallback(): void {
    super.connectedCallback()
    this.callServiceFunction()
  }

  async callServiceFunction(): Promise<void> {
    showBusy(this.summary, true)
    const { ok, body } = await agentRequest<Performance>(this, dataFile('performancesummary') + firstPage, {
      headers: jsonHeader,
      ownStatus: true,
    })
    showBusy(this.summary, false)
    // Only a good reply restarts the session timer. A failed one leaves it running as it was.
    if (ok) restartTimer()
    const tryAgain = () => void this.callServiceFunction()
    this.summary.set({ text: ok ? this.show(body) : failure(text.FAILED, tryAgain) })
  }

  onTapBack(): void {
    toDashboard('AgentDashboard')
  }

  private show(summary: Performance): Content {
    // The line with the star needs a count above 0. A missing count becomes NaN, which is not
    // above 0, so the line stays away.
    return html`${sampleNote(summary, sample)} ${rows(captions, summary)}
      <section>
        <h3>${text.Year_Lapsation}</h3>
        ${rows(lapsation, summary)}
      </section>
      ${rows(others, summary)}
      <ul>
        ${advice(summary).map(line => html`<li>${icon(check)}<span>${line}</span></li>`)}
        ${
          Number(summary.numberOfRuralAgents) > 0
            ? html`<li class="best">${icon(star)}<span>${text.PERFORMANCE_SUM_TEXT7}</span></li>`
            : ''
        }
      </ul>`
  }
}

/**
 * A member that the summary lacks is passed on as undefined next to its caption, so its row is not
 * dropped here.
 */
const rows = (captions: Partial<Record<keyof Performance, string>>, summary: Performance = {}) =>
  figures(Object.entries(captions).map(([name, caption]) => [caption, summary[name as keyof Performance]]))

/** What can still be done for the bonus, and what has been. Each line stands only where the figures bear it out. */
function advice(summary: Performance): string[] {
  const { lastYearAgentsInforce: lastAgents, currentYearAgentsInforce: agents } = summary
  // From April to March, the current month included.
  const monthsLeft = 12 - ((new Date().getMonth() + 9) % 12)
  // The bonus is cut unless premiums grow by a tenth.
  const { lastYearPremiumIncome: last, currentYearSYYPI: now } = summary
  // With 100000 last year and 90000 now, 110000 is the goal and 20000 is still to come. Once the
  // goal is reached the result is 0 or less, and a figure that is missing gives 0: either way the
  // line about growth falls out below.
  const growth = hasValue(last) && hasValue(now) ? Math.round(Number(last) * 1.1 - Number(now)) : 0
  // Nobody tells the page where the benchmark lies.
  const hasCrossed = isSample(summary, sample)
  // Each text stands beside the condition that lets it show, and the order here is the order on
  // the screen. `monthsLeft` is 12 in April, as (3 + 9) % 12 is 0, and 1 in March, as (2 + 9) % 12
  // is 11. The line on agents needs the figures of both years.
  const lines: [holds: unknown, line: string][] = [
    [true, filled(text.PERFORMANCE_SUM_TEXT1, monthsLeft)],
    [growth > 0, `${text.PERFORMANCE_SUM_TEXT2_SUB1} ${growth} ${text.PERFORMANCE_SUM_TEXT2_SUB2}`],
    [
      lastAgents && agents,
      filled(bothYears, text.PERFORMANCE_SUM_TEXT3_LY, lastAgents, text.PERFORMANCE_SUM_TEXT3_CY, agents),
    ],
    [true, text.PERFORMANCE_SUM_TEXT4],
    [hasCrossed, text.PERFORMANCE_SUM_TEXT5],
    [hasCrossed, text.PERFORMANCE_SUM_TEXT6],
  ]
  // The texts are all built before this, even those that are dropped, so building one must not
  // fail when its figures are missing.
  return lines.filter(([holds]) => holds).map(([, line]) => line)
}

/**
 * This has to stay below `rows` and the tables: the fields of the class read them when a panel is
 * made, and a const can't be read before its line has run.
 */
export const performancesummary = widget('performancesummary', PerformanceSummary)
