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
  PortalFeedback: standIn('PortalFeedback.view.main.Landing'),
  QEVBasicServices: standIn('QEVBasicServices.view.main.QEVBasicServicesLandingPage'),
  ServiceRegistration: standIn('ServiceRegistration.view.main.ServiceRegistrationLandingPage'),
}

function standIn<Name extends Area>(mainViewClass: `${Name}.${string}`): () => Promise<Package> {
  return async () =>
    (await import('#packages/StandIn/package')).standIn(mainViewClass.split('.')[0] as Area, mainViewClass)
}
