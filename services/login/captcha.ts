import { randomInt } from 'node:crypto'
import { crc32, deflateSync } from 'node:zlib'

/** Draws the pictures with which the services tell people from programs. The stand-in's are easy to read. */

/** Characters that nobody mistakes for another, five dots wide and seven high: a number a line, a bit a dot. */
const glyphs: Record<string, number[]> = {
  A: [14, 17, 17, 31, 17, 17, 17],
  C: [14, 17, 16, 16, 16, 17, 14],
  E: [31, 16, 16, 30, 16, 16, 31],
  F: [31, 16, 16, 30, 16, 16, 16],
  H: [17, 17, 17, 31, 17, 17, 17],
  K: [17, 18, 20, 24, 20, 18, 17],
  L: [16, 16, 16, 16, 16, 16, 31],
  M: [17, 27, 21, 21, 17, 17, 17],
  P: [30, 17, 17, 30, 16, 16, 16],
  R: [30, 17, 17, 30, 20, 18, 17],
  T: [31, 4, 4, 4, 4, 4, 4],
  X: [17, 17, 10, 4, 10, 17, 17],
  4: [2, 6, 10, 18, 31, 2, 2],
  7: [31, 1, 2, 4, 8, 8, 8],
}
const characters = Object.keys(glyphs)

const dot = 4
const [width, height] = [160, 50]

export const someCharacters = (): string =>
  Array.from({ length: 6 }, () => characters[randomInt(characters.length)]).join('')

/** The picture of a text, as PNG in Base64. */
export function drawCaptcha(text: string): string {
  const pixels = Buffer.alloc(width * height, 247)
  for (const [at, character] of [...text].entries()) {
    const [left, top] = [8 + at * 25, randomInt(4, 18)]
    for (const [row, bits] of glyphs[character].entries())
      for (let column = 0; column < 5; column++)
        if (bits & (16 >> column))
          for (let y = 0; y < dot; y++) {
            const start = (top + row * dot + y) * width + left + column * dot
            pixels.fill(70, start, start + dot)
          }
  }
  // A line through them all
  for (let x = 0; x < width; x++) pixels[Math.round(25 + 8 * Math.sin(x / 18)) * width + x] = 140
  return png(pixels).toString('base64')
}

/** A grey picture: its header, its lines, each with a filter of none before it, and its end. */
function png(pixels: Buffer): Buffer {
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width)
  header.writeUInt32BE(height, 4)
  header[8] = 8
  const lines = Array.from({ length: height }, (_, y) => [
    Buffer.alloc(1),
    pixels.subarray(y * width, (y + 1) * width),
  ])
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(lines.flat()))),
    chunk('IEND', Buffer.alloc(0)),
  ])
}

function chunk(type: string, data: Buffer): Buffer {
  const content = Buffer.concat([Buffer.from(type), data])
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)]
  length.writeUInt32BE(data.length)
  sum.writeUInt32BE(crc32(content))
  return Buffer.concat([length, content, sum])
}
