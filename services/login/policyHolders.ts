/** What the policy records say of the insurer's customers. */
export interface PolicyHolder {
  policyNumber: number
  /** Without tax, as on the receipts. */
  premium: number
  name: string
  /** yyyy-mm-dd */
  dateOfBirth: string
  /** 1 for men, 2 for women */
  gender: '1' | '2'
  /** The user id of the account that the policy is in. */
  owner?: string
}

export const policyHolders = (): PolicyHolder[] => [
  {
    policyNumber: 512340001,
    premium: 12500,
    name: 'Kavita Sharma',
    dateOfBirth: '1985-03-09',
    gender: '2',
  },
  { policyNumber: 512340002, premium: 8000, name: 'Joseph Menon', dateOfBirth: '1979-11-30', gender: '1' },
  {
    policyNumber: 512340003,
    premium: 21000,
    name: 'Meena Iyer',
    dateOfBirth: '1968-07-21',
    gender: '2',
    owner: 'CU2001',
  },
  {
    policyNumber: 512340004,
    premium: 5400,
    name: 'Meena Iyer',
    dateOfBirth: '1968-07-21',
    gender: '2',
    owner: 'CU2001',
  },
]

/** Who belongs to a group scheme, by the policy of the group and the member's own code, or by the annuity's number. */
export const groupMembers = [
  { policyNumber: 'GP1001', code: 'GM1001', dateOfBirth: '1975-02-14' },
  { annuityNumber: 'GA1001', code: 'GA1001', dateOfBirth: '1955-05-05' },
]
