import type { Package } from '#framework/packages'
import type { Area } from '#packages/StandIn/package'

/** The packages that are loaded on demand. */
export const packageList: Record<string, () => Promise<Package>> = {
  AgentDashboard: () => import('#packages/AgentDashboard/package'),
  AgentLanding: () => import('#packages/AgentLanding/package'),
  GenerateOTP: () => import('#packages/GenerateOTP/package'),
  Locator: () => import('#packages/Locator/package'),
  Products: () => import('#packages/Products/package'),

  // Other teams build these.
  AgentGrievance: standIn('AgentGrievance.view.agentcomplaint.AgentViewStatus'),
  Collections: standIn('Collections.view.main.CollectionsLandingPage'),
  EAPP: standIn('EAPP.view.main.EAPPLandingPage'),
  MerchantLanding: standIn('MerchantLanding.view.main.MerchantLandingPage'),
  PortalFeedback: standIn('PortalFeedback.view.main.Landing', ['feedbackRegister', 'trackFeedback']),
  QEVBasicServices: standIn('QEVBasicServices.view.main.QEVBasicServicesLandingPage'),
  ServiceRegistration: standIn('ServiceRegistration.view.main.ServiceRegistrationLandingPage'),
}

/** A page in place of an area: for its main view, and for the routes of its own to which others lead. */
function standIn<Name extends Area>(
  mainViewClass: `${Name}.${string}`,
  paths: string[] = [],
): () => Promise<Package> {
  return async () => {
    const code = await import('#packages/StandIn/package')
    return code.standIn(mainViewClass.split('.')[0] as Area, mainViewClass, paths)
  }
}
