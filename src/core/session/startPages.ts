import { isDesktop } from '#platform/device'
import { isPhoneApp } from '#platform/phone'
import { currentApp } from './currentApp'
import { kept } from './kept'
import { UserInfoFactory } from './UserInfoFactory'

/** The first page after a sign-in, by whose it is. */
export const startPages = {
  agents: 'AgentWidgets',
  branchManagers: 'CreateAgent',
  customers: isPhoneApp() ? 'DashBoard' : 'widgets',
  groupSchemes: 'HestmereLanding',
  administration: 'Landing',
  /** Customers who come from the earlier portal confirm their contact data first. */
  verification: 'RegisterVerification',
} as const

export type StartPage = (typeof startPages)[keyof typeof startPages]

const { agents, branchManagers, customers, groupSchemes, administration } = startPages

/**
 * Where each role begins in the applications that share this sign-in. Whoever comes from another application, and has
 * no role in this one, begins where its own users do: in the first row.
 */
const roles: Record<string, Record<string, StartPage>> = {
  Varnel: { Agent: agents, CLASS_1_OFFICER: branchManagers },
  Pelvo: {
    Customer: customers,
    CLASS_1_OFFICER: branchManagers,
    GROUP_POLICY_MASTER: groupSchemes,
    GROUP_SCHEME_MEMBER: groupSchemes,
    GROUP_ANNUITY_MEMBER: groupSchemes,
  },
  Hestmere: { GROUP_POLICY_MASTER: groupSchemes },
  Admin: {
    ADMIN: administration,
    PORTALSUPPORT: administration,
    MIS_ADMIN: administration,
    RECON_ADMIN: administration,
    CUSTOMER_ZONE: administration,
    EMPLOYEE: administration,
  },
}

const ownRoles = () => roles[currentApp.name] ?? roles.Varnel

/** A phone app is for one role, whose pages it has. So is the agents' portal in a phone's browser. */
export const hasRoles = (): boolean => !isPhoneApp() && (isDesktop() || currentApp.name !== 'Varnel')

/** As whom somebody signs in who doesn't say so: as the last one in this tab. */
export function signInRole(): string {
  if (!hasRoles()) return currentApp.startRole
  // Whoever has given feedback after signing out has no role any more, but the employees' portal is still known.
  const last = kept.get('userRole') || (kept.get('isEmployeePortal') === 'true' ? 'EMPLOYEE' : '')
  return Object.hasOwn(ownRoles(), last) ? last : currentApp.startRole
}

/** Says as whom somebody signs in next in this tab. Whoever is signed in has a role, and keeps it. */
export function chooseRole(role: string): void {
  if (!UserInfoFactory.getWebToken()) kept.set('userRole', role)
}

/** The address of the application that somebody belongs to who has no business in this one. */
export function homeElsewhere(): string | undefined {
  const home = kept.get('fromLogedInUser')
  const mayEnter = kept.getRecord('appList') ?? []
  const belongsHere =
    kept.get('userRole') in ownRoles() || mayEnter.some(({ appValue }) => appValue === currentApp.name)
  return UserInfoFactory.getWebToken() && !belongsHere && home !== location.pathname ? home : undefined
}

/** Where whoever is signed in begins. A start at the plain address, a wrong one and another role's lead there. */
export function startPage(): StartPage {
  if (kept.get('firstLogin') === 'N') return startPages.verification
  return ownRoles()[kept.get('userRole')] ?? Object.values(ownRoles())[0]
}
