/*
 * Shows the total income and its components for a period that the user chooses. One reply brings
 * both periods: fill keeps it, and setIncomeInfo draws the chosen one, both when a reply comes and
 * when the choice changes. Before the first reply the captions stand there without amounts.
 */
import description from '@material-design-icons/svg/filled/description.svg?raw'
import { configUrl } from '#core/services/config'
import { restartTimer } from '#core/session/sessionTimer'
import { locale } from '#core/texts/locale'
import type { Content } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { zv_segmentedbutton } from '#widgets/fields/radio'
import { agentRequest } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { figures } from './figures'
import { amount } from './formats'
import './VuzaIncomeBreakup.css'
import type { Income, IncomeReply } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

const total = { totalIncome: text.TOTAL_INCOME }
/**
 * The keys are the members of the service's income, and their order is that of the captions on the
 * page.
 */
const components = {
  directCommission: text.DIRECT_COMMISSION,
  overridingCommission: text.OVERRIDING_COMMISSION,
  activationAllowance: text.ACTIVATION_ALLOWANCE,
  productivityAllowance: text.PRODUCTIVITY_ALLOWANCE,
  trainingMentorshipAllowance: text.TRAINING_N_MENTORSHIP_ALLOWANCE,
  supervisorAgentMDRTMember: text.SUPERVISORY_MDRT_MEMBER,
  brigadeAllowance: text.BRIGADE_ALLOWANCE,
  clubMemberAllowance: text.CLUB_MEMBER_ALLOWANCE,
}

/** The agent's income and what it consists of, this month or this financial year. */
export class VuzaIncomeBreakup extends DashboardWidget<IncomeReply> {
  override emptyText = text.DATANOTAVAILABLE
  override icon = description
  reply: Partial<IncomeReply> = {}

  period = zv_segmentedbutton({
    name: 'incBreakUpType',
    value: '1',
    rows: [
      { value: '1', text: text.CURRENT_MONTH },
      { value: '2', text: text.CURRENT_FINANCIAL_YEAR },
    ],
    // Needs no new request, as the reply that was kept holds the other period too.
    onChange: () => this.setIncomeInfo(),
  })
  /**
   * The argument is the constant with the caption, not this field of the same name. Without an
   * income, amounts gives the captions alone.
   */
  total = zv_label({ cls: 'total', text: this.amounts(total) })
  components = zv_label({ cls: 'account', text: this.amounts(components) })

  override items = [this.period, this.total, this.components]

  protected override fetchFigures = () =>
    agentRequest<IncomeReply>(this, configUrl.varnel.VUZA_INCOMEBREAKUP, {
      method: 'POST',
      reads: true,
      body: { policyNo: null },
      ownStatus: true,
    })

  protected override fill(reply: Partial<IncomeReply>): boolean {
    restartTimer()
    // Has to be kept before the next step, which reads the figures from here and not from an
    // argument.
    this.reply = reply
    this.setIncomeInfo()
    // One period is enough, even if it isn't the chosen one: the user can still switch to it.
    return !!(reply.monthlyInfo || reply.yearlyInfo)
  }

  /** Shows the chosen period. One that the service left out has no amounts. */
  setIncomeInfo(): void {
    const { monthlyInfo, yearlyInfo } = this.reply
    // Any value but '1' stands for the financial year. A period that wasn't sent becomes an empty
    // object, so its members are treated as missing ones.
    const income = (this.period.value === '1' ? monthlyInfo : yearlyInfo) ?? {}
    this.total.set({ text: this.amounts(total, income) })
    this.components.set({ text: this.amounts(components, income) })
  }

  /** No amounts until they are known. */
  private amounts(captions: Record<string, string>, income?: Income): Content {
    return figures(
      Object.entries(captions).map(([name, caption]) => {
        // Amounts may come with separators: "1,25,000" is passed on as "125000". A member that is
        // null or missing is passed on as an empty text.
        const value = income?.[name as keyof Income]
        return [caption, income && amount(String(value ?? '').replaceAll(',', ''))]
      }),
    )
  }
}

export const vuzaincomebreakup = widget('vuzaincomebreakup', VuzaIncomeBreakup)
