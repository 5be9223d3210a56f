/*
 * Runs the plan catalogue on a real SQL engine, while files and network are replaced by objects in
 * memory. `replies` decides which addresses answer, `asked` records each request, and `kept` holds
 * the database's bytes. A test usually synchronises, calls `visit` to start again from what was
 * kept, then changes `replies` and looks at the tables. Before each test the stores are emptied
 * and a fresh visit opens the database.
 */
import { createRequire } from 'node:module'
import { beforeEach, expect, test, vi } from 'vitest'
import { locale } from '#core/texts/locale'
import { Component } from '#framework/Component'
import { http } from '#framework/http'
import { widget } from '#framework/widget'
import { SQliteMain, SQliteSync, showCatalogue, showPlanPage } from './planCatalogue'

const engine = createRequire(import.meta.url).resolve('sql.js/dist/sql-wasm.wasm')
// Vitest moves this call above the imports, but the factory runs only when the module is first
// loaded. That must come after `engine` is set, as reading it earlier would throw.
vi.mock('sql.js/dist/sql-wasm-browser.wasm?url', () => ({ default: engine }))

/** What the browser would keep across visits. */
const kept = new Map<string, Uint8Array>()
vi.mock('#platform/files', () => ({
  openFiles: async () => ({
    read: async (name: string) => kept.get(name),
    write: async (name: string, content: Uint8Array) => void kept.set(name, content),
  }),
}))

/**
 * The apostrophe would end a quoted SQL text, so this title only survives if values are bound as
 * parameters. The description is left out and comes back as an empty text.
 */
const types = [
  { title: "Children's Plans", referenceNumber: '632,634', images: 'c.png', langCode: 'English' },
]
const plan = (number: string) => ({
  title: `Plan ${number}`,
  headline: number,
  htmlFile: `/plans/${number}.html`,
  langCode: 'Hindi',
})

/** What the content service answers, by a part of the address. */
let replies: Record<string, unknown>
const asked: string[] = []
const feed = (data: unknown[]) => JSON.stringify({ items: { data } })

/**
 * The first key that occurs in the address wins, in the order of insertion. A text always comes
 * with status 200; a missing or undefined reply gives status 0, like a lost connection.
 */
const answer: typeof http.send = async ({ address }) => {
  asked.push(address)
  const text = Object.entries(replies).find(([part]) => address.includes(part))?.[1]
  return typeof text === 'string' ? { status: 200, text } : { status: 0, text: '' }
}
http.send = answer

/** As a newly loaded page. */
async function visit() {
  // Without this `createDataBase` would return at once and keep the open database, so nothing
  // would be read back from `kept`. `localStorage` stays, as it does across page loads.
  SQliteMain.sqliteDb = undefined
  SQliteSync.dbVersion = 0
  asked.length = 0
  await SQliteMain.createDataBase()
}

const rows = (table: string) => SQliteMain.sqliteDb?.rows<Record<string, string>>(`SELECT * FROM ${table}`)

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  kept.clear()
  localStorage.clear()
  // Nothing answers for 637.html, so a synchronisation with these replies is a partial one: three
  // plans, but two pages.
  replies = {
    'plantypes/AgentApp': feed(types),
    'products/AgentApp': feed([plan('662'), plan('637'), plan('648')]),
    '662.html': '<p>About 662</p>',
    '648.html': "'); DROP TABLE products; --",
  }
  await visit()
})

test('keeps what the content service lists, and the pages that can be fetched, across visits', async () => {
  await SQliteSync.doSync()
  await visit()
  expect(await rows('plan_types')).toEqual([
    {
      planType: "Children's Plans",
      planNumbers: '632,634',
      planTypeImg: 'c.png',
      planTypeDesc: '',
      langCode: 'English',
    },
  ])
  expect((await rows('products'))?.map(row => row.planNumber)).toEqual(['662', '637', '648'])
  expect(await rows('product_html')).toEqual([
    { planName: 'Plan 662', planNumber: '662', planHtml: '<p>About 662</p>', langCode: 'Hindi' },
    { planName: 'Plan 648', planNumber: '648', planHtml: "'); DROP TABLE products; --", langCode: 'Hindi' },
  ])
  expect(document.querySelector('.mask')).toBeNull()
})

test('synchronises once in the life of a page, and once a day when all has come', async () => {
  // The first call sets `dbVersion` before it asks for anything, so the second finds the work
  // taken. The five requests are two lists and three pages, the failed one included.
  await Promise.all([SQliteSync.doSync(), SQliteSync.doSync()])
  await SQliteSync.doSync()
  expect(asked).toHaveLength(5)

  // The first round was marked as partial, so the next visit asks for everything again. Only this
  // complete one stores today's date, and the visit after it asks for nothing.
  replies['637.html'] = '<p>About 637</p>'
  await visit()
  await SQliteSync.doSync()
  expect(asked).toHaveLength(5)
  await visit()
  await SQliteSync.doSync()
  expect(asked).toHaveLength(0)

  // Only the date is faked, so real timers keep running. No new visit is needed: the call before
  // returned early and left `dbVersion` at 0.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 60 * 60 * 1000 })
  await SQliteSync.doSync()
  expect(asked).toHaveLength(5)
  vi.useRealTimers()
})

test('a connection that breaks off leaves each plan the page that it had', async () => {
  await SQliteSync.doSync()
  await visit()
  replies['662.html'] = undefined
  replies['648.html'] = '<p>New</p>'
  await SQliteSync.doSync()
  const pages = async () => (await rows('product_html'))?.map(row => row.planHtml)
  expect(await pages()).toEqual(['<p>About 662</p>', '<p>New</p>'])

  // Also where the database doesn't say what it was.
  await visit()
  // The first read in a synchronisation is that of the old pages. When it fails while pages are
  // missing, the table must not be replaced, or the page of plan 662 would be lost.
  if (SQliteMain.sqliteDb) vi.spyOn(SQliteMain.sqliteDb, 'rows').mockRejectedValueOnce(new Error('Busy'))
  await SQliteSync.doSync()
  expect(await pages()).toEqual(['<p>About 662</p>', '<p>New</p>'])
})

test('what another application keeps on the device is not shown, and goes', async () => {
  await SQliteSync.doSync()
  localStorage.plansSynchronised = 'CustomerApp 2027-01-01'
  replies = { 'products/AgentApp': replies['products/AgentApp'] }
  const screen = widget('another-screen', class extends Component {})()
  expect(await showPlanPage('662', '/plans/662.html', () => {})).toBe(false)
  expect(await showCatalogue(screen, () => {})).toBe(false)
  await visit()
  // One failed clearing is enough to stop the synchronisation before it asks for the lists. The
  // mark of the other application stays and `dbVersion` returns to 0, so the next call clears the
  // tables again.
  if (SQliteMain.sqliteDb) vi.spyOn(SQliteMain.sqliteDb, 'run').mockRejectedValueOnce(new Error('Busy'))
  await SQliteSync.doSync()
  expect(localStorage.plansSynchronised).toContain('CustomerApp')
  await SQliteSync.doSync()
  expect(await Promise.all(['plan_types', 'product_html'].map(rows))).toEqual([[], []])
  expect(await rows('products')).toHaveLength(3)
})

test('what the device keeps shows at once, and what is new as soon as it is here', async () => {
  const screen = widget('screen', class extends Component {})()
  locale.localeObj = 'IN_Hi'
  replies['plantypes/'] = feed([{ title: 'Term', langCode: 'Hindi' }])
  // The older key comes first in `replies` and would win over the Hindi list.
  delete replies['plantypes/AgentApp']
  await SQliteSync.doSync()

  const shown: unknown[] = []
  const showAll = () =>
    Promise.all([
      showCatalogue(screen, (_, plans) => shown.push(plans.map(({ planNumber }) => planNumber))),
      showPlanPage('662', '/plans/662.html', page => shown.push(page)),
    ])
  let arrive = () => {}
  const onItsWay = new Promise<void>(done => {
    arrive = done
  })
  // `answer` runs only after `arrive`, so it sees the replies as they are then, including the list
  // with plan 700 that is set later.
  const slow = vi.spyOn(http, 'send').mockImplementation(request => onItsWay.then(() => answer(request)))
  const isThere = showAll()
  await vi.waitFor(() => expect(shown).toHaveLength(2))
  // Taking the entries out leaves room to see only what comes later. Catalogue and page may arrive
  // in either order.
  expect(shown.splice(0)).toEqual(expect.arrayContaining([['662', '637', '648'], '<p>About 662</p>']))

  replies['products/AgentApp'] = feed([plan('700')])
  arrive()
  expect(await isThere).toEqual([true, true])
  // The page is still the same.
  expect(shown).toEqual([['700']])

  replies = {}
  expect(await showAll()).toEqual([true, true])
  // Without the mark in `localStorage` the stored rows are not even read, though the tables still
  // hold them.
  localStorage.clear()
  expect(await showAll()).toEqual([false, false])
  slow.mockRestore()
  locale.localeObj = undefined
})

test.each([
  ['without a connection', {}],
  ['on replies that are no lists', { plantypes: '{"status":500}', 'products/': '<html>' }],
])('the old plans stay %s, and a later try brings the new ones', async (_, broken) => {
  await SQliteSync.doSync()
  await visit()
  const working = replies
  replies = broken
  await SQliteSync.doSync()
  expect(await rows('products')).toHaveLength(3)
  expect(await rows('product_html')).toHaveLength(2)
  expect(document.querySelector('.mask')).toBeNull()

  // An empty list is a valid answer, unlike a broken one: it clears the plans and their pages. No
  // visit is needed before it, because the failed lists set `dbVersion` back to 0.
  replies = { ...working, 'products/AgentApp': feed([]) }
  await SQliteSync.doSync()
  expect(await rows('plan_types')).toHaveLength(1)
  expect(await rows('products')).toEqual([])
  expect(await rows('product_html')).toEqual([])
})

test('a transaction that fails changes nothing', async () => {
  await SQliteSync.doSync()
  // The first statement is valid and would empty the table, so three remaining rows show that it
  // was rolled back with the second.
  const failing = SQliteMain.sqliteDb?.run([
    ['DELETE FROM products'],
    ['INSERT INTO nowhere VALUES (?)', 'a'],
  ])
  await expect(failing).rejects.toThrow('nowhere')
  expect(await rows('products')).toHaveLength(3)
})

test('a phone app uses the database of its shell, and does without where there is none', async () => {
  vi.stubGlobal('location', new URL('file:///app/index.html'))
  await visit()
  expect(SQliteMain.sqliteDb).toBeUndefined()

  // However slow it is.
  vi.useFakeTimers()
  const late = () => new Promise(done => setTimeout(done, 20_000))
  const opened = vi.fn(() => late().then(() => ({ run: vi.fn(), rows: vi.fn() })))
  window.phoneBridge = { sql: { open: opened } }
  // The clock must advance while `visit` waits; awaiting it first would hang, since the shell
  // opens its database only after 20 faked seconds.
  await Promise.all([visit(), vi.advanceTimersByTimeAsync(40_000)])
  vi.useRealTimers()
  expect(opened).toHaveBeenCalledWith('MyDatabase.db', 'default')
  // A query that brings nothing back has failed: no table is empty for that.
  await expect(rows('products')).rejects.toThrow('no rows')
  window.phoneBridge = undefined
  vi.unstubAllGlobals()
})
