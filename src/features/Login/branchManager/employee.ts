import { beginSession, type Person } from '#core/session/beginSession'
import { sessionSignal } from '#core/session/endSession'
import { startPages } from '#core/session/startPages'
import { words } from '#core/texts/words'
import { type Content, html } from '#framework/markup'
import { router } from '#framework/router'
import { openAdministration } from '../roles/administration'
import type { Result } from '../shared/results'
import type { IdentityNumbers } from './service'

/** The insurer's record of somebody on its staff. */
export interface EmployeeDetails extends IdentityNumbers {
  empName: string
  role: string
  salaryRollNo: string
  dob: string
  gender: string
  emailId: string
  countryCode: string
  mobile: string
}

export interface NewEmployee {
  record: EmployeeDetails
  person: Person
}

let waiting: NewEmployee | undefined

/**
 * Somebody who signs in for the first time, on the way to the screen that asks to confirm the insurer's record. There are
 * identity numbers in it, so it is kept nowhere else: a page that is loaded anew leads to the sign-in.
 */
export const newEmployee = {
  announce(record: object, person: Person): void {
    waiting = { record: record as EmployeeDetails, person }
    // Whoever goes back before the screen is there leaves it to nobody.
    sessionSignal().addEventListener('abort', () => newEmployee.take())
  },

  take(): NewEmployee | undefined {
    const employee = waiting
    waiting = undefined
    return employee
  },
}

export const welcome = ({ empName, role }: EmployeeDetails): Content =>
  html`${words.WELCOME} ${empName} ${role && html`<small>(${role})</small>`}`

/** The answer to a confirmed record, or to a confirmed account. */
export interface ConfirmReply {
  resultInfoList: Result[]
  accesstoken: string
  /** The accounts that the person has already, to be sent back as they come. */
  validUsers: string
  userData: string
  /** Their roles, joined by commas. */
  roles: string
}

const administrative = ['CUSTOMER_ZONE', 'ADMIN', 'PORTALSUPPORT', 'MIS_ADMIN', 'RECON_ADMIN', 'EMPLOYEE']

/** Somebody on the staff is in: begins the session, and opens the first page. */
export function letIn(accessToken: string, person: Person): void {
  beginSession(accessToken, { ...person, accessToken })
  if (administrative.includes(person.userRole.toUpperCase())) openAdministration()
  else router.redirectTo(startPages.branchManagers)
}
