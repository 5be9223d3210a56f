import { http } from '#framework/http'
import { openDatabase, type SqlDatabase, type Statement } from '#platform/sql'
import { request } from './call'
import { configUrl } from './config'
import { type ContentFeedReply, itemsOf } from './contentFeed'
import { isInPageLanguage, loadFeed } from './loadFeed'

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
    await database?.run((Object.keys(tables) as Table[]).map(SQliteQuery.create))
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

/**
 * A list of the catalogue in the page's language: the latest where there is a connection, else the one that the
 * device keeps. Nothing where it keeps none.
 */
export async function catalogueRows<Name extends keyof typeof feeds>(
  screen: { signal: AbortSignal },
  table: Name,
): Promise<CatalogueRow<Name>[] | undefined> {
  const items = navigator.onLine && (await loadFeed(screen, feeds[table](), { signedIn: false }))
  return items ? items.map(item => rowOf(table, item)) : storedRows(table)
}

/** What the device keeps in a table, in the page's language. Nothing where it keeps nothing at all. */
export async function storedRows<Name extends Table>(table: Name): Promise<CatalogueRow<Name>[] | undefined> {
  await SQliteMain.createDataBase()
  const rows = await SQliteMain.sqliteDb?.rows<CatalogueRow<Name>>(`SELECT * FROM ${table}`).catch(() => [])
  return rows?.length ? rows.filter(isInPageLanguage) : undefined
}

export const SQliteSync = {
  dbVersion: 0,

  checkUpdate: (): boolean => SQliteSync.dbVersion === 0,

  /**
   * Brings the catalogue up to date, once in the life of the page and behind the user's back. What the device has
   * stays until its successor is here, so a lost connection leaves the old plans.
   */
  async doSync(): Promise<void> {
    await SQliteMain.createDataBase()
    if (!SQliteMain.sqliteDb || !SQliteSync.checkUpdate()) return
    SQliteSync.dbVersion = 1
    const [, products] = await Promise.all([syncFeed('plan_types'), syncFeed('products')])
    if (products) await syncProductsHtml(products)
  },
}

/** Replaces a table by what the content service lists, and gives that; nothing when it could not. */
async function syncFeed(table: keyof typeof feeds): Promise<Item[] | undefined> {
  const { ok, body } = await request<ContentFeedReply<Item>>(undefined, `${feeds[table]()}/CustomerApp`, {
    method: 'GET',
    headers: {},
  })
  const items = itemsOf(body)
  if (ok && Array.isArray(body.items?.data) && (await replace(table, items))) return items
  console.warn(`${table.replace('_', ' ')} daya sync failed`)
  // The next one who asks tries again.
  SQliteSync.dbVersion = 0
}

async function syncProductsHtml(products: Item[]): Promise<void> {
  const withPage = products.filter(product => product.htmlFile)
  const found: Item[] = []
  // One after the other: what the user does meanwhile goes first.
  for (const product of withPage) {
    const { status, text } = await http.send({ method: 'GET', address: String(product.htmlFile) })
    if (status === 200) found.push({ ...product, page: text })
  }
  if (found.length < withPage.length) console.warn('products htmlFile data sync failed')
  // When not one of them came, the connection is gone.
  if (found.length || !withPage.length) await replace('product_html', found)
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
