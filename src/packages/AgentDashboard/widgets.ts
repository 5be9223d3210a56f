import { locale } from '#core/texts/locale'
import { after } from '#framework/Component'
import { router } from '#framework/router'
import { zv_label } from '#widgets/content/label'
import type { Carousel } from '#widgets/layout/panels'
import { agentdashboardlocale } from './agentdashboardlocale'
import { businessperformance } from './Businessperformance'
import { claimalerts } from './ClaimAlerts'
import { claimdetails } from './ClaimDetails'
import { agentcommisiongrowth } from './CommisionGrowth'
import type { DashboardWidget } from './DashboardWidget'
import { overridingcommission } from './OverRidingCommission'
import { policypersistency } from './PolicyPersistency'
import { agentportfolio } from './Portfolio'
import { premiumincome } from './PremiumIncome'
import { teamranking } from './TeamRanking'
import { vuzaincomebreakup } from './VuzaIncomeBreakup'
import { type WidgetPlace, widgetplace } from './WidgetPlace'

const text = locale.getConfigs(agentdashboardlocale)

interface DashboardPage {
  /** The entitlement without which the widget stays away. */
  featureId: string
  /** The preference that the VUZA dashboard goes by. */
  reference: string
  title: string
  make: () => DashboardWidget<object>
  /** "wide" for one that has a row of its own at a desk. */
  cls?: string
}

/**
 * The pages of the dashboard's carousel, in their order. Detail screens go back by `agent/dashboard/N`, where N is
 * a widget's place in this list.
 */
// biome-ignore format: one line a widget
export const widgets: DashboardPage[] = [
  { featureId: 'AGENT_SELF_TARGETS', reference: 'businessPerformance', title: text.BP_TITLE, make: businessperformance, cls: 'wide' },
  { featureId: 'portfolio', reference: 'portfolio', title: text.PORTFOLIO_TITLE, make: agentportfolio },
  { featureId: 'policy_persistency', reference: 'policyPersistency', title: text.POLICYPERSISTENCY, make: policypersistency },
  { featureId: 'direct_commission_earned', reference: 'commissionGrowth', title: text.Commission_Growth_Title, make: agentcommisiongrowth },
  { featureId: 'vuza_income_breakup', reference: 'vuzaincomebreakup', title: text.VUZA_INCOME_BREAKUP, make: vuzaincomebreakup },
  { featureId: 'team_ranking', reference: 'teamranking', title: text.TEAM_RANKING, make: teamranking },
  { featureId: 'over_riding_commission', reference: 'overridingcommission', title: text.OVERRIDING_COMMISSION, make: overridingcommission },
  { featureId: 'claim_details', reference: 'claimdetails', title: text.CLAIM_DETAILS, make: claimdetails },
  { featureId: 'claim_alerts', reference: 'claimalerts', title: text.CLAIM_ALERTS, make: claimalerts },
  { featureId: 'premium_income', reference: 'premiumincome', title: text.PREMIUM_INCOME, make: premiumincome },
]

/**
 * Puts widgets into the carousel. The one in view is built at once and drawn first, the next one follows, and the others
 * are built when they come near. Whoever comes back from another screen finds the widget in view that was left.
 */
export function showWidgets(carousel: Carousel, shown: DashboardPage[], active: number): void {
  if (!shown.length) carousel.add(zv_label({ cls: 'nodata', text: text.NO_WIDGETS }))
  const places = shown.map(({ title, make, cls }) => widgetplace({ title, make, cls }))
  const leaveAt = (widget: number) => router.note({ widget })
  carousel.active = history.state?.widget ?? active
  carousel.onMove = leaveAt
  // At a desk several are in view, and each can lead to a screen of its own.
  for (const [at, place] of places.entries())
    place.addEventListener('click', () => leaveAt(at), { capture: true })
  carousel.add(...places)
  const [first, next] = places.splice(carousel.active, 2)
  const isShown = first?.fill().then(nextFrame)
  const tooLong = new Promise<void>(done => after(300, carousel, done))
  // It asks along with the first one, and lets that be drawn.
  next?.fill(Promise.race([isShown, tooLong]))
  fillNear(carousel, places)
}

/** Done when what has changed can be seen. */
const nextFrame = () => new Promise<void>(done => requestAnimationFrame(() => setTimeout(done)))

/** Fills each place once it is less than half a screen away. */
function fillNear(carousel: Carousel, places: WidgetPlace[]): void {
  const watcher = new IntersectionObserver(
    entries => {
      for (const { target, isIntersecting } of entries) {
        if (!isIntersecting) continue
        watcher.unobserve(target)
        // Each in a step of its own: a tap in between is answered at once.
        after(0, carousel, () => (target as WidgetPlace).fill())
      }
    },
    { root: carousel.body, rootMargin: '50%' },
  )
  for (const place of places) watcher.observe(place)
  carousel.signal.addEventListener('abort', () => watcher.disconnect())
}
