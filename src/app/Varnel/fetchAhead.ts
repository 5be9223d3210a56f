import { loadReferenceTables } from '#core/reference/referenceTables'
import { packages } from '#framework/packages'

/** What agents open next from home, the most frequent first. */
const next: (() => Promise<unknown>)[] = [
  () => packages.load('AgentDashboard'),
  loadReferenceTables,
  () => import('#features/ZOZCommon/routes'),
  () => import('#features/ZOZCommon/basicinfo/BasicInfo'),
  () => packages.load('Products'),
  () => import('#features/MarketingPosters/routes'),
  // With the posters comes what all lists for customers have in common.
  () => import('#features/MarketingPosters/Posters'),
  // Without a connection the agent still has the plans.
  async () => (await import('#core/content/planCatalogue')).SQliteSync.doSync(),
]

/** Fetches the code of those screens one after the other, while nothing else is to do. */
export async function fetchAhead(): Promise<void> {
  for (const fetch of next) {
    await idle()
    // The screen itself asks again, and says when it can't be had.
    await fetch().catch(() => {})
  }
}

// Not every phone has the first.
const idle = () => new Promise(done => (window.requestIdleCallback ?? setTimeout)(done))
