import texts from './constants.IN_En'
import { localeTable } from './locale'

/** Patterns, formats and common texts that all areas share. */
export const constants = localeTable(texts)
