/*
 * Lookup tables about policies, payments, service requests and proof documents, written as short
 * texts that rows and table expand when the module loads. Selections are row lists under data,
 * while statuses, tags and months are plain objects read by code or position. The two lists of
 * identity documents depend on copy, so their rows differ between the scripts.
 */
import { copy } from './copy'
import { rows, table } from './rows'

// Service requests

export const FinancialYears = { data: rows('name value', '2018-2019|2017-2018|2016-2017') }
export const PolicyReceiptsCategory = {
  data: rows(
    'name value',
    'Renewal Premium / Revival=Premium|Advance Premium Payment=AdvancePremium|Loan Repayment=LoanRepayment',
    'Loan Interest Payment=LoanInterestPayment',
  ),
}
/**
 * No row has an "=", so each text is both the name and the id.
 */
export const DirectPay = {
  data: rows(
    'directPayName directPayId',
    'Renewal Premium/ Revival|Advance Premium Payment|Loan Repayment|Loan Interest Payment',
  ),
}
export const Category = {
  data: rows(
    'categoryId categoryName',
    'Premier Service Registration=EServices|Loan Service Request=LoanRequest',
  ),
}
/**
 * Two cells serve three fields: 'eServices=OPEN' gives the category eServices, and OPEN as both
 * statusId and statusName.
 */
export const EServiceStatus = {
  data: rows(
    'category statusId statusName',
    'eServices=ALL|eServices=OPEN|eServices=REMINDER|eServices=GENERATED',
    'eServices=PUBLISHED|eServices=VALIDATED|eServices=INVALID|eServices=CANCELLED',
    'LoanRequest=ALL|LoanRequest=OPEN|LoanRequest=CLOSED|LoanRequest=CANCELLED|LoanRequest=REJECTED',
  ),
}
export const Enum_Premier_Service_Tag = {
  R: 'Registered',
  Y: 'Registered',
  N: 'Not Registered',
  O: 'Not Registered',
}

// Documents

export const KycDocs = {
  data: rows('name value', copy === 'shared' ? 'PAN=3|Passport=2' : 'Aadhaar=1|PAN=3|Passport=2'),
}
export const kycDocTypes = table(
  'name value',
  copy === 'core' ? 'Reg.Form=1|Aadhaar=2|PAN=3|Passport=4' : 'Reg.Form=1|PAN=3|Passport=4',
)
export const DocumentProofTypes = table('typeId typeName', 'Name Change Proof')
export const DocumentAddressProofTypes = table('typeId typeName', 'Address Change Proof')

// Policies

export const PolicyCategory = {
  data: rows('name value', 'Individual Policy=individualPolicy|Group Policy=groupPolicy'),
}

/**
 * Holds markup, so it has to be inserted as HTML; as plain text its tags would show.
 */
const lapse = '<span class="requiredstarcss">*</span>Lapse'

export const Enum_policyStatus = {
  11: 'FP cheque dishonoured',
  12: 'Cooling off Cancel',
  21: 'In Force',
  22: 'In Force (CI Settled)',
  31: 'Reduced Paid-Up',
  32: 'Fully Paid-Up',
  33: 'Single Premium',
  41: lapse,
  42: lapse,
  43: 'Surrender Admitted',
  61: 'PWB Proposer died',
  62: 'Disability',
  71: 'Death',
  72: 'Matured',
  75: 'First Death',
  77: 'Surrendered',
  81: 'Surrendered',
  82: 'Death',
  83: 'Matured',
  84: 'Cancellation',
  85: 'Transfer-out-status',
  86: 'Transfer-out-status',
}

/** Policies with these statuses are not shown. */
export const Enum_RestrictUI_PolicyStatusCodes = '12 32 43 61 62 71 72 75 77 81 82 83 84'.split(' ')

/** The plans that may be topped up. */
export const Enum_AllowedPlans = '471 483 327 315 349 396 308 366 383 492'.split(' ')

/**
 * Spreading the array turns its positions into keys, so 0 is Jan and 11 is Dec, the numbering of
 * Date.getMonth().
 */
export const Enum_Month_Names = { ...'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ') }
