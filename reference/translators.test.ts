import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { translatorScripts } from './translators'

const first = ['Locale.js', 'translator_Common/Translator_en_Common.js'] as const
const all = Object.keys(translatorScripts) as (keyof typeof translatorScripts)[]

/** Runs the scripts on a page whose session holds a language, and returns the page's globals. */
function page(scripts: readonly (keyof typeof translatorScripts)[], language?: string) {
  // Without a language the map holds undefined, which getItem turns into null, as real storage
  // does for a missing key.
  const stored = new Map([['yuqLocaleValue', language]])
  const sessionStorage = {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
  }
  // The map is handed out with the globals so that a test can read what the scripts stored.
  const globals = { sessionStorage, stored }
  runInNewContext(scripts.map(name => translatorScripts[name]).join('\n'), globals)
  // biome-ignore lint/suspicious/noExplicitAny: the globals of plain scripts
  return globals as any
}

test('the language of the session chooses the object', () => {
  const fresh = page(first)
  expect(fresh.getLocale().Global).toMatchObject({ Country: 'India', MASK_TEXT_PLEASEWAIT: 'Please Wait' })
  // Asking for the locale in a session without a language also stores the default one.
  expect(fresh.stored.get('yuqLocaleValue')).toBe('IN_En')

  const hindi = page(first, 'IN_Hi').getLocale()
  expect(hindi.Global.MASK_TEXT_PLEASEWAIT).toBe('कृपया प्रतीक्षा करें')
  expect(hindi.CommonForApps.ID_Header_Content_Type).toBe('application/json')

  // An unknown language gives no object at all, not the English one.
  expect(page(first, 'IN_Xx').getLocale()).toBeUndefined()
  expect(page(all, 'IN_Hi').getLocale().Global).toMatchObject({ Country: 'INDIA', HeightUnit: 'Inches' })
})

test('the groups hold all their keys', () => {
  const sizes = (translator: object) =>
    Object.entries(translator).map(([group, values]) => `${group} ${Object.keys(values).length}`)
  const { Translator_en_Common, Translator_en_IN, Translator_hi_IN } = page(first)

  const shared = ['Common 121', 'Quotes 0', 'EnableApp 7', 'ConsoleFlag 1']
  // Allows further groups and any order, so only the groups named are fixed.
  const expected = (...own: string[]) => expect.arrayContaining([...shared, ...own])
  expect(sizes(new Translator_en_Common())).toEqual(expected('CommonForApps 48', 'Global 14'))
  expect(sizes(new Translator_en_IN())).toEqual(expected('CommonForApps 60', 'Global 90'))
  expect(sizes(new Translator_hi_IN())).toEqual(expected('CommonForApps 60', 'Global 90'))
  expect(sizes(new (page(all).Translator_en_IN)())).toEqual(expected('CommonForApps 48', 'Global 31'))
})
