/*
 * Holds the choice lists and code tables for premiums and the ways to pay them. Some names share
 * one object, so a change through one shows under the other.
 */
import { table } from './rows'

export const BankCardTypes = table('typeId typeName', 'Credit Card|EFT')
export const PaymentType = BankCardTypes
export const BankPayment = table('key value', 'EFT|Credit Card')
export const CreditCardTypes = table('typeId typeName', 'VISA|Mastercard|American Express')
export const CreditCardTypes1 = CreditCardTypes
export const BankCredit = table('key value', 'VISA|Mastercard|AMEX')
/**
 * Here a space follows each value, which `AccountType` does not have.
 */
export const EFTAccountTypes = table('typeId typeName', 'Checking Account=Checking |Savings Account=Savings ')
export const AccountType = table('typeId typeName', 'Checking Account=Checking|Savings Account=Savings')
export const BankAccount = table('key value', 'Checking|Savings')

export const PremiumMode = table('typeId typeName', 'Monthly|Quarterly|Semi-Annual|Annual')
/**
 * Unlike `PremiumMode`, this list also offers `Single`.
 */
export const PaymentMode = table('key value', 'Monthly|Quarterly|Semi-Annual|Annual|Single')
export const PremiumChangeType = table('typeId typeName', 'Change Premium Mode|Change Payment Method')
export const PremiumNotices = table('key value', 'Insured|Owner|Payor=payor|Additional Insured|Agent')

/** The key is the number of months between two premiums, 0 for a single one. */
export const Enum_Premium_Frequency = { 0: 'SP', 1: 'Mly', 3: 'Qly', 6: 'Hly', 12: 'Yly' }
/**
 * The keys are the same months as in `Enum_Premium_Frequency`: 6 gives `Hly` there and
 * `Half-Yearly` here. A new frequency belongs in the Hindi table too.
 */
export const Enum_Premium_Frequency_Full_Name = {
  0: 'Single',
  1: 'Monthly',
  3: 'Quarterly',
  6: 'Half-Yearly',
  12: 'Yearly',
}
export const Enum_Premium_Frequency_Hi = {
  0: 'एक',
  1: 'मासिक',
  3: 'त्रैमासिक',
  6: 'अर्धवार्षिक',
  12: 'वार्षिक',
}
/**
 * There is no short form in Hindi, so both names lead to the same table.
 */
export const Enum_Premium_Frequency_Full_Name_Hi = Enum_Premium_Frequency_Hi

/** Payment by mandate: where a registration stands. */
export const Nach_policy_status = {
  N: 'New Registration NB',
  L: 'Legacy Registration Successful',
  R: 'Registered Successfully',
  F: 'Registration Failed',
  M: 'New Registration PS',
  V: 'Legacy Registration Failed',
}
/**
 * The numbers jump from 5 to 11. The text of 2 ends in a non-breaking space, so it does not equal
 * a plainly typed `ps-new`.
 */
export const Nach_mandate_types = {
  1: 'nb-new',
  2: 'ps-new\u00a0',
  3: 'ps-bank-vov',
  4: 'ecs-dr-dt-correction',
  5: 'ecs-mode-change',
  11: 'nb-cda',
  12: 'nb-cancellation',
  13: 'nb-cooling-off',
  14: 'ps-cancel-on-cda',
  15: 'ps-tr-out-ecs-change',
  16: 'ps-only-ecs-change',
  17: 'ps-voluntary-exit',
  18: 'auto-cancellation',
}
