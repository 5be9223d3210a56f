import { beforeEach, expect, test, vi } from 'vitest'
import type { DeviceStore } from '#platform/phone'
import { endWaiting, session } from './endSession'
import { mpinData } from './mpinData'

const record = { mobileNum: '98', userKey: 'AG1', mpin: 'kept', rememberme: true, userRole: 'Agent' }
/** The phone's. Tests break parts of it, and mend them. */
let store: DeviceStore

beforeEach(() => {
  localStorage.clear()
  vi.useFakeTimers()
  let text = JSON.stringify(record)
  store = {
    get: async () => text,
    set: async (_: string, value: string) => {
      text = value
    },
  }
  window.phoneBridge = { secureStore: store }
  return () => vi.useRealTimers()
})

const refuse = () => Promise.reject(new Error('Refused'))
const fail = () => {
  throw new Error('Broken')
}
const saysNothing = () => new Promise<never>(() => {})

test.each<[string, Partial<DeviceStore>]>([
  ['refuses to read', { get: refuse }],
  ['refuses to write', { set: refuse }],
  ['breaks', { get: fail, set: fail }],
  ['says nothing', { get: saysNothing }],
  ['never ends a write', { set: saysNothing }],
  ['answers nonsense', { get: async () => '7' }],
])('a phone that %s at the sign-out signs nobody in, until it keeps an MPIN anew', async (_, fault) => {
  const works = { ...store }
  Object.assign(store, fault)
  const forgotten = mpinData.forget()
  // The sign-in, to which the page goes on, ends whatever waits for a session.
  endWaiting()
  await vi.advanceTimersByTimeAsync(30_000)
  await forgotten
  Object.assign(store, works)
  expect(await mpinData.read(session())).toMatchObject({ userKey: 'AG1', mpin: '', rememberme: false })

  expect(await mpinData.write(record)).toBe(true)
  expect(await mpinData.read(session())).toMatchObject(record)
})

test('what a phone could not keep leaves nothing older in its place', async () => {
  const works = { ...store }
  Object.assign(store, { set: refuse })
  expect(await mpinData.write({ ...record, mpin: 'new' })).toBe(false)
  Object.assign(store, works)
  expect(await mpinData.read(session())).toMatchObject({ mpin: '', rememberme: false })
})

test('a phone that refuses a write once has the MPIN all the same, also when it doesn’t hand it out', async () => {
  vi.resetModules()
  const { mpinData } = await import('./mpinData')
  const works = { ...store }
  Object.assign(store, { get: refuse, set: vi.fn(works.set).mockImplementationOnce(refuse) })
  expect(await mpinData.write({ ...record, mpin: 'new' })).toBe(true)
  expect(await mpinData.read(session())).toBeUndefined()
  Object.assign(store, works)
  expect(await mpinData.read(session())).toMatchObject({ mpin: 'new', rememberme: true })
})

/** An answer that comes after this many seconds. */
const late = (seconds: number) =>
  new Promise<string>(done => setTimeout(() => done(JSON.stringify(record)), seconds * 1000))

test.each<[string, DeviceStore['get'], unknown]>([
  ['has none, and so fails to read it', refuse, null],
  ['refuses once', vi.fn(() => late(0)).mockImplementationOnce(refuse), record],
  ['takes its time', () => late(7), record],
  ['says nothing', saysNothing, undefined],
  ['answers nonsense', async () => '0', undefined],
  ['answers what is no record', async () => '{"userKey":"AG', undefined],
  ['answers nothing', async () => '', null],
])('what is known of the MPIN on a phone that %s', async (_, get, known) => {
  vi.resetModules()
  const { mpinData } = await import('./mpinData')
  const read = async () => {
    const reading = mpinData.read(session())
    await vi.advanceTimersByTimeAsync(30_000)
    return reading
  }
  store.get = get
  expect(await read()).toEqual(known)
  // What was there before is no more than out of reach.
  store.get = refuse
  expect(await read()).toBe(known ? undefined : null)
})
