/**
 * What travels between the quote screens and their services, with the names as the services spell them. The types
 * follow from one description, in `serviceTypes/`, by which the stand-in checks each call. None of it gets into the page.
 */

export type * from './serviceTypes/envelope'
export type * from './serviceTypes/family'
export type * from './serviceTypes/illustrations'
export type * from './serviceTypes/plans'
export type * from './serviceTypes/prices'
export type * from './serviceTypes/savedQuotes'
