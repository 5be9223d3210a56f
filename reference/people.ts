/*
 * Holds the choice lists and code tables about a person: work, income, family, contact and
 * security questions. Lists are written as text, with `|` between rows and `=` between the cells
 * of a row, in the order of the field names given first. The `Enum_` tables go the other way, from
 * a stored code to its label.
 */
import { labels, rows, table } from './rows'

// Personal details

/** The first row stands for a choice not yet made and has nothing to sort by. */
const occupations: { key: string; value: string; forSort?: string }[] = [
  { key: '', value: 'Select' },
  ...rows(
    'key value forSort',
    'Teacher|Professional=IT Professional|Govt. Employee=Government Employee|Others',
  ),
]

/**
 * Both names hold one array, whose first row lacks `forSort`; code that sorts has to allow for
 * that.
 */
export const Occupation = { data: occupations, data_IN_En: occupations }
/**
 * Compared with `Occupation`, this adds `House Wife` and has no `Select` row.
 */
export const OccupationD2C = table(
  'key value forSort',
  'Teacher|Professional=IT Professional|Govt. Employee=Government Employee|House Wife|Others',
)
/**
 * Commas and slashes belong to the labels: `Office, Sales` is one row.
 */
export const OccupationClass = {
  data: rows(
    'key value',
    'Board Member|Corporate Officer|Flagged Occupation|Homemaker|Military|Office, Sales|Officer/Board Member',
    'Owner|Owner/Employee|Part-Time Employee|Partner|Professional, Managerial|Retired|Salaried|Self-Employed',
    'Skilled, Semi-skilled|Sole Proprietor|Student|Unemployed|Unskilled',
  ),
}
export const EmploymentStatus = table(
  'key value',
  'Employed|Self Employed|Unemployed|Retired|House Wife|Student',
)
/**
 * `Z_Other` sorts after `Terminated`, which keeps the catch-all at the end; as plain `Other` it
 * would come before it.
 */
export const ReasonForUnemployment = table(
  'key value forSort',
  'Laid off=Laid Off|Disabled|Terminated|Other=Other=Z_Other',
)
/**
 * The key numbers the band and is no amount: 4 means 16 - 20 Lakh. The `Select` row has an empty
 * key.
 */
export const AnnualIncome = table(
  'key value',
  '=Select|1=< 5 Lakh|2=5 - 10 Lakh|3=11 - 15 Lakh|4=16 - 20 Lakh|5=21 - 25 Lakh|6=26 - 30 Lakh',
  '7=31 - 35 Lakh|8=36 - 40 Lakh|9=More than 40 Lakh',
)
export const EducationQualification = table(
  'key value',
  '=Select|High School|General Education Diploma|Graduate|Masters|Post Graduate|Doctorate',
  'Doctor of Medicine|Doctor of Dentistry',
)
export const MaritalStatus = table('name value', 'Married=1|Single=2')
/**
 * This is `MaritalStatus` turned round, so both must change together.
 */
export const Enum_MaritalStatus = { 1: 'Married', 2: 'Single' }
export const GenderType = table('name value', 'Male=1|Female=2')
/**
 * Letters are the codes here, while `GenderType` uses 1 and 2; values from one list do not fit the
 * other.
 */
export const RGGenderType = table('name value', 'Male=M|Female=F|Others=O')
export const Enum_Gender = { 1: 'Male', 2: 'Female' }
export const Enum_Gender_Policy_Details = { M: 'Male', F: 'Female', J: 'Joint Policy' }
export const GovID = table('key value', "SSN|Driver's License=License|Tax ID=TaxID|Passport")

// Family relations

export const RelationType = table('name value', 'Spouse|Son|Daughter')
/**
 * The two lists differ in content as well as order: `Spouse` is only in the second.
 */
export const RelationDescriptionType = {
  data: rows('name value', 'Son|Daughter|Brother|Sister|Father|Mother'),
  data_IN_En: rows('name value', 'Daughter|Son|Spouse'),
}
export const RelationShipType = table(
  'typeId typeName',
  'Father|Mother|Son|Daughter|Sister|Brother|Husband|Wife|Other',
)
export const RealtionToInsured = table(
  'key value',
  'Father|Mother|Son|Daughter|Sister|Brother|Husband|Wife|No Relation|Other',
)

const enrolled = rows('name value', 'Self|Spouse|Child')
/**
 * In Hindi the name is translated but the value stays English, so code that compares values works
 * in either language.
 */
export const EnrollPoliciesRelationDescriptionType = {
  data: enrolled,
  data_US_En: enrolled,
  data_IN_Hi: rows('name value', 'स्वयं=Self|पति या पत्नी=Spouse|बच्चा=Child'),
}

export const AuthorisedRepresentativeRelationship = { data: rows('name value', 'Spouse=3|Child=4|Others=5') }
export const BeneficiaryType = table('typeId typeName', 'Person')
/**
 * `labels` is given a list of words, hence the split.
 */
export const relation = {
  IN_En: labels('Mother|Self|Father|Spouse|Brother|Child|Fiancee|Person|Trust|Organization'.split('|')),
}
/**
 * Letters have a meaning only within their table: `M` is `Mother` here, but `Male` in
 * `Enum_Gender_Policy_Details`.
 */
export const Enum_Relation_Status = {
  W: 'Wife',
  H: 'Husband',
  D: 'Daughter',
  S: 'Son',
  M: 'Mother',
  F: 'Father',
  R: 'Sister',
  B: 'Brother',
  X: 'Other',
}

// Address and contact

export const AddressType = table('name value', 'Mailing|Residence|Business')
export const AddressCustomerType = table('name value', 'Office|Residence|Business')
export const ResidenceTypes = table('typeId typeName', 'Residence|Business|Office')
export const PreferredNumber = table('key value', 'Mobile|Home Telephone|Business Telephone|All')
export const PreferredDays = table('key value', 'Monday|Tuesday|Wednesday|Thursday|Friday|Saturday|Sunday')
export const ModeOfContact = table('key value', 'Phone|Email|Snail Mail')

// Security questions

const securityQuestions = [
  'PQ01=Your all time favourite movie character?|PQ02=Your first boss name?',
  'PQ03=Your favourite sports team?|PQ04=Your first pet name?|PQ05=Your youngest child nick name?',
  'PQ06=Your oldest child nick name?|PQ07=Your first mobile phone?|PQ08=Your star sign?',
  'PQ09=Your favourite motorcycle?|PQ10=Your favourite school teacher name?|PQ11=Your favourite color?',
  'PQ12=Your favourite car?|PQ013=Which is your spouse favourite color?|PQ14=Your favourite tourist spot?',
  'PQ15=Your favourite author?|PQ16=Your wedding date?|PQ17=Your favourite musician?',
]

export const AgentPVQ = table('pvqId pvq', ...securityQuestions)
export const PVQquestion = AgentPVQ
/**
 * The questions are those of `AgentPVQ`, but the text is in `pvqQuestion` instead of `pvq`.
 */
export const PVQData = table('pvqId pvqQuestion', ...securityQuestions)
