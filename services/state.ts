import { randomInt, randomUUID } from 'node:crypto'

export interface Account {
  userId: string
  name: string
  password: string
  /** What the service answers instead of going on: a result code, or an HTTP 400 with an error code. */
  result?: string
  error?: string
  pending?: boolean
  /** An agent whose business is still to begin. */
  isNew?: boolean
  failures: number
}

const password = 'Agent@123'
const account = (userId: string, name: string, more: Partial<Account> = {}): Account => ({
  userId,
  name,
  password,
  failures: 0,
  ...more,
})

/** What the services remember while they run. */
export class State {
  accounts = [
    account('AG1001', 'Asha Verma'),
    account('AG1002', 'Ravi Nair', { isNew: true }),
    account('AG2001', 'Locked account', { result: '30501' }),
    account('AG2002', 'Expired password', { result: '32507' }),
    account('AG2003', 'Disabled role', { result: '4272' }),
    account('AG2004', 'Terminated agent', { result: '30508' }),
    account('AG2005', 'Signed in elsewhere', { error: '30526' }),
    account('AG2006', 'Validation pending', { pending: true }),
  ]

  /** One-time passwords under way, by their reference. */
  otps = new Map<string, { userId: string; otp: string }>()
  /** Who is signed in, by web token. */
  tokens = new Map<string, Account>()
  /** Registered MPINs by user code: the digits, and the text that the phone keeps in their place. */
  mpins = new Map<string, { digits: string; kept: string }>()

  find = (userId: unknown): Account | undefined => this.accounts.find(each => each.userId === userId)

  /** Sends a one-time password, as far as a stand-in can: it prints it. */
  sendOtp(userId: string): { otpReference: string; idamId: string } {
    const otp = String(randomInt(100000, 1000000))
    const otpReference = randomUUID()
    this.otps.set(otpReference, { userId, otp })
    if (!process.env.VITEST) console.log(`  One-time password for ${userId}: ${otp}`)
    return { otpReference, idamId: `IDAM-${userId}` }
  }

  signIn(account: Account): string {
    const token = randomUUID()
    this.tokens.set(token, account)
    return token
  }
}
