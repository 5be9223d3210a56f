import { formatDateYmd } from '#core/formats/dates'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { anybody } from '#framework/asker'
import type { Component } from '#framework/Component'
import { http } from '#framework/http'
import { safeAddress } from '#platform/safeAddress'
import { openDatabase, type SqlDatabase, type Statement } from '#platform/sql'
import { type ContentFeedReply, isInPageLanguage, itemsOf, loadFeed } from './contentFeed'

/** The plan catalogue that the device keeps, so that plans can be shown without a connection. */

/** Its tables: each column, and what fills it of the content service's items. */
const tables = {
  plan_types: {
    planType: 'title',
    planNumbers: 'referenceNumber',
    planTypeImg: 'images',
    planTypeDesc: 'contentDescription',
    langCode: 'langCode',
  },
  products: {
    planName: 'title',
    planNumber: 'headline',
    planType: 'plans',
    planImg: 'images',
    planContent: 'htmlFile',
    provider: 'provider',
    langCode: 'langCode',
  },
  product_html: {
    planName: 'title',
    planNumber: 'headline',
    planHtml: 'page',
    langCode: 'langCode',
  },
}

type Table = keyof typeof tables
const tableNames = Object.keys(tables) as Table[]
type Item = Record<string, unknown>
/** A row as the catalogue's screens read it, wherever it comes from. */
export type CatalogueRow<Name extends Table> = Record<keyof (typeof tables)[Name], string>

const rowOf = <Name extends Table>(table: Name, item: Item) =>
  Object.fromEntries(
    Object.entries(tables[table]).map(([column, member]) => [column, String(item[member] ?? '')]),
  ) as CatalogueRow<Name>

export const SQliteQuery = {
  create: (table: Table): Statement => [
    `CREATE TABLE IF NOT EXISTS ${table} (${Object.keys(tables[table]).map(column => `${column} TEXT`)})`,
  ],
  drop: (table: Table): Statement => [`DROP TABLE IF EXISTS ${table}`],
  insert: (table: Table, item: Item): Statement => {
    const values: string[] = Object.values(rowOf(table, item))
    return [`INSERT INTO ${table} VALUES (${values.map(() => '?')})`, ...values]
  },
}

let opening: Promise<void> | undefined

export const SQliteMain = {
  /** Nothing until the database is open, and where the device can't keep one. */
  sqliteDb: undefined as SqlDatabase | undefined,

  /** Opens it once, also for several who ask at the same time. */
  async createDataBase(): Promise<void> {
    if (SQliteMain.sqliteDb) return
    opening ??= open()
    await opening
    opening = undefined
  },
}

async function open(): Promise<void> {
  try {
    const database = await openDatabase('MyDatabase')
    await database?.run(tableNames.map(SQliteQuery.create))
    SQliteMain.sqliteDb = database
  } catch {
    // The catalogue then needs a connection.
  }
}

/** Whole lists of the catalogue, by the table that keeps them. */
const feeds = {
  plan_types: () => configUrl.cms.QEV_CMS_PLANTYPES_URL,
  products: () => configUrl.cms.QEV_CMS_PRODUCTS_URL,
}

type RowsOf = <Name extends keyof typeof feeds>(table: Name) => Promise<CatalogueRow<Name>[] | undefined>

/** Shows the catalogue's categories and plans in the page's language. False where they can't be had. */
export function showCatalogue(
  screen: Component,
  show: (types: CatalogueRow<'plan_types'>[], plans: CatalogueRow<'products'>[]) => void,
): Promise<boolean> {
  const latestRows: RowsOf = async table =>
    (await loadFeed<Item>(screen, feeds[table](), { headers: jsonHeader, signedIn: false }))?.map(item =>
      rowOf(table, item),
    )
  const both = async (rowsOf: RowsOf) => {
    const [types, plans] = await Promise.all([rowsOf('plan_types'), rowsOf('products')])
    return types && plans && { types, plans }
  }
  return showKeptAndLatest(
    ({ types, plans }) => show(types, plans),
    () => both(storedRows),
    () => both(latestRows),
  )
}

/** Shows the page that describes a plan. False where it can't be had. */
export function showPlanPage(
  planNumber: string,
  address: string,
  show: (page: string) => void,
): Promise<boolean> {
  const kept = async () =>
    (await storedRows('product_html'))?.find(row => row.planNumber === planNumber)?.planHtml
  return showKeptAndLatest(show, kept, () => fetchPage(address))
}

/** Shows what the device keeps at once, and the latest as soon as it is here. Says whether there was either. */
async function showKeptAndLatest<Found>(
  show: (found: Found) => void,
  readKept: () => Promise<Found | undefined>,
  fetchLatest: () => Promise<Found | undefined>,
): Promise<boolean> {
  let shown = ''
  const showNew = (found: Found) => {
    const before = shown
    shown = JSON.stringify(found)
    if (shown !== before) show(found)
  }
  const latest = navigator.onLine ? fetchLatest() : Promise.resolve(undefined)
  const kept = readKept().then(found => {
    if (found && !shown) showNew(found)
  })
  const found = await latest
  if (found) showNew(found)
  else await kept
  return !!shown
}

/** What the device keeps in a table, in the page's language. Nothing where it keeps nothing at all. */
async function storedRows<Name extends Table>(table: Name): Promise<CatalogueRow<Name>[] | undefined> {
  // The engine that reads them is large. Who has none needn't wait for it.
  if (!keepsPlans()) return undefined
  await SQliteMain.createDataBase()
  const rows = await allRows(table).catch(() => [])
  return rows.length ? rows.filter(isInPageLanguage) : undefined
}

const allRows = async <Name extends Table>(table: Name): Promise<CatalogueRow<Name>[]> =>
  (await SQliteMain.sqliteDb?.rows<CatalogueRow<Name>>(`SELECT * FROM ${table}`)) ?? []

/** Nothing in place of a page when another one came, such as an error's. */
async function fetchPage(address: unknown): Promise<string | undefined> {
  const safe = safeAddress(address)
  if (!safe) return undefined
  const { status, text } = await http.send({ method: 'GET', address: safe })
  return status === 200 ? text : undefined
}

/**
 * Keeps whose plans these are, and the day of the last synchronisation that brought everything; another text after one
 * that brought a part. The applications of a browser share the database, and each sells plans of its own.
 */
const lastDay = 'plansSynchronised'
const today = () => `${currentApp.channel} ${formatDateYmd(new Date())}`

/** Whether the device keeps plans of this application. */
export const keepsPlans = (): boolean => kept.get(lastDay).startsWith(currentApp.channel)

export const SQliteSync = {
  dbVersion: 0,

  checkUpdate: (): boolean => SQliteSync.dbVersion === 0 && kept.get(lastDay) !== today(),

  /**
   * Brings the catalogue up to date, once a day and behind the user's back. What the device has stays until its
   * successor is here, so a lost connection leaves the old plans.
   */
  async doSync(): Promise<void> {
    // Opened in any case: the engine that reads it can't be fetched any more when the connection is gone.
    await SQliteMain.createDataBase()
    if (!SQliteMain.sqliteDb || !SQliteSync.checkUpdate()) return
    SQliteSync.dbVersion = 1
    const empty = () => Promise.all(tableNames.map(table => replace(table, [])))
    // What may still be there of another application would pass for this one's.
    if (!keepsPlans() && (await empty()).includes(false)) return askLater()
    const [types, products] = await Promise.all([syncFeed('plan_types'), syncFeed('products')])
    const hasPages = products && (await syncProductsHtml(products))
    if (types || products) kept.set(lastDay, types && hasPages ? today() : `${currentApp.channel} partly`)
  },
}

/** Replaces a table by what the content service lists, and gives that; nothing when it could not. */
async function syncFeed(table: keyof typeof feeds): Promise<Item[] | undefined> {
  const { ok, body } = await request<ContentFeedReply<Item>>(
    anybody(),
    `${feeds[table]()}/${currentApp.channel}`,
    {
      method: 'GET',
      headers: {},
    },
  )
  const items = itemsOf(body)
  if (ok && Array.isArray(body.items?.data) && (await replace(table, items))) return items
  console.warn(`${table.replace('_', ' ')} daya sync failed`)
  askLater()
}

/** The next one who asks tries again. */
function askLater(): void {
  SQliteSync.dbVersion = 0
}

/** Says whether all pages came. A plan whose page did not keeps the one that it has. */
async function syncProductsHtml(products: Item[]): Promise<boolean> {
  const kept = await allRows('product_html').catch(() => undefined)
  const withPage = products.filter(product => product.htmlFile)
  const found: Item[] = []
  let missing = 0
  // One after the other: what the user does meanwhile goes first.
  for (const product of withPage) {
    const { planNumber, langCode } = rowOf('product_html', product)
    const latest = await fetchPage(product.htmlFile)
    if (latest === undefined) missing++
    const page =
      latest ?? kept?.find(row => row.planNumber === planNumber && row.langCode === langCode)?.planHtml
    if (page !== undefined) found.push({ ...product, page })
  }
  if (missing) console.warn('products htmlFile data sync failed')
  // What the database didn't hand out can't be written back.
  if (missing && !kept) return false
  return (await replace('product_html', found)) && !missing
}

async function replace(table: Table, items: Item[]): Promise<boolean> {
  const { create, drop, insert } = SQliteQuery
  try {
    await SQliteMain.sqliteDb?.run([drop(table), create(table), ...items.map(item => insert(table, item))])
    return true
  } catch {
    return false
  }
}
