import { reverseFormatDate } from '#core/formats/dates'
import { withMaskedNumbers } from '#core/formats/identityNumbers'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { isPhoneApp } from '#platform/phone'
import { session } from '#platform/session'
import { zv_select } from '#widgets/fields/choice'
import { letIn } from '../branchManager/employee'
import {
  type Entry,
  expiredPassword,
  type LoginReply,
  type Outcome,
  SignInForm,
  type Way,
} from '../SignInForm'
import * as signIn from '../signIn'
import * as common from './common'
import { rolesLocale } from './rolesLocale'

/** The sign-ins of the insurer's staff: administrators, the customer zone, employees and branch managers. */

const text = locale.getConfigs(rolesLocale)

/** What differs between them. */
interface Kind {
  /** What somebody is called whose name the services don't tell; as a rule by the role. */
  name?: string
  /** Codes that mean something else here than for an agent. */
  refusals?: Record<string, Outcome>
  /** Where an employee confirms the record that the insurer has. */
  confirm: string
  /** Which part of the last access's date comes first. */
  first?: 'year'
  /** What the session keeps besides. */
  note?: (reply: Partial<LoginReply>, entry: Entry) => void
}

/** What the services mean when they haven't handled a request. */
const notHandled: Record<string, string> = {
  3010: text.ID_LOGIN_GENERIC_TEXT,
  4272: text.ID_ROLEDISABLED_LOGIN,
  30509: text.QEV_Login_SERVICEMESSAGES_30509,
  32503: text.ID_LOGIN_GENERIC_TEXT,
}

/** An answer that lets somebody in, but lacks what that takes, is none. */
const incomplete: Record<string, string> = {
  BM00002: signIn.resultText('BM00018'),
  BM00019: text.ID_LOGIN_GENERIC_TEXT,
}

const enterAs =
  ({ name, refusals = {}, confirm, first, note }: Kind) =>
  (reply: Partial<LoginReply>, entry: Entry): Outcome | undefined => {
    const code = signIn.resultOf(reply)?.resultCode
    const refuse = (reason: string) => ({ text: reason, focus: 'userId' })
    if (!code) return refuse(text.ID_INVALID_LOGIN_TEXT)
    if (Number(reply.status) !== 200 && notHandled[code]) return refuse(notHandled[code])

    const { accesstoken } = reply
    const employeeDetails = reply.employeeDetails && withMaskedNumbers(reply.employeeDetails)
    const isIn = code === 'BM00019' && accesstoken
    const isKnown = code === 'BM00002' && employeeDetails
    if (Number(reply.status) !== 200 || (!isIn && !isKnown))
      return refusals[code] ?? refuse(incomplete[code] ?? signIn.resultText(code))

    if (!isPhoneApp()) session.set('fromLogedInUser', location.pathname)
    session.set('userId', entry.userId)
    session.set('profileUserName', reply.name || name || entry.userRole)
    session.set('verified', false)
    note?.({ ...reply, employeeDetails }, entry)
    if (isIn) {
      session.set('bmCode', entry.userId)
      session.set('lastAccessTime', reverseFormatDate(reply.lastAccessTime, first))
      letIn(accesstoken, entry.userRole)
    } else {
      session.setRecord('employeeDetails', employeeDetails)
      router.redirectTo(confirm)
    }
  }

const lowerCase = ({ userId }: Record<string, unknown>) => String(userId).toLowerCase()

/** Staff type the first part of their mail address. Who has typed all of it needs no second tail. */
const withTail = (userId: string, { emailTail }: Record<string, unknown>) =>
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

/** These roles know some codes by texts of their own. */
const administrative = {
  refusals: Object.fromEntries(
    Object.entries({ ...text, QEV_CZROLE_LOGIN_30505: text.ID_LOGIN_GENERIC_TEXT }).flatMap(
      ([key, reason]) => {
        const [, code] = /^QEV_CZROLE_LOGIN_(.*)/.exec(key) ?? []
        return code ? [[code, { text: String(reason), focus: 'userId' }]] : []
      },
    ),
  ),
  note: (reply: Partial<LoginReply>, { userRole }: Entry) => {
    session.set('usertype', userRole)
    session.setRecord('role', reply.roles)
  },
}

const administrator: Way = {
  ...staff,
  beside: () => [emailTail()],
  fields: () => [common.dateOfBirth()],
  identity: values => withTail(lowerCase(values), values),
  enter: enterAs({ ...administrative, confirm: 'EmployeeSignUp' }),
  errors: { 32507: expiredPassword },
}

const customerZone: Way = {
  ...administrator,
  identity: values => withTail(String(values.userId), values),
  enter: enterAs({ ...administrative, name: 'Customer_Zone', confirm: 'CustomerZoneSignUp' }),
}

const employee: Way = {
  ...staff,
  identity: lowerCase,
  address: configUrl.common.EMP_SIGNIN_URL,
  body: ({ userId, password }) => ({ userId, password, app: 'empPortal' }),
  enter: enterAs({
    confirm: 'EmployeeSignUp',
    note(reply) {
      session.setRecord('adminEmpLoginRes', reply)
      session.setRecord('role', reply.roles)
      signIn.storeEntitlements(reply.data, 'empPortal')
      session.set('isEmployeePortal', isEmployeePortal)
      session.set('isSuperAdmin', reply.isSuperAdmin)
    },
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
      30507: { text: signIn.invalidPassword, focus: 'password' },
      30562: [{ text: text.ID_BM_THREE_TIMES_MSG, inBox: true }, { text: signIn.invalidPassword }],
      BM00003: { text: text.WRONG_NAME_OR_PASSWORD },
    },
    confirm: 'BranchManager',
    first: 'year',
  }),
}

class AdminLoginView extends SignInForm {
  override way = session.get('userRole') === 'CUSTOMER_ZONE' ? customerZone : administrator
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
