import { isValid } from '#core/forms/form'
import type { Model } from '#core/forms/rules'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_number } from '#widgets/fields/number'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { financialYears } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import './forms.css'

const text = locale.getConfigs(agentdashboardlocale)

const numberOfPolicies = text.Policies_Range_Text
const rupees = /^\d+\.?\d+$/

const TargetSetAndModified: Model = {
  numberOfPolicies: [
    { type: 'presence', message: text.Policies_Blank_Text },
    { type: 'length', min: 1, max: 5, bothMessage: numberOfPolicies },
    { type: 'range', min: 1, max: 10_000, bothMessage: numberOfPolicies },
    { type: 'format', matcher: /^\d+(\.\d\d?)?$/, message: text.Policies_Invalid_Text },
  ],
  commission: [
    { type: 'presence', message: text.Commission_Blank_Text },
    { type: 'length', min: 5, max: 9, bothMessage: text.Commission_MinLength_Text },
    { type: 'range', min: 0, max: 100_000_000, bothMessage: text.Commission_MaxLength_Text },
    { type: 'format', matcher: rupees, message: text.Commission_Invalid_Text },
  ],
  premium: [
    { type: 'presence', message: text.Premium_Blank_Text },
    { type: 'length', min: 3, max: 9, bothMessage: text.Premium_MinLength_Text },
    { type: 'range', min: 0, max: 100_000_000, bothMessage: text.Premium_MaxLength_Text },
    { type: 'format', matcher: rupees, message: text.Premium_Invalid_Text },
  ],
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

  async onSave(): Promise<void> {
    const form = this.targetSetAndModifiedForm
    if (!isValid(form, TargetSetAndModified)) return
    const { numberOfPolicies, premium, commission } = form.values
    const year = Number(financialYears()[1].value)
    const { status, body } = await request<{ status: unknown }>(this, configUrl.varnel.TARGET_SETANDMODIFY, {
      headers: jsonHeader,
      body: {
        targetPolicies: String(numberOfPolicies),
        targetPreAmt: String(premium),
        targetFirstYearComm: String(commission),
        financialYear: `${year}-${year + 1}`,
      },
      signedIn: true,
      mask: true,
    })
    // What wasn't saved stays in the form.
    if (status < 200 || status >= 300 || Number(body.status) === 404)
      return toast(text.Target_Set_Failure_msg)
    router.redirectTo('agent/dashboard')
    toast(text.Target_Set_Success_msg)
  }

  onTapBack(): void {
    router.redirectTo('agent/dashboard')
  }
}

export const targetsetandmodifiedpolicies = widget(
  'targetsetandmodifiedpolicies',
  TargetSetAndModifiedPolicies,
)
