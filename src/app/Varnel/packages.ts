import type { Package } from '#framework/packages'

/** The packages that are loaded on demand. */
export const packageList: Record<string, () => Promise<Package>> = {
  AgentDashboard: () => import('#packages/AgentDashboard/package'),
  AgentLanding: () => import('#packages/AgentLanding/package'),
  GenerateOTP: () => import('#packages/GenerateOTP/package'),
}
