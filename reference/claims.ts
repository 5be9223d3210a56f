/*
 * Builds the choice lists for claims and the insured's relations from short texts in which `|`
 * parts the rows.
 */
import { rows, table } from './rows'

export const NotifierType = table('value name forSort', 'Owner|Other')
export const NotifierTypes = table('typeId typeName', 'Self')
export const RelationshipToInsuredTypes = table('typeId typeName', 'Parent|Spouse|Child|Other')
export const RelationsToInsuredType = table('key value forSort', 'Parent|Spouse|Child|Other')
export const SettlementOptionTypes = table('typeId typeName', 'Direct Deposit')
export const LossTypes = table('lossDisplayField lossValueField', 'Death')
export const TypeOfLoss = table('key value', 'Death')
/**
 * Only the first row differs between the two lists: in `data_IN_En`, `Maladie=Illness` writes the
 * key apart from the value.
 */
export const CauseOfLoss = {
  data: rows('key value', 'Illness|Suicide|Accident|Homicide'),
  data_IN_En: rows('key value', 'Maladie=Illness|Suicide|Accident|Homicide'),
}
