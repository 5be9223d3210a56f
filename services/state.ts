import { randomInt, randomUUID } from 'node:crypto'
import { Business } from './agent/business'
import { branchAgents, otherAccounts } from './login/branch'
import { type PolicyHolder, policyHolders } from './login/policyHolders'
import { QuoteBook } from './quotes/savedQuotes'

export interface Account {
  userId: string
  name: string
  /** Empty until the first one is set. */
  password: string
  /** Agents, when nothing is said. */
  role?: string
  /** What the service answers instead of going on: a result code, or an HTTP 400 with an error code. */
  result?: string
  error?: string
  pending?: boolean
  /** A customer of the earlier portal, whose contact data and policies are still to be confirmed. */
  isMigrated?: boolean
  /** Of the staff, and has never signed in. */
  isNew?: boolean
  /** The user id under which the same person is a customer. */
  sameAs?: string
  /** yyyy-mm-dd */
  dateOfBirth: string
  emailId?: string
  mobile?: string
  /** Lives abroad, and gets no text messages. */
  isNRI?: boolean
  /** Contact data taken over from the earlier portal, which nobody has confirmed yet. */
  contacts?: { emailId?: string; mobile?: string }
  failures: number
  /** How many policies the agent sells in a year. */
  policiesPerYear?: number
  /** How many quotes the agent has saved before. */
  savedQuotes?: number
  /** What the agent wants to reach this year. */
  targets?: { targetedPolicies: number; targetPreAmt: number; targetFirstYearComm: number }
}

const password = 'Agent@123'
const account = (userId: string, name: string, more: Partial<Account> = {}): Account => ({
  userId,
  name,
  password,
  dateOfBirth: '1974-08-14',
  failures: 0,
  ...more,
})

/** What the services remember while they run. */
export class State {
  accounts = [
    account('AG1001', 'Asha Verma', {
      policiesPerYear: 48,
      savedQuotes: 40,
      targets: { targetedPolicies: 60, targetPreAmt: 1_200_000, targetFirstYearComm: 120_000 },
    }),
    account('AG1002', 'Ravi Nair'),
    account('AG1003', 'Thousands of policies', { policiesPerYear: 3200 }),
    account('AG2001', 'Locked account', { result: '30501' }),
    account('AG2002', 'Expired password', { result: '32507' }),
    account('AG2003', 'Disabled role', { result: '4272' }),
    account('AG2004', 'Terminated agent', { result: '30508' }),
    account('AG2005', 'Signed in elsewhere', { error: '30526' }),
    account('AG2006', 'Validation pending', { pending: true }),
    account('AG2007', 'Unconfirmed contacts', {
      contacts: { emailId: 'old.portal@example.com', mobile: '9800000007' },
    }),
    account('CU2001', 'Meena Iyer (earlier portal)', {
      role: 'Customer',
      isMigrated: true,
      dateOfBirth: '1968-07-21',
      emailId: 'meena@example.com',
      mobile: '9811111111',
    }),
    account('CU2002', 'Meena Iyer', {
      role: 'Customer',
      dateOfBirth: '1968-07-21',
      emailId: 'meena.iyer@example.com',
      mobile: '9822222222',
    }),
    ...otherAccounts.map(([, role, userId, name, more]) => account(userId, name, { role, ...more })),
  ]

  /** One-time passwords under way, by their reference. */
  otps = new Map<string, { userId: string; otp: string; expires: number }>()
  /** The texts of captchas that nobody has answered yet. */
  captchas = new Map<string, string>()
  /** The folder with the portal's applications, to which mailed links lead. */
  portal = ''
  /** The links that were mailed, the last one at the end. */
  links: string[] = []
  policyHolders: PolicyHolder[] = policyHolders()
  /** The agents of the branch, and whom the links of invitations are for. */
  branchAgents = branchAgents()
  invitations = new Map<string, string>()
  /** Whom social services have let in, by the key that the browser got. */
  socialKeys = new Map<string, string>()
  /** Who is signed in, by web token. */
  tokens = new Map<string, Account>()
  /** Registered MPINs by user code: the digits, and the text that the phone keeps in their place. */
  mpins = new Map<string, { digits: string; kept: string }>()
  /** The ids of notifications that agents have marked as read. */
  readNotifications = new Set<string>()
  /** What the agents have sold, by user code. */
  businesses = new Map<string, Business>()
  /** Their quotes, by user code. */
  quoteBooks = new Map<string, QuoteBook>()

  find = (userId: unknown): Account | undefined => this.accounts.find(each => each.userId === userId)

  businessOf({ userId, policiesPerYear = 0 }: Account): Business {
    const business = this.businesses.get(userId) ?? new Business(policiesPerYear)
    this.businesses.set(userId, business)
    return business
  }

  quotesOf({ userId, savedQuotes }: Account): QuoteBook {
    const book = this.quoteBooks.get(userId) ?? new QuoteBook(savedQuotes)
    this.quoteBooks.set(userId, book)
    return book
  }

  /** Sends a one-time password, as far as a stand-in can: it prints it. */
  sendOtp(userId: string): { otpReference: string; idamId: string } {
    const otp = String(randomInt(100000, 1000000))
    const otpReference = randomUUID()
    this.otps.set(otpReference, { userId, otp, expires: Date.now() + 15 * 60_000 })
    if (!process.env.VITEST) console.log(`  One-time password for ${userId}: ${otp}`)
    return { otpReference, idamId: `IDAM-${userId}` }
  }

  /** Mails a link to one of the portal's pages, in the same way. */
  mail(userId: string, page: string): void {
    const link = this.portal + page
    this.links.push(link)
    if (!process.env.VITEST) console.log(`  Link for ${userId}: ${link}`)
  }

  /** Adds somebody who has no password yet. */
  addCustomer(customer: Omit<Account, 'password' | 'failures'>): Account {
    const added = account(customer.userId, customer.name, { role: 'Customer', ...customer, password: '' })
    this.accounts.push(added)
    return added
  }

  /** Adds an agent who has no password yet. */
  addAgent(userId: string, name: string): Account {
    const added = account(userId, name, { password: '', savedQuotes: 0 })
    this.accounts.push(added)
    return added
  }

  signIn(account: Account): string {
    const token = randomUUID()
    this.tokens.set(token, account)
    return token
  }
}
