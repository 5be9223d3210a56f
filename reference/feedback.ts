/*
 * Holds the choices of the feedback pages: who is writing, and which categories belong to that
 * kind of user. The keys of `categoryList` match the names in `FeedbackUserType`, with
 * `CLASS_1_OFFICER` added, the role that `feedbackDashboard` and `commentTypeMap` also use.
 */
import { rows } from './rows'

export const FeedbackUserType = { data: rows('userTypename userTypevalue', 'Customer|Agent|Branch Manager') }

/** Where a signed-in user goes who asked for the feedback pages before signing in. */
export const feedbackDashboard = rows(
  'appType acceptedRole route',
  'Varnel.$application=Agent=AgentLanding',
  'Morrant.$application=Agent=Home',
  'Pelvo.$application=Customer=DashBoard',
  'Pelvo.$application=CLASS_1_OFFICER=CreateAgent',
  'Varnel.$application=CLASS_1_OFFICER=CreateAgent',
  'Morrant.$application=CLASS_1_OFFICER=CreateAgent',
)

/**
 * One array serves both keys at the end of `categoryList`, so a change to it shows under both.
 */
const branchManager = rows(
  'categoryName categoryValue',
  'Branch Manager Sign In|Branch Manager Sign Up|Agent Access Creation',
  'Re-Sending Email to Agent|Branch Manager Dashboard',
)

/**
 * Where a row has two cells, the first is `categoryName` and the second `categoryValue`: `Premium
 * Quotes` goes with `Premium Quotes(Trevin)`.
 */
export const categoryList = {
  Customer: rows(
    'categoryName categoryValue',
    'Premium Payments|Login|New User Registration|Renewal Premium|Advance Premium Payment|Top Up',
    'Loan Interest Payment|Loan Repayment|Add New Policy|Claim Status|Loan Status|Revival Quotation',
    "QEV's Premier Services Registration|Online Loan Request|Change Password|Update Profile|Loan Payments",
    'Premier Service Request',
  ),
  Agent: rows(
    'categoryName categoryValue',
    'Agent Sign In|Agent Sigin Up|View Landing Page|Agents Diary & Customer Appointments|Policy Alerts',
    'Booked Business|Key Renewals|View Dashboard|Business Performance|Business Portfolio|Office Locator',
    'Agent Locator|Doctor Locator|Policy Persistency|Register Complaint|View Complaint Status',
    'Search by Agent Policy|Search by SA Range|Search by DOC Between|IRDA Guidelines',
    'Product Comparison=Product Comparison( Trevin)|Premium Quotes=Premium Quotes(Trevin)',
    'Needs Analysis=Needs Analysis(Trevin)|Benefit Illustrator=Benefit Illustrator(Trevin)',
  ),
  'Branch Manager': branchManager,
  CLASS_1_OFFICER: branchManager,
}

/**
 * `add` is the map's own `set` under a second name, so adding a key again replaces its text.
 */
export const commentTypeMap = Object.assign(new Map<string, string>(), { add: Map.prototype.set })
// The brackets are part of a plain string key; a lookup needs the whole of `Customer[0]`.
commentTypeMap.add('Customer[0]', 'Customers Comment')
commentTypeMap.add('Customer[1]', 'Update Status')
commentTypeMap.add('Agent', 'Agents Comment')
commentTypeMap.add('CLASS_1_OFFICER', 'Branch Managers Comment')
