/** Where a comma stands: before the last three digits, and then before each pair (12,34,567) or each three. */
export const pairs = /\B(?=(\d\d)*\d{3}$)/g
export const threes = /\B(?=(\d{3})+$)/g

/**
 * A number with its digits in groups. It has at least `least` decimals, and is rounded to `most`.
 * `Intl` can do it too, but a phone takes longer to start that than to draw a screen.
 */
export function groupDigits(value: number, least = 0, most = least || 3, commas = pairs): string {
  if (!Number.isFinite(value)) return String(value)
  // The point is moved in the text: by multiplying, 1.005 would become 100.49999999999999.
  const [number, exponent = 0] = String(Math.abs(value)).split('e')
  const digits = String(Math.round(Number(`${number}e${Number(exponent) + most}`))).padStart(most + 1, '0')
  const point = digits.length - most
  const decimals = digits.slice(point).replace(/0+$/, '').padEnd(least, '0')
  return `${value < 0 ? '-' : ''}${digits.slice(0, point).replace(commas, ',')}${decimals && `.${decimals}`}`
}
