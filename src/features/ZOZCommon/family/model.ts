/*
 * Builds the rules for one member anew from the relationship and date of birth given, so a change
 * of either needs a new model. The age limits come from the quote's record through agesFor, the
 * rest from the rules for persons.
 */
import type { Model, Rule } from '#core/forms/rules'
import { locale } from '#core/texts/locale'
import { personRules } from '../personRules'
import { qnicommonLocale } from '../qnicommonLocale'
import type { FamilyMember } from '../serviceTypes'
import { agesFor } from './family'

const text = locale.getConfigs(qnicommonLocale)

/** What a member must fulfil. The plan admits parents, children and spouses at ages of their own. */
export function modelFor({ relationship, dateOfBirth }: FamilyMember): Model {
  const { min, max } = agesFor(relationship)
  const bounds: Rule = {
    type: 'range',
    min,
    max,
    minOnlyMessage: text.MINIMUM_AGE_ENTRY_MSG + min,
    maxOnlyMessage: text.MAXIMUM_AGE_ENTRY_MSG + max,
  }
  // Without a date of birth the age has no rule, and only the missing date is reported.
  return {
    firstName: personRules.firstName,
    relationship: [{ type: 'presence', message: text.RELATIONSHIP_MANDATORY }],
    dateOfBirth: personRules.dateOfBirth,
    age: dateOfBirth ? [bounds] : [],
    gender: personRules.gender,
    hospitalCashBenefit: [{ type: 'presence', message: text.HOSPITAL_CASH_BENEFIT_MANDATORY }],
  }
}
