/*
 * Turns the claims and policies of a Business into the replies about claims. The counts and the
 * list draw on the same choice of claims already made, while the alerts look only at dates still
 * to come, so no claim is in both. The details compare financial years, not calendar years.
 * Nothing here changes the Business, and the table at the end ties each report to its address.
 */
import { financialYearOf, formatDateWithSlash } from '#core/formats/dates'
import { type Business, type Claim, monthsAfter } from './business'
import { monthName, pageOf, policyRow, type Report, sum, unique } from './report'

/** The claims that have been made this calendar year and last. */
const made = ({ claims, today }: Business) =>
  claims.filter(({ date }) => date <= today && date.getFullYear() >= today.getFullYear() - 1)

const claimscount: Report = (business, call) => {
  // Amounts are added up first and divided once, so claims of 150,000 and 100,000 give '2.5'.
  const inLakhs = (claims: Claim[], year: number) =>
    String(
      sum(
        claims.filter(({ date }) => date.getFullYear() === year),
        ({ amount }) => amount,
      ) / 100_000,
    )
  const thisYear = business.today.getFullYear()
  // The types come from the claims themselves, so one without a claim in these two years gets no
  // row.
  const types = unique(made(business).map(({ type }) => type))
  return {
    claimsCount: pageOf(types, call).map(claimType => {
      const claims = made(business).filter(({ type }) => type === claimType)
      return {
        claimType,
        currentYear: String(thisYear),
        previousYear: String(thisYear - 1),
        currentYearSumAssured: inLakhs(claims, thisYear),
        previousYearSumAssured: inLakhs(claims, thisYear - 1),
      }
    }),
  }
}

const claims: Report = (business, call) => ({
  claims: pageOf(made(business), call).map(claim => ({
    ...policyRow(claim),
    policyNumber: claim.policy.number,
    claimType: claim.type,
    commencementDate: formatDateWithSlash(claim.date),
    sumAssured: claim.amount,
  })),
})

/** What falls due within the next three months. */
const claimAlerts: Report = ({ claims, today }) => ({
  agentAlerts: claims
    .filter(({ date }) => date > today && date < monthsAfter(today, 3))
    .map(({ policy, type, amount }) => ({
      policyNumber: String(policy.number),
      premium: String(policy.instalment),
      sumAssured: String(amount),
      claimType: type,
      emailId: policy.emailId,
      mobileNumber: policy.mobileNumber,
    })),
})

/** The current financial year so far, beside the same months of the last one. */
const claimDetails: Report = business => {
  const { year, today, claims, policies } = business
  if (!policies.length) return { agentClaimBusiness: { month: monthName(today.getMonth()), graphData: [] } }
  // Counts one financial year up to and including a day. The year alone wouldn't do: a Business
  // also holds claims that are still to come.
  const figures = (from: number, until: Date) => {
    const within = (date: Date) => financialYearOf(date) === from && date <= until
    const sold = policies.filter(({ commencement }) => within(commencement))
    const premium = (single: boolean) =>
      sum(
        sold.filter(({ plan }) => !!plan.single === single),
        each => each.instalment,
      )
    return {
      survivalBenefitClaims: sum(
        claims.filter(({ type, date }) => type === 'Survival & Benefits' && within(date)),
        ({ amount }) => amount,
      ),
      nop: sold.length,
      singleFPI: premium(true),
      nonsingleFPI: premium(false),
      totalFPI: premium(true) + premium(false),
    }
  }
  // Last year is cut off at the same day, so that equal stretches are compared: on 15 August 2024
  // it runs from April to 15 August 2023.
  const [last, current] = [figures(year - 1, monthsAfter(today, -12)), figures(year, today)]
  // The year before has ended by today, so this bound leaves nothing out and gives its full
  // figures.
  const full = figures(year - 1, today)
  // From 40 to 50 gives 25%, from 40 to 30 gives -25%. With nothing last year there is no ratio to
  // form, hence the dashes.
  const variation = (figure: keyof typeof full) =>
    last[figure] ? `${Math.round((current[figure] / last[figure] - 1) * 100)}%` : '---'
  return {
    agentClaimBusiness: {
      month: monthName(today.getMonth()),
      graphData: [
        { year: 'Last Year', ...last },
        { year: 'Current Year', ...current },
      ],
      variationNOP: variation('nop'),
      lastYearNOP: full.nop,
      variationSingleFPI: variation('singleFPI'),
      lastYearSingleFPI: full.singleFPI,
      variationNonSingleFPI: variation('nonsingleFPI'),
      lastYearNonSingleFPI: full.nonsingleFPI,
      variationTotalFPI: variation('totalFPI'),
      lastYearTotalFPI: full.totalFPI,
    },
  }
}

export const claimReports: Record<string, Report> = {
  'agentDashboard/agents/claims/claimscount': claimscount,
  'agentDashboard/agents/claims': claims,
  'agents/claim/alerts': claimAlerts,
  'agents/claim/details': claimDetails,
}
