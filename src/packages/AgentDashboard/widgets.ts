import { locale } from '#core/texts/locale'
import { after } from '#framework/Component'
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

const text = locale.getConfigs(agentdashboardlocale)

type Page = DashboardWidget<object>

interface DashboardPage {
  /** The entitlement without which the widget stays away. */
  featureId: string
  /** The preference that the VUZA dashboard goes by. */
  reference: string
  widget: () => Page
}

/**
 * The pages of the dashboard's carousel, in their order. Detail screens go back by `agent/dashboard/N`, where N is
 * a widget's place in this list.
 */
export const widgets: DashboardPage[] = [
  { featureId: 'AGENT_SELF_TARGETS', reference: 'businessPerformance', widget: businessperformance },
  { featureId: 'portfolio', reference: 'portfolio', widget: agentportfolio },
  { featureId: 'policy_persistency', reference: 'policyPersistency', widget: policypersistency },
  { featureId: 'direct_commission_earned', reference: 'commissionGrowth', widget: agentcommisiongrowth },
  { featureId: 'vuza_income_breakup', reference: 'vuzaincomebreakup', widget: vuzaincomebreakup },
  { featureId: 'team_ranking', reference: 'teamranking', widget: teamranking },
  { featureId: 'over_riding_commission', reference: 'overridingcommission', widget: overridingcommission },
  { featureId: 'claim_details', reference: 'claimdetails', widget: claimdetails },
  { featureId: 'claim_alerts', reference: 'claimalerts', widget: claimalerts },
  { featureId: 'premium_income', reference: 'premiumincome', widget: premiumincome },
]

/**
 * Puts widgets into the carousel. The one in view is built at once and drawn first, the next one follows, and the others
 * are built when they come near. Whoever comes back from another screen finds the widget in view that was left.
 */
export function showWidgets(carousel: Carousel, shown: DashboardPage[], active: number): void {
  if (!shown.length) carousel.add(zv_label({ cls: 'nodata', text: text.NO_WIDGETS }))
  const pages = shown.map(({ widget }) => widget().set({ waits: true }))
  const leaveAt = (widget: number) => history.replaceState({ widget }, '')
  carousel.active = history.state?.widget ?? active
  carousel.onMove = leaveAt
  // At a desk several are in view, and each can lead to a screen of its own.
  for (const [at, page] of pages.entries())
    page.addEventListener('click', () => leaveAt(at), { capture: true })
  carousel.add(...pages)
  const [first, next] = pages.splice(carousel.active, 2)
  const isShown = first?.start().then(nextFrame)
  const tooLong = new Promise<void>(done => after(300, carousel, done))
  // It asks along with the first one, and lets that be drawn.
  next?.start(Promise.race([isShown, tooLong]))
  startNear(carousel, pages)
}

/** Done when what has changed can be seen. */
const nextFrame = () => new Promise<void>(done => requestAnimationFrame(() => setTimeout(done)))

/** Starts each widget once it is less than half a screen away. */
function startNear(carousel: Carousel, pages: Page[]): void {
  const watcher = new IntersectionObserver(
    entries => {
      for (const { target, isIntersecting } of entries) {
        if (!isIntersecting) continue
        watcher.unobserve(target)
        // Each in a step of its own: a tap in between is answered at once.
        after(0, carousel, () => (target as Page).start())
      }
    },
    { root: carousel.body, rootMargin: '50%' },
  )
  for (const page of pages) watcher.observe(page)
  carousel.signal.addEventListener('abort', () => watcher.disconnect())
}
