/*
 * Tables of sign-in roles, and of the pages and menu items that belong to them. The role lists are
 * put together from records made by role, some of them shared between lists, and copy decides at
 * load time which roles and categories they include.
 */
import { copy } from './copy'
import { rows } from './rows'

/**
 * The categories are one text with commas and no blanks, so a reader has to split it before
 * comparing.
 */
const role = (
  roleId: string,
  roleName: string,
  disableSignUp: boolean,
  disableSignIn: boolean,
  roleCategory: string,
) => ({ roleId, roleName, disableSignUp, disableSignIn, roleCategory })

/**
 * This one object stands in three lists, so changing it through one changes it in the others.
 */
const agent = role('Agent', 'Agent', true, false, 'Pelvo,Varnel,Morrant')
/**
 * UserRoles doesn't use this record, because its Branch Manager may have one category more.
 */
const branchManager = role('CLASS_1_OFFICER', 'Branch Manager', true, false, 'Pelvo,Varnel')

/** The sign-in roles on the modern profile. */
export const ModernUserRoles = {
  data: [
    role('Customer', 'Customer', true, true, 'Pelvo'),
    agent,
    ...(copy === 'core' ? [branchManager] : []),
  ],
}

export const AgentUserRoles = { data: [agent, branchManager] }

/**
 * The comma is part of the value, so it can be appended directly: 'Pelvo,Varnel' becomes
 * 'Pelvo,Varnel,userCreation' in the live copy and stays as it is elsewhere. Roles with this
 * category alone have to spell it without the comma.
 */
const userCreation = copy === 'live' ? ',userCreation' : ''

/** The sign-in roles on the classic profile. */
export const UserRoles = {
  data: [
    role('Customer', 'Customer', false, false, 'Pelvo'),
    role('ADMIN', 'Admin', true, false, 'Admin'),
    agent,
    role('CLASS_1_OFFICER', 'Branch Manager', true, false, `Pelvo,Varnel${userCreation}`),
    role('CUSTOMER_ZONE', 'Customer Zone', false, false, `Admin${userCreation}`),
    role('GROUP_POLICY_MASTER', 'Group Master Policy Holder', false, false, 'Pelvo'),
    role('GROUP_SCHEME_MEMBER', 'Group Scheme Member', false, false, 'Pelvo'),
    role('GROUP_ANNUITY_MEMBER', 'Group Annuity Member', false, false, 'Pelvo'),
    role('PORTALSUPPORT', 'Portal Support', true, false, `Admin${userCreation}`),
    ...(copy === 'core' ? [] : [role('MIS_ADMIN', 'MIS ADMIN', true, false, `Admin${userCreation}`)]),
    ...(copy === 'live'
      ? [
          role('AUTHOR', 'CMS_AUTHOR', true, false, 'userCreation'),
          role('APPROVER', 'CMS_APPROVER', true, false, 'userCreation'),
          role('SUPERVISOR', 'CMS_SUPERVISOR', true, false, 'userCreation'),
        ]
      : []),
  ],
}

/**
 * The ids are in capitals here, CUSTOMER and AGENT, where the lists above have Customer and Agent,
 * so an exact comparison across them fails.
 */
export const VarnelUserRoles = { data: rows('roleId roleName', 'CUSTOMER=Customer|AGENT=Agent') }

/** The applications whose roles share one sign-in. */
export const comroles = ['Pelvo', 'Varnel', 'Morrant']

/** The profile page of a signed-in role. */
export const roles = [
  {
    roleType: 'VAV',
    acceptedRoles: ['GROUP_ANNUITY_MEMBER', 'GROUP_POLICY_MASTER', 'GROUP_SCHEME_MEMBER'],
    route: 'VAVProfileManagement',
  },
  { roleType: 'CUSTOMER', acceptedRoles: ['Customer'], route: 'ProfileManagement' },
]

/** The left-menu item that stands for an application's package. */
export const lMenuNode = rows(
  'appType activePkg itemId',
  'Varnel.$application=AgentLanding=homeId',
  'Pelvo.$application=BasicServices=leftmenu_policyStatus',
  'Pelvo.$application=OnlinePayments=leftmenu_carrierpremiumcorner',
  'Pelvo.$application=PremierServices=leftmenu_managecalendar',
  'Pelvo.$application=ServiceRegistration=leftmenu_reports',
  'Pelvo.$application=Grievance=leftmenu_servicerequest',
  'Pelvo.$application=ProfileManagement=leftmenu_profile',
)
