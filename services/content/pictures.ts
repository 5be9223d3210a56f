/*
 * Builds SVG pictures as text, out of coloured shapes, lines of writing and an icon read from the
 * icon package. Posters and cards alike take a sign, a pair of colours and a text whose bar marks
 * the line break, place the icon with drawing and wrap the whole with svg. Later shapes cover
 * earlier ones, so the ground comes first.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'

/** Draws the posters and greeting cards of the stand-in content service. */

const find = createRequire(import.meta.url).resolve
const icon = (name: string) => readFileSync(find(`@material-design-icons/svg/filled/${name}.svg`), 'utf8')

/** Dark colours, each with the light one that lies on it. */
const colours = {
  blue: ['#0b4a7a', '#bcd9ee'],
  brown: ['#7a3b0b', '#f6cf9b'],
  green: ['#1b6e3c', '#bfe3cb'],
  violet: ['#5a2a6e', '#dfc6ea'],
  sea: ['#0f5f66', '#b8dfe1'],
  red: ['#8a2440', '#f2c3cf'],
}
export type Colour = keyof typeof colours

/**
 * Shapes are placed in small units and shown three times as large: a poster of 320 by 240 comes
 * out 960 by 720.
 */
const svg = (width: number, height: number, content: string) =>
  new Blob(
    [
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 3}" height="${height * 3}" viewBox="0 0 ${width} ${height}" font-family="Noto Sans, Noto Sans Devanagari, sans-serif" font-weight="700">${content}</svg>`,
    ],
    { type: 'image/svg+xml' },
  )

/**
 * The icon has to carry exactly this size text; otherwise replace changes nothing, and place, size
 * and colour are lost.
 */
const drawing = (name: string, x: number, y: number, size: number, colour: string) =>
  icon(name).replace(
    'width="24" height="24"',
    `x="${x}" y="${y}" width="${size}" height="${size}" fill="${colour}"`,
  )

/** A slogan of two lines beside a large sign. */
export function poster(sign: string, colour: Colour, slogan: string): Blob {
  const [dark, light] = colours[colour]
  const lines = slogan
    .split('|')
    .map((line, at) => `<text x="20" y="${54 + 30 * at}" font-size="25">${line}</text>`)
  return svg(
    320,
    240,
    `<rect width="320" height="240" fill="${dark}"/><circle cx="258" cy="186" r="98" fill="${light}"/>
    ${drawing(sign, 200, 116, 112, dark)}
    <g fill="#fff">${lines.join('')}<text x="20" y="214" font-size="14">QEV</text></g>`,
  )
}

/** A card with confetti around its sign and its wish. */
export function greetingCard(sign: string, colour: Colour, wish: string): Blob {
  const [dark, light] = colours[colour]
  const confetti = Array.from({ length: 40 }, (_, at) => {
    // Reckoned from the index and not by chance, so a card looks the same each time. Dot 1 falls
    // on 157, 68, about 50 from the centre of the sign, and is dropped; dot 2 falls on 294, 227,
    // beside the wish, and stays.
    const [x, y] = [(at * 137 + 20) % 300, (at * at * 53 + 15) % 300]
    // The sign's circle has radius 74 and the largest dot 7.5, so a distance above 84 leaves a
    // gap. From 200 down, where the wish stands, only the outer 35 units on each side are free.
    const isFree = Math.hypot(x - 150, y - 118) > 84 && (y < 200 || Math.abs(x - 150) > 115)
    return isFree
      ? `<circle cx="${x}" cy="${y}" r="${3 + (at % 4) * 1.5}" fill="${[light, '#f1b927', '#fff'][at % 3]}"/>`
      : ''
  })
  // Both halves are printed, so a wish needs its bar.
  const [first, second] = wish.split('|')
  return svg(
    300,
    300,
    `<rect width="300" height="300" fill="${dark}"/>${confetti.join('')}
    <circle cx="150" cy="118" r="74" fill="${light}"/>${drawing(sign, 100, 68, 100, dark)}
    <g fill="#fff" text-anchor="middle"><text x="150" y="232" font-size="20">${first}</text>
    <text x="150" y="266" font-size="30">${second}</text></g>`,
  )
}
