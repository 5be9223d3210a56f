import { beginSession } from '#core/session/beginSession'
import { kept } from '#core/session/kept'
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

let waiting: EmployeeDetails | undefined

/**
 * The record of somebody who signs in for the first time, on its way to the screen that asks to confirm it. There are
 * identity numbers in it, so it is kept nowhere else: a page that is loaded anew leads to the sign-in.
 */
export const newEmployee = {
  announce(record: object): void {
    waiting = record as EmployeeDetails
  },

  take(): EmployeeDetails | undefined {
    const record = waiting
    waiting = undefined
    return record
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
export function letIn(accesstoken: string, role: string): void {
  kept.set('accessToken', accesstoken)
  kept.set('userRole', role)
  beginSession(accesstoken)
  if (administrative.includes(role.toUpperCase())) openAdministration()
  else router.redirectTo(startPages.branchManagers)
}
