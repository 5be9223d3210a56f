import { financialYearOf } from '#core/formats/dates'
import { categories, type Plan, plans } from '../plans'
import { priceOf, usualChoice } from '../quotes/premiums'
import { Chance } from './chance'
import { colleagues, someone } from './people'

/**
 * An agent's business, made up from a few rules and a fixed seed: policies are sold, instalments paid, commissions
 * earned on them, and claims made. Every figure that the services report is counted from these, so all of them fit.
 */

export interface Policy {
  number: number
  plan: Plan
  planType: string
  term: number
  /** The customer's mobile number: ten digits, for most of them after the country code. */
  mobileNumber: string
  emailId: string
  commencement: Date
  sumAssured: number
  mode: Mode
  instalment: number
  /** When the next instalment is due, or was due when the customer stopped paying. */
  firstUnpaid: Date
  lapsed: boolean
  firstYearCommission: number
}

export interface Commission {
  policy: Policy
  month: Date
  /** On the first instalment, on the rest of the first year, and on later years. */
  fp: number
  fyp: number
  renewal: number
  bonus: number
}

export interface Claim {
  policy: Policy
  type: 'Maturity' | 'Death' | 'Survival & Benefits' | 'Recycle'
  date: Date
  amount: number
}

/** The months from one instalment to the next. */
const modes = { Yearly: 12, 'Half Yearly': 6, Quarterly: 3, Monthly: 1, Single: 0 }
type Mode = keyof typeof modes
const usualModes: Mode[] = ['Yearly', 'Yearly', 'Yearly', 'Half Yearly', 'Quarterly', 'Monthly']

/** The plans that agents sell, each as often as its share says. */
const sellers = plans.flatMap(plan => Array<Plan>(plan.share ?? 0).fill(plan))

export const monthsAfter = (date: Date, months: number) =>
  new Date(date.getFullYear(), date.getMonth() + months, date.getDate())

export class Business {
  policies: Policy[] = []
  commissions: Commission[] = []
  claims: Claim[] = []
  team: { agencyCode: string; agentName: string; sales: { month: Date; premium: number }[] }[] = []
  readonly year: number

  readonly #chance = new Chance(20_200_401)

  /** @param perYear How many policies the agent sells in a year. */
  constructor(
    perYear: number,
    readonly today = new Date(),
  ) {
    this.year = financialYearOf(today)
    if (!perYear) return
    for (let at = 0; at < perYear * 6; at++)
      this.#sell(640_100_000 + at * 37, Math.floor(at / perYear) - 5, at % perYear === 0)
    for (let at = 0; at < 12; at++) this.#recruit(at)
  }

  /** The policies sold in a financial year, or in the last two. */
  sold = (year?: string | number): Policy[] =>
    this.policies.filter(({ commencement }) => {
      const sold = financialYearOf(commencement)
      return Number(year) ? sold === Number(year) : sold >= this.year - 1
    })

  #sell(number: number, yearsAgo: number, isFirst: boolean) {
    const chance = this.#chance
    const customer = someone(chance)
    const plan = chance.pick(sellers)
    const choice = usualChoice(plan, chance.between(...plan.ages), chance.next())
    const [least, most] = plan.amounts
    choice.amount = Math.min(most, least * (1 + Math.floor(chance.next() ** 2 * 9)))
    const mode = plan.single ? 'Single' : chance.pick(usualModes)
    // Business begins with the financial year, and picks up towards its end.
    const day = Math.floor(chance.next() ** 0.8 * 365) * (isFirst ? 0 : 1)
    const commencement = new Date(this.year + yearsAgo, 3, 1 + day)
    const paid = chance.next() < 0.2 ? chance.between(1, 6) : 999
    const lasting = chance.next()
    if (commencement > this.today) return

    const policy: Policy = {
      number,
      plan,
      planType: categories[plan.type].toUpperCase(),
      term: choice.term,
      mobileNumber: lasting < 0.8 ? `91${customer.mobile}` : customer.mobile,
      emailId: customer.email,
      commencement,
      sumAssured: choice.amount,
      mode,
      instalment: priceOf(plan, choice, mode).basic,
      firstUnpaid: commencement,
      lapsed: false,
      firstYearCommission: 0,
    }
    this.policies.push(policy)
    this.#pay(policy, paid)
    this.#claim(policy, lasting)
  }

  /** Takes the instalments that are due so far, as many as the customer pays, and the commissions on them. */
  #pay(policy: Policy, atMost: number) {
    const every = modes[policy.mode]
    for (let at = 0; at < atMost; at++) {
      const month = monthsAfter(policy.commencement, at * every)
      policy.firstUnpaid = month
      if (month > this.today || (at && !every)) return
      const years = (at * every) / 12
      const earned = Math.round(
        policy.instalment * (!every ? 0.02 : years < 1 ? 0.25 : years < 3 ? 0.075 : 0.05),
      )
      if (years < 1) policy.firstYearCommission += earned
      this.commissions.push({
        policy,
        month,
        fp: at ? 0 : earned,
        fyp: at && years < 1 ? earned : 0,
        renewal: years < 1 ? 0 : earned,
        bonus: years < 1 ? Math.round(earned * 0.4) : 0,
      })
    }
    policy.firstUnpaid = monthsAfter(policy.commencement, atMost * every)
    policy.lapsed = every > 0 && policy.firstUnpaid < this.today
  }

  #claim(policy: Policy, chance: number) {
    const claim = (type: Claim['type'], months: number, part: number) => {
      const date = monthsAfter(policy.commencement, months)
      this.claims.push({ policy, type, date, amount: policy.sumAssured * part })
    }
    if (policy.lapsed) return
    if (policy.plan.single) claim('Maturity', policy.term * 12, 1)
    if (policy.plan.survival) claim('Survival & Benefits', 60, policy.plan.survival)
    if (policy.plan.type === 'Health') claim('Recycle', 24 + Math.floor(chance * 36), 0.1)
    if (chance < 0.03) claim('Death', 6 + Math.floor(chance * 1000), 1)
  }

  /** Adds an agent to the team, with what this agent has sold month by month. */
  #recruit(at: number) {
    const strength = 20_000 + 130_000 * this.#chance.next() ** 2
    const start = new Date(this.year - 1, 0, 1)
    const months = (this.today.getFullYear() - start.getFullYear()) * 12 + this.today.getMonth() + 1
    this.team.push({
      agencyCode: `AG${1101 + at * 7}`,
      agentName: colleagues[at],
      sales: Array.from({ length: months }, (_, month) => ({
        month: monthsAfter(start, month),
        premium: Math.round(strength * (0.5 + this.#chance.next())),
      })),
    })
  }
}
