import type { Account } from '../state'

/** An agent as the agency master knows him or her, and how far the sign-up to the portal is. */
export interface BranchAgent {
  agencyCode: string
  name: string
  /** The development officer's. */
  doCode: string
  gender: 'M' | 'F'
  dob: string
  pan: string | null
  passportNumber: string | null
  aadhar: string | null
  email: string
  mobile: string
  signUp: 'none' | 'pending' | 'validated'
}

const rows: [code: string, name: string, officer: string, signUp: BranchAgent['signUp']][] = [
  ['AG1001', 'Asha Verma', 'DO2204', 'validated'],
  ['AG1002', 'Ravi Nair', 'DO2204', 'validated'],
  ['AG1101', 'Anil Singh', 'DO2204', 'pending'],
  ['AG1136', 'Deepa Reddy', 'DO2204', 'pending'],
  ['AG1188', 'Farida Sheikh', 'DO2217', 'none'],
  ['AG1190', 'Gopal Nair', 'DO2217', 'none'],
  ['AG1150', 'Lata Joshi', 'DO2204', 'none'],
]

/** The agents of the branch. Some have no PAN on record, and some a passport. */
export const branchAgents = (): BranchAgent[] =>
  rows.map(([agencyCode, name, doCode, signUp], at) => ({
    agencyCode,
    name,
    doCode,
    signUp,
    gender: 'RaviAnilGopal'.includes(name.split(' ')[0]) ? 'M' : 'F',
    dob: `19${70 + at}-06-2${at}`,
    pan: agencyCode === 'AG1190' ? null : `BQXPA${1230 + at}K`,
    passportNumber: at % 2 ? `M812345${at}` : null,
    aadhar: at % 2 ? null : `23456789012${at}`,
    email: `${name.replace(' ', '.').toLowerCase()}@agents.qev.example`,
    mobile: `9198400123${40 + at}`,
  }))

/** The accounts of everybody who isn't an agent, with the address at which each signs in. */
export const otherAccounts: [
  address: string,
  role: string,
  userId: string,
  name: string,
  more?: Partial<Account>,
][] = [
  ['Varnel/', 'CLASS_1_OFFICER', 'priya.menon@qev.example', 'Priya Menon'],
  ['Varnel/', 'CLASS_1_OFFICER', 'arjun.das@qev.example', 'Arjun Das', { isNew: true }],
  ['Varnel/', 'CLASS_1_OFFICER', 'meena.iyer@qev.example', 'Meena Iyer', { isNew: true, sameAs: 'CU2002' }],
  ['Pelvo/', 'GROUP_POLICY_MASTER', 'GP2001', 'Sagar Textiles'],
  ['Pelvo/', 'GROUP_SCHEME_MEMBER', 'GS2001', 'Harpreet Gupta'],
  ['Pelvo/', 'GROUP_ANNUITY_MEMBER', 'GA2001', 'Sunita Pillai'],
  ['Admin/', 'ADMIN', 'admin@qev.example', 'Portal Administrator'],
  ['Admin/', 'PORTALSUPPORT', 'support@qev.example', 'Portal Support'],
  ['Admin/', 'MIS_ADMIN', 'mis@qev.example', 'MIS Administrator'],
  ['Admin/', 'CUSTOMER_ZONE', 'zone@qev.example', 'Customer Zone'],
  ['Admin/#EMPLogin', 'EMPLOYEE', 'employee@qev.example', 'Rahul Joshi'],
]
