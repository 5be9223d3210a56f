/**
 * All that the portal keeps, but for the plans, which have a database: where it lies, whose it is, and when it goes.
 * What has no row here can't be kept. The insurer's other applications read and write many of these records, too: their
 * names and forms are shared.
 */

interface Row<Type = string> {
  /** The browser's tab, or the device, whose tabs share it. */
  in: 'tab' | 'device'
  /** New tabs begin with what was written last on the device. */
  lasts?: true
  /** When it goes; a pattern names the routes that go on with it. What has nothing here stays. */
  until?: 'visitEnds' | 'nextSignIn' | 'workEnds' | 'handOverEnds' | RegExp
  /** The record beside it that says whose it is. For anybody else it isn't there. */
  owner?: 'unfinishedWorkOf' | 'handedOverTo' | 'AgentDetailsOf' | 'typedFormsOf'
  /** What its JSON holds, for the compiler alone. Other records are texts. */
  type?: Type
}

const ofTab = { in: 'tab' } as const
/** A choice that each tab makes for itself. */
const ofTabAndNext = { in: 'tab', lasts: true } as const
const ofDevice = { in: 'device' } as const
/** The signed-in user's. */
const ofVisit = { in: 'tab', until: 'visitEnds' } as const
/** What the services said of whoever signed in last. */
const ofUser = { in: 'tab', until: 'nextSignIn' } as const
/** What a visitor has typed or been sent on the way to an account or to a new password. It outlives a reload there. */
const ofVisitorAt = (until: RegExp) => ({ in: 'tab', until }) as const
/** Where a one-time password for a new password is under way. */
const newPassword = /^(ForgotPwdMessage|[Rr]esetPassword)$/
/** Unfinished work, with customers' data in it. The device has a copy of each piece. */
const ofWork = { in: 'tab', until: 'workEnds', owner: 'unfinishedWorkOf' } as const
/**
 * What the needs analysis and the application form exchange with a quote. They know the device's records alone, and not
 * whose they are: what was handed over to one user is gone before the next one comes to them.
 */
const handedOver = { in: 'device', until: 'handOverEnds', owner: 'handedOverTo' } as const
/** What stands beside the records of work. */
const mark = { in: 'tab', until: 'workEnds' } as const

/** How a session ends. Unfinished work waits for an agent whose session has expired. */
export type SessionEnd = 'expired' | 'signedOut'

type Flags = Record<string, unknown>
type Entitlements = { featuredId: string; enabled: unknown; status?: string; resourceName?: string }[]

export const keptRecords = {
  yuqLocaleValue: ofTabAndNext,
  userRole: ofTab,
  /** The key that fields are encrypted with, and its form. */
  appdatacss: ofTab,
  appdatacssNum: ofTab,
  appVersionRes: ofTab,
  AppModules: ofTab as Row<{ apps?: { pkgName: string; appModules?: object[] }[] }>,

  /** Stands for a visitor, and for a customer without a user id. */
  visitor: ofTab,
  /** Stands for a session in all tabs that share it. */
  visit: ofVisit,
  /** The visits on this device: when each was active last. */
  visits: ofDevice as Row<Record<string, number>>,
  /** How they have ended. Beside the others, so that a tab that notes its activity can't take an end back. */
  endedVisits: ofDevice as Row<Record<string, SessionEnd>>,

  // Who is signed in.
  securityInfo: ofVisit,
  accessToken: ofVisit,
  userId: ofVisit,
  profileUserName: ofVisit,
  lastAccessTime: ofVisit,
  fromLogedInUser: ofVisit,
  verified: ofVisit,
  firstLogin: ofVisit,
  selectedDisplayValue: ofVisit,
  entitlementstoreData: ofVisit as Row<Entitlements>,
  anotherentitlementstoreData: ofVisit as Row<Entitlements>,
  leftEntitlements: ofVisit as Row<{ application: string; list?: Entitlements }>,
  appList: ofUser as Row<{ appName: string; appValue: string }[]>,
  isNRI: ofUser,
  validationStatus: ofUser,
  vlidateStatus: ofUser,
  isGovtIdExists: ofUser,
  rolesList: ofUser,
  premierservCounter: ofUser,

  // On the way into a session.
  /** When the phone was last told to forget an MPIN. What it has kept before that signs nobody in, if it is still there. */
  mpinForgotten: ofDevice,
  /** Whoever has given the right password, and is in once the one-time password is right, too. */
  entering: ofVisitorAt(/^Otp$/) as Row<Flags>,
  agentOtpRef: ofVisit,
  agentIdamId: ofVisit,
  /** An agent who types the password instead is asked for a new one. */
  ForgotMPIN: ofUser,
  getForgotMPIN: ofVisit,
  mpinSetUpLater: ofVisit,
  /** Stands there again for whoever comes back from the next step, or from a forgotten password. */
  typedUserId: ofVisitorAt(
    /^((M|EMP|BackToM|MPINTo)?Login|ForgotMPINT|Otp|ForgotPwdOrUserId|ResetPassword)$/,
  ),
  /**
   * What mailed links have opened. Without it nobody could go on, as a link is good only once: it stays until it is used
   * up, whoever signs in meanwhile, and only the link itself leads to it.
   */
  openedLinks: ofTab as Row<
    Record<
      string,
      {
        emailOTPReference?: string
        validationStatus?: string
        custName?: string
        isMobileRequired?: unknown
        isNRI?: string
      }
    >
  >,
  /** The link that has opened the form for an agent's first password, and what the form needs. The same holds for it. */
  agentLink: ofTab as Row<{ emailData: string; agentOtpRef: string; agentIdamId: string }>,
  otpData: ofVisitorAt(newPassword) as Row<{
    otpRef: string
    userId?: string
    /** yyyy-mm-dd */
    dob: string | null
    idamId?: string
  }>,
  otpSentMsg: ofVisitorAt(newPassword),
  /** How the user id was sent. It names nobody, and whoever comes back to it reads the same. */
  forgotUserIdMsg: ofTab,

  /** What was typed into forms, by their places in the browser's history. It goes as soon as somebody signs in or out. */
  typedForms: { in: 'tab', until: 'nextSignIn', owner: 'typedFormsOf' } as Row<Record<string, Flags>>,
  typedFormsOf: ofUser,

  // Staff, and the customers that they look after.
  bmCode: ofVisit,
  usertype: ofVisit,
  role: ofVisit as Row<string[]>,
  roles: ofVisit,
  isEmployeePortal: ofUser,
  isSuperAdmin: ofVisit,
  adminEmpLoginRes: ofVisit as Row<object>,
  validUsers: ofVisit,
  userData: ofVisit,
  SelectedType: ofVisit,

  // The agent, and what is shown.
  agentCode: ofVisit,
  agencyCode: ofVisit,
  userType: ofVisit,
  clubDetails: ofVisit as Row<{ agentName?: string; agentCode?: string }>,
  financialYear: ofVisit as Row<{ year: string; value: string }[]>,
  settingsObject: ofVisit as Row<Flags>,
  AgentDetailsOf: { in: 'device', until: 'visitEnds', owner: 'AgentDetailsOf' } as const,
  AgentDetails: { in: 'device', until: 'visitEnds', owner: 'AgentDetailsOf' } as Row<{
    mobileNumber: string | number
    emailId: string
  }>,
  activePkg: ofVisit,
  activeView: ofVisit,
  activeRoute: ofVisit,
  previousPage: ofVisit,
  dashboard: ofVisit,
  trackCategory: ofVisit,
  premierServiceTag: ofVisit,
  quoteSearch: ofVisit as Row<Flags>,
  productPlanNumber: ofVisit,
  planText: ofVisit,
  SelectedPlan: ofVisit,
  Area: ofVisit,
  fromLoanReq: ofVisit,

  // What the insurer's other applications leave in a session, and this one only clears away.
  userRoles: ofVisit,
  userGender: ofVisit,
  checkPercentage: ofVisit,
  PaymentType: ofVisit,
  transactionContext: ofVisit,
  transactionId: ofVisit,
  BookedBusinessYear: ofVisit,
  clubType: ofVisit,
  leftfeedback: ofVisit,
  routeItem: ofVisit,
  modernPolicySearch: ofVisit,
  employeeDetails: ofVisit,
  entitlementsData: ofVisit as Row<Entitlements>,
  userInfo: ofVisit as Row<{
    personalProfile?: {
      firstName?: string
      lastName?: string
      orgName?: string
      contactDetails?: { address?: string; phoneNumber?: string; emailId?: string }
    }
    securityProfile?: { userRoles?: string[]; authToken?: string; pwdChangeRequired?: boolean }
    tenantId?: string
    domain?: string
    userStatus?: string
  }>,
  entitlementKeys: ofVisit as Row<{ data?: { featureId: string; enabled: string }[] }>,
  length: ofVisit,

  /** What a tab of this device has worked on: its records of work, with the marks. The piece's number is in the name. */
  copyOfWork: ofDevice as Row<Flags>,
  // Unfinished work: its number, whose it is, the route at which it waits, when it was touched last, and the work itself.
  pieceOfWork: mark,
  unfinishedWorkOf: mark,
  unfinishedWorkAt: mark,
  unfinishedWorkOn: mark,
  QNIQUOTE: ofWork,
  QUOTEREQ: ofWork,
  QUOTEREQ_PRODUCTS: ofWork,
  zoz_QuoteDetails: ofWork,
  EAPP_AGE_DATA: ofWork,
  typedPerson: ofWork,
  typedGreeting: ofWork as Row<{ occasion?: string; values: Flags }>,
  // What is exchanged with other applications: whose it is, and since when.
  handedOverTo: { in: 'device', until: 'handOverEnds' },
  handedOverOn: { in: 'device', until: 'handOverEnds' },
  EAPP_ZOZ: handedOver,
  EAPP_PLANDETAILS: handedOver,
  EAPP_QUOTE_DATA: handedOver,
  EAPP_PREMIUM_DATA: handedOver,
  planCode: handedOver,
  ILLUSTRATIONWINDOW: handedOver,
  ZozBasicDetails: handedOver as Row<Flags>,
  ZozIntegration: handedOver as Row<Flags>,

  // Contents, and which of them was chosen.
  plansSynchronised: ofDevice,
  FILES_DATA: ofDevice as Row<object[]>,
  GreetingName: ofTabAndNext as Row<{ greetingName: string }>,
  GreetingUrl: ofTabAndNext as Row<{ greetingUrl?: string }>,
} satisfies Record<string, Row<unknown>>

export type KeptName = keyof typeof keptRecords
/** What a record holds. */
export type Kept<Name extends KeptName> = (typeof keptRecords)[Name] extends { type?: infer Type }
  ? unknown extends Type
    ? string
    : Type
  : string

/** Several records by their names. */
export type Records = {
  [Name in KeptName]?: Kept<Name> extends string ? string | number | boolean | null : Kept<Name>
}

/** What the phone shell keeps, in its protected key store or beside it. It stays until the phone is told otherwise. */
export const phoneRecords = { mpinData: 'secureStore', appVersionData: 'store' } as const

export interface PhoneRecords {
  /** Says itself whose it is. Its `mpin` is the service's form of it, not the digits. */
  mpinData: {
    mobileNum: string
    userKey: string
    mpin: string
    rememberme: boolean
    userRole: string
    /** What `mpinForgotten` was when this was kept. */
    since?: string
  }
  /** What the last comparison of the application's versions found. */
  appVersionData: {
    appIdRes: string
    appVersion: string
    mandatoryUpdate: string
    packageName: string
    currentVersion: string
  }
}

export const keptNames = Object.keys(keptRecords) as KeptName[]

export const rowOf = (name: KeptName): Row<unknown> => keptRecords[name]

/** The records that go together. */
export const namesUntil = (end: Row['until']): KeptName[] =>
  keptNames.filter(name => rowOf(name).until === end)
