/*
 * Signs in employees and members of group schemes with one shared routine, and supplies the result
 * shape and the password check that the other sign-ins use too. The check changes the account's
 * failure count, so each call to it is an attempt and not a mere question.
 */
import { decrypt } from '../secrets'
import type { Call, Endpoint } from '../server'
import type { Account } from '../state'

/** The sign-ins of staff and of group schemes. */

/** What the sign-in services say, by the code that the portal knows it by. */
export const result = (resultCode: string, resultDesc = '') => ({
  status: 200,
  resultInfoList: [{ resultCode, resultDesc }],
})

const inGroupScheme = (role: unknown) => String(role).startsWith('GROUP')

/** Says what is wrong with a password, and counts. */
export function refusedPassword(account: Account, password: string): string | undefined {
  // From six failures on, even the right password is refused, and the count is no longer reset
  // here.
  if (account.failures >= 6) return '30501'
  if (account.password && password === account.password) {
    account.failures = 0
    return undefined
  }
  account.failures++
  // The first two wrong tries give 30507, the third to sixth 30562, and any later try 30501 from
  // above.
  return account.failures >= 3 ? '30562' : '30507'
}

const userData = ({ name }: Account) => ({
  name,
  lastAccessTime: '2026-12-31 18:05:00',
  isGovtIdExists: true,
})

function authenticate(call: Call, role: unknown): unknown {
  const { state, body } = call
  // The role has to match as well, so the right userId under another role counts as unknown.
  const account = state.accounts.find(each => each.userId === body.userId && each.role === role)
  if (!account) return inGroupScheme(role) ? result('30505') : { ...result('30509'), status: 500 }
  const wrong = refusedPassword(account, decrypt(body.password))
  if (wrong) return result(wrong)
  const asksForBirth = role !== 'GROUP_POLICY_MASTER' && role !== 'EMPLOYEE'
  if (asksForBirth && body.dob !== account.dateOfBirth) return result('30504')
  if (inGroupScheme(role))
    return { status: 200, ...userData(account), accesstoken: state.signIn(account), validationStatus: 'Y' }
  // A new employee gets the staff record to look at, but no token yet.
  if (account.isNew) return { ...result('BM00002'), name: account.name, employeeDetails: employee(account) }
  return {
    ...result('BM00019'),
    ...userData(account),
    accesstoken: state.signIn(account),
    roles: [account.role],
  }
}

/** The insurer's record of somebody on its staff. */
export const employee = ({ name, userId, dateOfBirth }: Account) => ({
  empName: name,
  role: 'Branch Manager',
  salaryRollNo: '204417',
  dob: dateOfBirth,
  gender: 'M',
  emailId: userId,
  countryCode: '91',
  mobile: '919840012399',
  pan: 'AFZPK7190K',
  passportNumber: null,
  aadhar: null,
})

export const staffEndpoints: Record<string, Endpoint> = {
  'BFFService/v1.0/login/authenticate': call => authenticate(call, call.body.userRole),
  'BFFService/v1.0/login/empauthenticate': call => authenticate(call, 'EMPLOYEE'),
}
