/**
 * Gives a file the same meaning in every character set, since a server may name another one than the file has: whatever
 * isn't ASCII is written in the way of its language.
 */
export function inAscii(name: string, text: string): string {
  // A data file may hold a page, as those of the privacy policy do.
  if (name.endsWith('.js') || (name.endsWith('.json') && isData(text))) return inScript(text)
  if (name.endsWith('.css')) return inStyle(text)
  return text
    .replace(/<script\b.*?<\/script>/gs, inScript)
    .replace(/<style\b.*?<\/style>/gs, inStyle)
    .replace(beyond, letter => `&#${letter.codePointAt(0)};`)
}

const isData = (text: string) => /^\s*[[{"]/.test(text)

const beyond = /[^\0-\x7f]/gu

const inScript = (text: string) =>
  text.replace(/[^\0-\x7f]/g, unit => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`)

const inStyle = (text: string) => text.replace(beyond, letter => `\\${letter.codePointAt(0)?.toString(16)} `)
