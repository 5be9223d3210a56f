import { reverseFormatDate } from '#core/formats/dates'
import { configUrl } from '#core/services/config'
import type { Details } from '#core/session/beginSession'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_select } from '#widgets/fields/choice'
import { letIn, newEmployee } from '../branchManager/employee'
import {
  type Entry,
  expiredPassword,
  type LoginReply,
  type Outcome,
  SignInForm,
  type Way,
} from '../SignInForm'
import { resultOf, resultText } from '../shared/results'
import * as signIn from '../signIn'
import * as common from './common'
import { rolesLocale } from './rolesLocale'

/** The sign-ins of the insurer's staff: administrators, the customer zone, employees and branch managers. */

const text = locale.getConfigs(rolesLocale)

/** What differs between them once the services have answered. */
interface Kind {
  /** What somebody is called whose name the services don't tell; as a rule by the role. */
  name?: string
  /** Codes that mean something else here than for an agent. */
  refusals?: Record<string, Outcome>
  /** The route on which somebody new confirms the record that the insurer has. */
  confirmRoute: string
  /** The date of the last access is kept with this part first; as a rule with the day. */
  dateBegins?: 'year'
  /** Keeps more of the reply in the session. */
  keep?: (reply: Partial<LoginReply>, entry: Entry) => Details
}

const refusal = (reason: string): Outcome => ({ text: reason, focus: 'userId' })

/** What some codes mean when the reply's own status says that it failed. */
const failures: Record<string, string> = {
  3010: text.ID_LOGIN_GENERIC_TEXT,
  4272: text.ID_ROLEDISABLED_LOGIN,
  30509: text.QEV_Login_SERVICEMESSAGES_30509,
  32503: text.ID_LOGIN_GENERIC_TEXT,
}

/** What is said when a code of success comes without the token or the record that belongs to it. */
const incomplete: Record<string, string> = {
  BM00002: resultText('BM00018'),
  BM00019: text.ID_LOGIN_GENERIC_TEXT,
}

const enterAs =
  ({ name, refusals = {}, confirmRoute, dateBegins, keep }: Kind) =>
  (reply: Partial<LoginReply>, entry: Entry): Outcome | undefined => {
    const code = resultOf(reply)?.resultCode
    const ok = Number(reply.status) === 200
    if (!code) return refusal(text.ID_INVALID_LOGIN_TEXT)
    if (!ok && failures[code]) return refusal(failures[code])

    // The insurer's record has identity numbers in it, which the session must not keep.
    const { employeeDetails, ...rest } = reply
    const { accesstoken } = rest
    const isIn = ok && code === 'BM00019' && accesstoken
    const record = ok && code === 'BM00002' && employeeDetails
    if (!isIn && !record) return refusals[code] ?? refusal(incomplete[code] ?? resultText(code))

    const { userId, userRole } = entry
    const person = {
      userId,
      userRole,
      profileUserName: reply.name || name || userRole,
      bmCode: userId,
      lastAccessTime: reverseFormatDate(reply.lastAccessTime, dateBegins),
      ...keep?.(rest, entry),
    }
    if (isIn) letIn(accesstoken, person)
    else if (record) {
      newEmployee.announce(record, person)
      router.redirectTo(confirmRoute)
    }
  }

const lowerCase = ({ userId }: Record<string, unknown>) => String(userId).toLowerCase()

/** Administrators type the first part of their mail address, and choose the rest from a list. Some type all of it. */
const mailAddress = (userId: string, { emailTail }: Record<string, unknown>) =>
  userId.includes('@') ? userId : userId + emailTail

const emailTail = () =>
  zv_select({
    name: 'emailTail',
    label: text.EMAIL_TAIL,
    rows: STAFF_MAIL_TAILS.map(value => ({ value, text: value })),
    value: STAFF_MAIL_TAILS[0],
  })

const staff = {
  userId: text.ID_Org_Login_Label_UserID,
  model: common.Login,
  address: configUrl.common.SIGNIN_URL,
  body: ({ userId, password, userRole, dob }: Entry) => ({ userId, password, userRole, dob }),
}

/** What administrators and the customer zone have in common. */
const administrative = {
  refusals: {
    30501: refusal(text.QEV_CZROLE_LOGIN_30501),
    30505: refusal(text.ID_LOGIN_GENERIC_TEXT),
    30507: refusal(text.QEV_CZROLE_LOGIN_30507),
    30513: refusal(text.QEV_CZROLE_LOGIN_30513),
    30562: refusal(text.QEV_CZROLE_LOGIN_30562),
    BM00001: refusal(text.QEV_CZROLE_LOGIN_BM00001),
    BM00022: refusal(text.QEV_CZROLE_LOGIN_BM00022),
    BM00024: refusal(text.QEV_CZROLE_LOGIN_BM00024),
  },
  keep: ({ roles }: Partial<LoginReply>, { userRole }: Entry) => ({ usertype: userRole, role: roles }),
}

const administrator: Way = {
  ...staff,
  beside: () => [emailTail()],
  fields: () => [common.dateOfBirth()],
  identity: values => mailAddress(lowerCase(values), values),
  enter: enterAs({ ...administrative, confirmRoute: 'EmployeeSignUp' }),
  errors: { 32507: expiredPassword },
}

const customerZone: Way = {
  ...administrator,
  identity: values => mailAddress(String(values.userId), values),
  enter: enterAs({ ...administrative, name: 'Customer_Zone', confirmRoute: 'CustomerZoneSignUp' }),
}

const employee: Way = {
  ...staff,
  identity: lowerCase,
  address: configUrl.common.EMP_SIGNIN_URL,
  body: ({ userId, password }) => ({ userId, password, app: 'empPortal' }),
  enter: enterAs({
    confirmRoute: 'EmployeeSignUp',
    keep: reply => ({
      ...signIn.entitlementsOf(reply.data, 'empPortal'),
      adminEmpLoginRes: reply,
      role: reply.roles,
      isEmployeePortal,
      isSuperAdmin: reply.isSuperAdmin,
    }),
  }),
  errors: { 32507: expiredPassword },
}

const branchManager: Way = {
  ...staff,
  userId: text.BRANCH_MANAGER_QEV_MAIL_ID,
  fields: () => [common.dateOfBirth()],
  identity: lowerCase,
  ahead: () => void import('../branchManager/routes').catch(() => {}),
  enter: enterAs({
    name: 'Branch Manager',
    refusals: {
      30501: { text: text.ID_BM_LOCKED_MSG, inBox: true },
      30507: signIn.wrongPassword,
      30562: [signIn.wrongPassword, { text: text.ID_BM_THREE_TIMES_MSG, inBox: true }],
      BM00003: { text: text.WRONG_NAME_OR_PASSWORD },
    },
    confirmRoute: 'BranchManager',
    dateBegins: 'year',
  }),
}

class AdminLoginView extends SignInForm {
  override get way() {
    return this.userRole === 'CUSTOMER_ZONE' ? customerZone : administrator
  }
}
export const adminloginview = widget('adminloginview', AdminLoginView)

class EmpLoginView extends SignInForm {
  override way = employee
}
export const emploginview = widget('emploginview', EmpLoginView)

class BranchMgrLoginView extends SignInForm {
  override way = branchManager
}
export const branchmgrloginview = widget('BranchMgrLoginView', BranchMgrLoginView)
