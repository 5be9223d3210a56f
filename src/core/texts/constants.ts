import texts from './constants.IN_En'
import { localeTable } from './locale'

/** Patterns, formats, header values and common texts that all areas share. */
export const constants = localeTable(texts)
