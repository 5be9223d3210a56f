/*
 * Answer lists for leads, risk questions and needs analysis. The helper table turns the short
 * texts into rows, with one array serving as both default and English rows. Field names differ
 * from table to table, so a reader has to use the names in the first argument. Some of the risk
 * answers are gathered again, with the relations to the insured, into a map of labels.
 */
import { RealtionToInsured } from './people'
import { labels, table } from './rows'

// Leads

export const LeadInteractionType = table('name value', 'F2F Meeting|Phone|Email')
/**
 * Has the same texts as LeadInteractionType, under other field names.
 */
export const AgentCustomerInteractionType = table(
  'activityTypeName activityTypeValue',
  'F2F Meeting|Phone|Email',
)
export const LeadInteractionTasks = table(
  'activityName activityValue',
  'Attempt To Engage|Direct Contact With Lead|Sent Wake Up Pack|Set Up Appointment|Initial Meeting',
  'Demo Completed|Form From Customer|Follow-up|Flag For No Response|Undo Previous Action',
)
export const AgentCustomerAddOtherPolicy = table('name value', 'Whole Life|Term Life|Annuity')

// Risk questions

export const PolicyType = table(
  'key value',
  'Whole Life|Term Life|Annuity|Universal Life|Variable Universal Life',
)
export const Ailment = table(
  'key value',
  'No Disease|Coronary Artery Disease|Heart Disease|Peripheral Vascular Disease|Diabetes Mellitus',
  'Kidney Disease|High Blood Pressure|Mental Illness|Cancer|Other',
)
export const TobaccoUsage = table('key value', 'Current User|Prior User|Non User')
export const CrimeType = table('key value', 'Fraud|Burglary|Forgery')
export const PurposeOfTravel = table('key value', 'Business|Personal')
export const ModeOfTravel = table('key value', 'Air|Ship|Train|Automobile')
export const ActivityType = table(
  'key value',
  'Aviation|Rock Climbing|Mountain Climbing|Ballooning|Bungee Jumping|Boat Racing|Motor Bike Racing',
)

/**
 * Takes the values, not the keys, and maps each to itself. A text found in several tables gives
 * one label, because the result is an object. A new answer in one of these six tables gets its
 * label without a change here, but TobaccoUsage and PurposeOfTravel are not among them.
 */
export const dataViewLocale = {
  IN_En: labels(
    [PolicyType, CrimeType, ModeOfTravel, ActivityType, Ailment, RealtionToInsured].flatMap(answers =>
      answers.data.map(answer => answer.value),
    ),
  ),
}

// Needs analysis

export const RiskCategoryType = table(
  'categoryValue categoryName',
  'Moderate|Aggressive|Conservative|Same as System',
)
export const InvestmentExpType = table('investExprValue investExprName', 'Extensive|Good|Limited|None')
export const InvestmentExpYears = table(
  'investmentExpValue investmentExpDisplay',
  '0 Years|1-3 Years|4-6 Years|7-10 Years|>10 Years',
)
export const FoundSourceType = table(
  'foundSourceValue foundSourceName',
  'Bank Account|Inheritance|Sale of other Asset|Other',
)
/**
 * '1=Danger' gives the weightage '1' and puts Danger in both other fields. Weights are texts, so
 * they need converting before a sum: '1' + '3' is '13'.
 */
export const RiskDefinitionType = table(
  'weightage riskDefValue riskDefDisplay',
  '1=Danger|3=Opportunity|4=Thrill|2=Uncertainty',
)
export const RiskInvestmentType = table(
  'riskExpValue riskExpDisplay',
  'Some what frequently|Very frequently|Very rarely',
)
export const RiskCoverageType = table(
  'CoverageValue CoverageDisplay',
  'Complete|Considerable|Some|Very little',
)
export const IncomeFrequencyType = table(
  'frequencykey frequencyvalue',
  'Weekly|Monthly|Quarterly|Semi Annually|Annually',
)
/**
 * The rows are not in the order of typeId, so find them by id and not by position: ICTYID01 is the
 * fifth.
 */
export const FinancialIncomeType = table(
  'typeId incomeKey incomeValue',
  'ICTYID07=Bonus',
  'ICTYID03=Business Income',
  'ICTYID06=Commission',
  'ICTYID02=Investment Income (interest, dividend)',
  'ICTYID01=Payroll Income/ Pay',
  'ICTYID04=Retirement Income (already in payout phase)',
  'ICTYID05=Rental',
  'ICTYID08=Other',
)
/**
 * Three cells serve four fields, so Mortgages is both key and value. LID01 comes back in the last
 * row, after those of LID02, so a group has to be filtered by liabilityId and can't be cut out as
 * one run.
 */
export const LiabilitiesTypes = table(
  'liabilityId typeId key value',
  'LID01=LCTYID01=Mortgages',
  'LID01=LCTYID02=Credit Cards',
  'LID01=LCTYID03=Personal Loans',
  'LID02=LCTYID04=Legal Judgements',
  'LID02=LCTYID05=Child Support',
  'LID02=LCTYID06=Taxes',
  'LID01=LCTYID07=Other',
)
/**
 * The categoryId is itself a readable text, repeated in each row, so a new wording has to go into
 * all rows of the category or the group splits.
 */
export const ExpensesTypes = table(
  'categoryId typeId key value',
  'Money I Spend=ECTYID01=Big Events',
  'Bills I Pay=ECTYID02=Cable/TV',
  'Money I Spend=ECTYID03=Charity',
  'Money I Spend=ECTYID04=Clothing',
  'Bills I Pay=ECTYID05=Communication/ Connectivity',
  'Bills I Pay=ECTYID06=Education',
  'Money I Spend=ECTYID07=Entertainment/ Family Activities',
  'Bills I Pay=ECTYID08=Food/ Groceries',
  'Money I Spend=ECTYID09=Gifts',
  'Money I Spend=ECTYID10=Hobbies',
  'Bills I Pay=ECTYID11=Insurance Premiums',
  'Bills I Pay=ECTYID12=Medical',
  'Bills I Pay=ECTYID13=Rent',
  'Bills I Pay=ECTYID14=Utilities',
)
/**
 * The keys are texts, and 'False' is truthy, so they have to be compared as texts.
 */
export const IsKnownFamilyHistory = table('key value', "True=Yes|False=No|DontKnow=I Don't Know")
