import { withScreen } from '#core/pages/pages'
import { type Route, router } from '#framework/router'

interface Area {
  name: string
  /** Matches all of the area's routes. Where several areas match, the first one counts that isn't here yet. */
  routes: RegExp
  load: () => Promise<{ routes: readonly Route[] }>
  /** Its screens read no reference table, and needn't wait for them. */
  needsTables?: false
}

/** Areas whose code is fetched when one of their routes is first opened. */
const areas: Area[] = [
  { name: 'ZOZCommon', routes: /^(Home\/)?zoz\//, load: () => import('#features/ZOZCommon/routes') },
  {
    name: 'MarketingPosters',
    routes: /^MarketingPosters\//,
    load: () => import('#features/MarketingPosters/routes'),
  },
  {
    name: 'Roles',
    routes:
      /^(logoutToLogin|EMPLogin|SocialLogin|ChatbotLogin|privacyPolicy|BenefitIllustrator|ResetPwd|[Pp]elvo)\b/,
    load: () => import('#features/Login/roles/routes'),
  },
  {
    name: 'OtherHomes',
    routes: /^(DashBoard|widgets|PersonalProfile|HestmereLanding|(VAV)?ProfileManagement|Landing)\b/,
    load: () => import('#packages/AgentLanding/OtherHome'),
    needsTables: false,
  },
  {
    name: 'BranchManager',
    routes: /^(CreateAgent|BranchManager|CustomerZoneSignUp|EmployeeSignUp|DuplicateUser)/,
    load: () => import('#features/Login/branchManager/routes'),
  },
  {
    name: 'Registration',
    routes: /^(OtpPassword|(GoTOM)?Register|UpdateProfile|ProfileUpdate)/,
    load: () => import('#features/Login/registration/routes'),
    needsTables: false,
  },
  {
    name: 'Recovery',
    routes: /^(Forgot(Pwd|UserId)|[Rr]esetPassword$)/,
    load: () => import('#features/Login/recovery/routes'),
    needsTables: false,
  },
  {
    name: 'LoginLocator',
    routes: /^Login(Agent|Doctor|Office)Locator\//,
    load: () => import('#packages/Locator/routes'),
    needsTables: false,
  },

  // For a page that is loaded again. Else the packages bring these routes along.
  {
    name: 'Products',
    routes: /^(product[pP]lans|filterProducts)$/,
    load: () => import('#packages/Products/routes'),
    needsTables: false,
  },
  {
    name: 'AgentLanding',
    routes: /^agent\/dashboard/,
    load: () => import('#packages/AgentLanding/routes'),
    needsTables: false,
  },
  {
    name: 'AgentDashboard',
    routes: /^(agent\/|PerformanceSummary$|PlanYourCostRatio$)/,
    load: () => import('#packages/AgentDashboard/routes'),
    needsTables: false,
  },
]

/** Fetches the area that a route belongs to and opens the route. False for a route that no other area has. */
export function openArea(hash: string): boolean {
  const area = areas.find(({ name, routes }) => routes.test(hash) && !router.tables.has(name))
  if (!area) return false
  withScreen(
    area.load,
    ({ routes }) => {
      router.add(area.name, routes)
      router.run(hash)
    },
    area.needsTables,
  )
  return true
}
