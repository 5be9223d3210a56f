/** The numbers of PAN cards, passports and Aadhaar cards. */

/** A number as it may stand on a screen: its first two and last two characters, and an X for each between. */
export function getMaskedText(number: string | null | undefined): string {
  const text = String(number ?? '')
  return text.length > 4 ? text.slice(0, 2) + 'X'.repeat(text.length - 4) + text.slice(-2) : text
}

const permutation = [1, 5, 7, 6, 2, 8, 3, 0, 9, 4]

/** Whether the last digit of an Aadhaar number fits the others (by Verhoeff's check). No number passes. */
export function checkAadhaarFormat(number: string | null | undefined): boolean {
  const digits = String(number ?? '').replace(/\D/g, '')
  const sum = [...digits].reverse().reduce((sum, character, place) => {
    let digit = Number(character)
    for (let times = place % 8; times > 0; times--) digit = permutation[digit]
    return combined(sum, digit)
  }, 0)
  return sum === 0
}

/** The digits stand for the ways to turn (0 to 4) and to flip (5 to 9) a pentagon; this is one after the other. */
const combined = (first: number, second: number): number =>
  ((first < 5 ? first + second : first - second + 10) % 5) + (first < 5 === second < 5 ? 0 : 5)
