import { currencyFormat } from '#core/formats/amounts'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { frequencyOf } from '#core/texts/serviceWords'
import type { Asker } from '#framework/asker'
import { qnicommonLocale } from '../qnicommonLocale'
import { callQuoteService, say } from '../quoteService'
import type { Coverage, PremiumToCoverageReply, PremiumToCoverageRequest } from '../serviceTypes'

const text = locale.getConfigs(qnicommonLocale)
const recommended = locale.getConfigs({ IN_En: 'Recommended:', IN_Hi: 'सुझाव:' })

/** The service has its own names for some payment frequencies. */
const modes: Record<string, string | undefined> = {
  'Half Yearly': 'Half_yearly',
  Yearly: 'Annual',
}

/**
 * Asks which sums assured a premium buys, and tells the user, who goes on from there with one of them. Without an
 * answer the premium stands, to be changed or asked for again.
 */
export async function premiumToCoverage(
  screen: Asker,
  request: PremiumToCoverageRequest,
  coverage: Partial<Coverage>,
): Promise<[number, number] | undefined> {
  const { modeOfPremiumPayment: mode } = request
  const { ok, body } = await callQuoteService<PremiumToCoverageReply>(
    screen,
    configUrl.zoz.QNICOMMON_PREMIUM_TO_QUOTE_COVERAGE,
    { body: { ...request, modeOfPremiumPayment: modes[frequencyOf(mode)] ?? mode }, mask: true, reads: true },
  )
  const range = sumAssuredRange(body, coverage)
  if (!ok || !range) return void (await say(ok ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR))
  if (range === 'outside') return void (await say(text.PREMIUM_TO_COVERAGE_LIMIT))
  const [least, most] = range.map(amount => `<strong>${currencyFormat(amount)}</strong>`)
  const { RECOMMENDED_SUM_ASSURED_PART1: between, RECOMMENDED_SUM_ASSURED_PART2: and } = text
  await say(`${between}${least}${and}${most}. <br>${text.RECOMMENDED_SUM_ASSURED_PART3}`)
  return range
}

/** The same in short, to be read beside the field that it is for. */
export const recommendation = (sums: readonly number[]): string =>
  `${recommended} ${sums.map(currencyFormat).join('–')}`

/** What a premium buys, within the bounds of the plan. Nothing when the service knows no range. */
export function sumAssuredRange(
  { minSumAssured, maxSumAssured }: PremiumToCoverageReply,
  coverage: Partial<Coverage>,
): [number, number] | 'outside' | undefined {
  if (!minSumAssured || !maxSumAssured) return undefined
  const least = Math.max(Number(minSumAssured), Number(coverage.minSumAssured ?? 0))
  const most = Math.min(Number(maxSumAssured), Number(coverage.maxSumAssured ?? Infinity))
  return least < most ? [least, most] : 'outside'
}
