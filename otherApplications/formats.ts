import { type DateLike, formatDateWithSlash } from '#core/formats/dates'

/** As much of an amount as its field takes. */
export const restrictingLength = (value: unknown, limit = 11): string => String(value ?? '').slice(0, limit)
/** The same for an amount that stands in a record. */
export const restrictingLengthInViewModel = restrictingLength

/** dd-mm-yyyy */
export const formatDate = (date: DateLike): string => formatDateWithSlash(date).replaceAll('/', '-')
/** dd/mm/yyyy: every date may be given as a text. */
export const formatDateWithString = formatDateWithSlash
