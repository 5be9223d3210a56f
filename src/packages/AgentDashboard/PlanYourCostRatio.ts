/*
 * Sets an agent's actual figures beside fields for estimates, and shows an expected cost ratio and
 * bonus once every estimate is filled in. The reply is kept in the state `planyourcostratio`, from
 * which the labels of the form and the result read their texts. Calculating sends nothing and
 * works nothing out: it checks the fields and uncovers a result that the service has already
 * given. The table `actuals` drives both the form and its rules, so a figure added there gets its
 * field and its check together.
 */
import calendar from '@material-design-icons/svg/filled/event_available.svg?raw'
import check from '@material-design-icons/svg/outlined/check_box.svg?raw'
import { keepTyped } from '#core/forms/keepTyped'
import type { Model } from '#core/forms/rules'
import { validateForm } from '#core/forms/validateForm'
import { jsonHeader } from '#core/services/call'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { html, icon } from '#framework/markup'
import { state } from '#framework/state'
import { widget } from '#framework/widget'
import sample from '#public/Varnel/modern/resources/AgentDashboard/data/ibandcostratio.json'
import { zv_button } from '#widgets/content/button'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { zv_number } from '#widgets/fields/number'
import { zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { zv_fieldset } from '#widgets/layout/fieldset'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { Panel } from '#widgets/layout/panels'
import { postToFile } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { figures, sampleNote } from './figures'
import { toDashboard } from './toDashboard'
import './forms.css'
import './PlanYourCostRatio.css'
import type { CostRatio } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/** The actual figures, each with its caption and what is said when its estimate is missing. */
const actuals: [name: keyof CostRatio, caption: string, missing: string][] = [
  ['scheduledPremium', text.SCHEDULED_PREMIUM, text.SCHEDULED_PREMIUM_MISSING],
  ['qualifyingPremium', text.QUALIFYING_PREMIUM, text.QUALIFYING_PREMIUM_MISSING],
  ['projectedSalary', text.PROJECTED_SALARY, text.PROJECTED_SALARY_MISSING],
  ['otherExpences', text.OTHER_EXPENSES, text.OTHER_EXPENSES_MISSING],
]

/**
 * The keys must match the names of the number fields in the form: `scheduledPremium` gives
 * `scheduledPremiumEstimate` in both places. The only rule is that something has been entered.
 */
const PlanYourCostRatioModel: Model = Object.fromEntries(
  actuals.map(([name, , message]) => [`${name}Estimate`, [{ type: 'presence', message }]]),
)

/** Agents compare their figures with estimates of their own, and see the cost ratio and the bonus to expect. */
export class PlanYourCostRatio extends Panel {
  /**
   * It starts with an empty object, as the labels look up members in it before any reply has come.
   */
  planyourcostratio = state<{ figures: CostRatio }>({ figures: {} })

  /** Stands in place of figures that didn't arrive, and above those that are samples. */
  note = zv_label({ cls: 'note' })

  /**
   * Its text follows the figures even while it is hidden. Nothing here hides it again once it has
   * been shown.
   */
  calculateContRef = zv_label({
    cls: 'dashboardcard result',
    hidden: true,
    announced: true,
    bind: { text: () => this.result() },
  })

  /**
   * The form takes `calculateContRef` as one of its items, so that field has to be set above this
   * one: fields are set from top to bottom.
   */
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

  override items = [moderngenericheader({ title: text.PLAN_IB_RATIO }), this.note, this.planyourcostratioform]

  override connectedCallback(): void {
    super.connectedCallback()
    keepTyped(this)
    this.callServiceFunction()
  }

  /**
   * The note carries the busy sign and the outcome: a remark on samples or a failure with a way to
   * try again. Trying again runs all of this once more, and success brings the form back.
   */
  async callServiceFunction(): Promise<void> {
    showBusy(this.note, true)
    const { ok, body } = await postToFile<CostRatio>(this, 'ibandcostratio', { context: 'view' }, jsonHeader)
    showBusy(this.note, false)
    if (ok) restartTimer()
    const tryAgain = () => void this.callServiceFunction()
    this.note.set({ text: ok ? sampleNote(body, sample) : failure(text.FAILED, tryAgain) })
    // Without actual figures there is nothing to compare with, so the form goes and only the note
    // with its failure stays.
    this.planyourcostratioform.hidden = !ok
    // This happens after a failure, too. The labels read members of whatever is put here, so it
    // has to be an object.
    this.planyourcostratio.figures = body
  }

  /** The results came with the figures: the estimates only have to be there. */
  onCalculate(): void {
    // When an estimate is missing this stops, and the result stays as it was, hidden or shown.
    if (!validateForm(this.planyourcostratioform, PlanYourCostRatioModel)) return
    this.calculateContRef.hidden = false
    // It has to be visible first, as a hidden element has no place to scroll to. `nearest` moves
    // the page no further than needed.
    this.calculateContRef.scrollIntoView({ block: 'nearest' })
  }

  onTapBack(): void {
    toDashboard('AgentDashboard')
  }

  private result() {
    const { estimatedCostRatio, estimatedBasicIB } = this.planyourcostratio.figures
    // A figure that is missing or an empty text makes the whole line falsy, and `result` relies on
    // that.
    const line = (drawing: string, caption: string, figure?: string) =>
      figure && html`<p>${icon(drawing)}<span>${caption}</span><b>${figure}</b></p>`
    const lines = [
      line(calendar, text.ESTIMATED_COST_RATIO, estimatedCostRatio),
      line(check, text.ESTIMATED_BASIC_IB, estimatedBasicIB),
    ]
    // One figure is enough: with only the bonus there, its line and the small print show. With
    // neither, the text for missing data takes their place.
    return lines.some(Boolean)
      ? html`${lines}<small>${text.NOT_FROM_ESTIMATES}</small>`
      : text.DATANOTAVAILABLE
  }
}

export const planyourcostratio = widget('planyourcostratio', PlanYourCostRatio)
