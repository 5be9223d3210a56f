/*
 * Reads lists through PagedRows in pages of three, from a service whose list can shrink, grow or
 * fail between requests. The tests compare the rows collected with those the service still has,
 * and some also check the queries it was sent.
 */
import { expect, test } from 'vitest'
import { PagedRows } from './PagedRows'

/** A service's list of numbers, which changes while it is read, and what was asked of it. */
function serviceOf(count: number) {
  const service = {
    list: Array.from({ length: count }, (_, at) => ({ id: at })),
    asked: [] as string[],
    fails: false,
  }
  const rows = new PagedRows<{ id: number }>(3, async page => {
    // Noted before the outcome is known, so failed requests are listed too.
    service.asked.push(page)
    const query = new URLSearchParams(page)
    const start = Number(query.get('start'))
    return !service.fails && service.list.slice(start, start + Number(query.get('limit')))
  })
  return { service, rows, ids: () => rows.rows.map(({ id }) => id) }
}

// The counts stand for no rows, less than a page, exactly one page and several pages with a short
// last one.
test.each([0, 2, 3, 7])('a list of %i comes whole, and is known to be', async count => {
  const { service, rows, ids } = serviceOf(count)
  expect(await rows.complete()).toBe(true)
  expect(ids()).toEqual(service.list.map(({ id }) => id))
  expect(service.asked[0]).toBe('page=1&start=0&limit=3')
})

test('a page that failed can be asked for again, and the list goes on there', async () => {
  const { service, rows, ids } = serviceOf(7)
  await rows.next()
  service.fails = true
  expect(await rows.complete()).toBe(false)
  expect([ids(), rows.isWhole]).toEqual([[0, 1, 2], false])
  service.fails = false
  expect(await rows.complete()).toBe(true)
  expect(ids()).toEqual([0, 1, 2, 3, 4, 5, 6])
  expect(service.asked.slice(1, 3)).toEqual(Array(2).fill('page=2&start=3&limit=3'))
})

test('a row that has moved on stands there once, and none is passed over when one has gone', async () => {
  const { service, rows, ids } = serviceOf(7)
  await rows.next()
  // Every row moves down by one, so start=3 now brings 2, 3 and 4, of which 2 is there already.
  service.list.unshift({ id: 100 })
  await rows.next()
  expect(ids()).toEqual([0, 1, 2, 3, 4])
  const [, read] = rows.rows
  service.list = service.list.filter(({ id }) => id !== read.id)
  rows.drop(read)
  await rows.complete()
  expect(ids()).toEqual([0, 2, 3, 4, 5, 6])
})

test.each(['has come', 'is on its way'])(
  'a row that moves up while the next page %s is not lost',
  async state => {
    const { service, rows, ids } = serviceOf(12)
    await rows.next()
    const { read } = rows
    // Row 3 moves up to index 2, so a page from start=3 brings 4, 5 and 6 and passes it over. The
    // value of read from before that request goes to drop along with the row.
    const [gone] = service.list.splice(0, 1)
    const next = rows.next()
    if (state === 'has come') await next
    rows.drop(gone, read)
    await next
    await rows.complete()
    // Sorted, because row 3 may come in after rows that follow it.
    expect(ids().sort((one, other) => one - other)).toEqual(service.list.map(({ id }) => id))
  },
)

test('however many rows go at once, the list goes on', async () => {
  const { service, rows, ids } = serviceOf(12)
  await rows.next()
  const { read } = rows
  await rows.next()
  // Row 6 is now the first of six, so a request that still began at 6 would bring nothing.
  for (const gone of service.list.splice(0, 6)) rows.drop(gone, read)
  expect(await rows.complete()).toBe(true)
  expect(ids()).toEqual([6, 7, 8, 9, 10, 11])
})

// This service ignores the query and would send the same rows each time. Three rows look just like
// a full page, and five are more than was asked for.
test('a service that knows no pages sends its list once', async () => {
  for (const count of [3, 5]) {
    const list = Array.from({ length: count }, (_, id) => ({ id }))
    const rows = new PagedRows(3, async () => list)
    expect(await rows.complete()).toBe(true)
    expect(rows.rows).toEqual(list)
  }
})
