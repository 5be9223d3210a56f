import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { EntitlementsUtil, routesOf } from '../EntitlementsUtil'
import { ostrelLocale } from '../texts/tables'

const text = locale.getConfigs(ostrelLocale)

/** How the services write that a feature is switched off. */
const off = ['', '0', 'false', 'N']

/** Why a customer can't go to a route of the customers' application now; nothing for one that is open. */
export function closedFeature(route: string): string | undefined {
  const [base] = route.split('/')
  const feature = EntitlementsUtil.getKeyByValue(routesOf('Pelvo'), base)?.toLowerCase()
  const entry = EntitlementsUtil.list?.find(({ featuredId }) => featuredId?.toLowerCase() === feature)
  if (!entry || off.includes(String(entry.enabled ?? '')))
    return text.ID_ONLINE_SERVICES_FEATURE_UNAVILABLE_LABEL

  const isLoan = base === 'OnlineLoanRequest'
  if (isLoan && kept.get('premierServiceTag') === 'N') return text.ID_ONLINE_SERVICES_MANDATORY_ACCESS_LABEL
  const isUnverified = (['validationStatus', 'vlidateStatus'] as const).some(key =>
    /^[RN]$/.test(kept.get(key)),
  )
  if (isUnverified && (isLoan || base === 'PremierServiceRegistration'))
    return text.ID_ONLINE_SERVICES_MOBILE_EMAIL_MANDATORY_ACCESS_LABEL
}
