import { latinDigits } from '#framework/latinDigits'

/**
 * A text as searches compare it, so that a word is found however it was typed: in small or capital letters, with the
 * dot of "ज़" as a letter of its own, as a part of one or left out, with "ँ" or "ं", and with Hindi digits or others.
 */
export const searchable = (text: string): string =>
  latinDigits(text.normalize('NFD').toLowerCase())
    .replace(/[\u093c\u200c\u200d]/g, '')
    .replaceAll('ँ', 'ं')
    .replace(/\s+/g, ' ')
    .trim()
