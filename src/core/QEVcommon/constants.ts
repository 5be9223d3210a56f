import { localeTable } from './locale'

/** Patterns, formats, header values and common texts that all areas share. */
export const constants = await localeTable({
  IN_En: () => import('./constants.IN_En'),
  IN_Hi: () => import('./constants.IN_Hi'),
})
