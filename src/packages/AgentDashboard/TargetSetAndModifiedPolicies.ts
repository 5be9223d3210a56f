/*
 * Lets agents enter three targets, checks them and sends them to the service. onSave goes on to
 * save only when the form keeps the rules of the model, and the page is covered until the answer
 * is there. A failure leaves the form as it is; a success drops what was kept of the typing and
 * goes back to the dashboard, or refreshes the widgets there if the user has already left.
 */
import { financialYearOf } from '#core/formats/dates'
import { isValid } from '#core/forms/form'
import { keepTyped } from '#core/forms/keepTyped'
import type { Model, Rule } from '#core/forms/rules'
import { covered } from '#core/pages/mask'
import { isSuccess, jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { session } from '#core/session/endSession'
import { locale } from '#core/texts/locale'
import type { Component } from '#framework/Component'
import { findType } from '#framework/find'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_number } from '#widgets/fields/number'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { agentdashboardlocale } from './agentdashboardlocale'
import type { TargetSetRequest } from './serviceTypes'
import { toDashboard } from './toDashboard'
import './forms.css'

const text = locale.getConfigs(agentdashboardlocale)

/** What shows the targets, here and at home. */
type Figures = Component & { load(): void }

/** An amount in rupees, within its limits. */
const amount = (name: 'Commission' | 'Premium', min: number): Rule[] => [
  { type: 'presence', message: text[`${name}_Blank_Text`] },
  {
    type: 'range',
    min,
    max: 100_000_000,
    minOnlyMessage: text[`${name}_MinLength_Text`],
    maxOnlyMessage: text[`${name}_MaxLength_Text`],
  },
  { type: 'format', matcher: /^\d+\.?\d+$/, message: text[`${name}_Invalid_Text`] },
]

/**
 * The keys have to be the names of the form's fields. A commission may be from 10,000 to
 * 100,000,000, a premium from 100 to the same upper limit; these have a message for each end,
 * while the number of policies has one for both.
 */
const TargetSetAndModified: Model = {
  numberOfPolicies: [
    { type: 'presence', message: text.Policies_Blank_Text },
    { type: 'range', min: 1, max: 10_000, bothMessage: text.Policies_Range_Text },
    { type: 'format', matcher: /^\d+(\.\d\d?)?$/, message: text.Policies_Invalid_Text },
  ],
  commission: amount('Commission', 10_000),
  premium: amount('Premium', 100),
}

/** Where agents set what they want to reach this financial year. */
export class TargetSetAndModifiedPolicies extends Container {
  targetSetAndModifiedForm = zv_form({
    items: [
      zv_container({
        cls: 'dashboardcard',
        items: [
          zv_number({ name: 'numberOfPolicies', label: text.PoliciesTarget, required: true }),
          zv_number({ name: 'commission', label: text.FirstYearCommissionTitle, required: true }),
          zv_number({ name: 'premium', label: text.FirstPremiumTitle, required: true }),
        ],
      }),
      zv_dock({
        items: [
          zv_button({ text: text.Cancel, cls: 'second', handler: () => this.onTapBack() }),
          zv_button({ text: text.Save, cls: 'main', submit: true, handler: () => this.onSave() }),
        ],
      }),
    ],
  })

  override items = [moderngenericheader({ title: text.TargetSetTitle }), this.targetSetAndModifiedForm]

  /**
   * Set when the form joins the page, and held because save has to tell it to forget.
   */
  private typed?: ReturnType<typeof keepTyped>

  override connectedCallback(): void {
    super.connectedCallback()
    this.typed = keepTyped(this)
  }

  async onSave(): Promise<void> {
    // With a field that breaks a rule nothing is sent.
    if (isValid(this.targetSetAndModifiedForm, TargetSetAndModified)) await covered(this, this.save())
  }

  /** Whoever goes back meanwhile is told all the same what has become of the targets. */
  private async save(): Promise<void> {
    const { numberOfPolicies, premium, commission } = this.targetSetAndModifiedForm.values
    // The service wants both calendar years that the financial year touches: 2026 is sent as
    // 2026-2027.
    const year = financialYearOf(new Date())
    // The session asks, not this screen, so the answer is still dealt with after the user has
    // left. A status of 400 or more within the body is a failure even if the call itself
    // succeeded; a body without a status becomes NaN, which is not.
    const { status, body } = await request<{ status: unknown }>(
      session(),
      configUrl.varnel.TARGET_SETANDMODIFY,
      {
        headers: jsonHeader,
        body: {
          targetPolicies: String(numberOfPolicies),
          targetPreAmt: String(premium),
          targetFirstYearComm: String(commission),
          financialYear: `${year}-${year + 1}`,
        } satisfies TargetSetRequest,
        signedIn: true,
      },
    )
    // What wasn't saved stays in the form.
    if (!isSuccess(status) || Number(body.status) >= 400) return toast(text.Target_Set_Failure_msg)
    // Comes after the check for failure, since the typed values are still needed if the user has
    // to try again.
    this.typed?.forget()
    // Going back would pull a user who has already left away from another page. In that case the
    // two widgets load again instead, if they are there at all.
    if (this.isConnected) this.onTapBack()
    // What was opened before the targets were saved shows the earlier ones.
    else for (const type of ['businessperformance', 'firstpremium']) findType<Figures>(type)?.load()
    toast(text.Target_Set_Success_msg)
  }

  onTapBack(): void {
    // Serves Cancel as well as a successful save. Cancel doesn't make the form forget what was
    // typed.
    toDashboard('agent/dashboard')
  }
}

export const targetsetandmodifiedpolicies = widget(
  'targetsetandmodifiedpolicies',
  TargetSetAndModifiedPolicies,
)
