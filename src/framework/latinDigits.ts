/** A text with the digits of a Hindi keyboard, ० to ९, as those that numbers, codes and dates are written in here. */
export const latinDigits = (text: string): string =>
  text.replace(/[०-९]/g, digit => String(digit.charCodeAt(0) - '०'.charCodeAt(0)))
