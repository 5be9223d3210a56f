import { latinDigits } from '#framework/latinDigits'

/** Ten digits, of which the first is none that is dialled before a number. */
export const mobilePattern = /^[1-9]\d{9}$/

/**
 * The ten digits of a mobile number, in whatever form it was typed, pasted or sent: spaces and dashes go, and so does
 * what is dialled before it, 0, 91 or +91. Any other text stays, and is no mobile number: cut to size, it would be
 * somebody else's.
 */
export function mobileNumber(text: unknown): string {
  // Phones put marks without a shape around the numbers of contacts.
  const bare = latinDigits(String(text ?? '')).replace(/[\s\p{Dash}\p{Cf}]/gu, '')
  return /^(?:\+?91|0)([1-9]\d{9})$/.exec(bare)?.[1] ?? bare
}
