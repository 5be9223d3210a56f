/*
 * Stores a finished quote and its plan in the browser, saves the plan through the quote service,
 * and goes on to the application form under the id that comes back. The storing comes first, so
 * the data is in place before the route changes. Without an id there is a message and no redirect.
 */
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { frequencyOf } from '#core/texts/serviceWords'
import type { Asker } from '#framework/asker'
import { router } from '#framework/router'
import { qnicommonLocale } from '../qnicommonLocale'
import { callQuoteService, say } from '../quoteService'
import { records } from '../records'
import type { PlanDetails, PlanDetailsSaveReply } from '../serviceTypes'

const text = locale.getConfigs(qnicommonLocale)

/**
 * Hands a finished quote over to the application form, which is another application's.
 * @param inRoute How the application's id stands in the route.
 */
export async function buyPolicy(
  screen: Asker & { quoteNumber: string },
  plan: PlanDetails,
  inRoute = (id: string) => id,
): Promise<void> {
  records.EAPP_ZOZ = { ...records.EAPP_ZOZ, backURL: location.href, fromZOZ: true }
  records.save('EAPP_ZOZ', 'QUOTEREQ', 'QNIQUOTE')
  // Both names get the same JSON, taken before the request below replaces any field.
  for (const name of ['EAPP_PLANDETAILS', 'EAPP_PREMIUM_DATA'] as const) kept.set(name, JSON.stringify(plan))
  kept.set('planCode', plan.planName)

  const hide = Qevsecureutil.makeDatahide
  // Fields after the spread win over the plan's own, so mode and the four hidden values replace
  // the plain ones.
  const { ok, body } = await callQuoteService<PlanDetailsSaveReply>(
    screen,
    configUrl.eapp.PLAN_DETAILS_SAVE,
    {
      mask: true,
      body: {
        ...plan,
        mode: frequencyOf(plan.mode),
        applicationNumber: hide(plan.applicationNumber),
        emailID: hide(plan.emailID),
        mobileNumber: hide(plan.mobileNumber),
        insuredId: hide(plan.insuredId),
      },
    },
  )
  // A reply that is ok but has no id counts as a backend error, not a network error.
  if (ok && body.confirmationId) router.redirectTo(`eapp/plandetailsend/${inRoute(body.confirmationId)}`)
  else say(ok ? text.BACKEND_ERROR_MSG : text.NETWORK_ERROR)
}
