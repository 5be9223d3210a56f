import { mask, unmask } from '#core/pages/mask'
import { http } from '#framework/http'
import { openDatabase, type SqlDatabase, type Statement } from '#platform/sql'
import { request } from './call'
import { configUrl } from './config'
import { type ContentFeedReply, itemsOf } from './contentFeed'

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

export const SQliteQuery = {
  create: (table: Table): Statement => [
    `CREATE TABLE IF NOT EXISTS ${table} (${Object.keys(tables[table]).map(column => `${column} TEXT`)})`,
  ],
  drop: (table: Table): Statement => [`DROP TABLE IF EXISTS ${table}`],
  insert: (table: Table, item: Item): Statement => {
    const values = Object.values(tables[table]).map(member => String(item[member] ?? ''))
    return [`INSERT INTO ${table} VALUES (${values.map(() => '?')})`, ...values]
  },
}

export const SQliteMain = {
  /** Nothing until the database is open, and where the device can't keep one. */
  sqliteDb: undefined as SqlDatabase | undefined,

  async createDataBase(): Promise<void> {
    if (SQliteMain.sqliteDb) return
    try {
      const database = await openDatabase('MyDatabase')
      await database?.run((Object.keys(tables) as Table[]).map(SQliteQuery.create))
      SQliteMain.sqliteDb = database
    } catch {
      // The catalogue then needs a connection.
    }
  },
}

export const SQliteSync = {
  dbVersion: 0,

  checkUpdate: (): boolean => SQliteSync.dbVersion === 0,

  /**
   * Brings the catalogue up to date, once in the life of the page. What the device has stays until its successor
   * is here, so a lost connection leaves the old plans. The plans' pages arrive behind the user's back.
   */
  async doSync(): Promise<void> {
    if (!SQliteMain.sqliteDb || !SQliteSync.checkUpdate()) return
    SQliteSync.dbVersion = 1
    mask()
    const [, products] = await Promise.all([
      syncFeed('plan_types', configUrl.cms.QEV_CMS_PLANTYPES_URL),
      syncFeed('products', configUrl.cms.QEV_CMS_PRODUCTS_URL),
    ])
    unmask()
    if (products) await syncProductsHtml(products)
  },
}

/** Replaces a table by what the content service lists, and gives that; nothing when it could not. */
async function syncFeed(table: Table, address: string): Promise<Item[] | undefined> {
  const { ok, body } = await request<ContentFeedReply<Item>>(undefined, `${address}/CustomerApp`, {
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
  const pages = await Promise.all(
    withPage.map(async product => {
      const { status, text } = await http.send({ method: 'GET', address: String(product.htmlFile) })
      return status === 200 ? [{ ...product, page: text }] : []
    }),
  )
  const found = pages.flat()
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
