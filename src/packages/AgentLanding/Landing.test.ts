/*
 * Builds the home page against a made-up phone and checks which MPIN buttons it shows and how it
 * titles the help group. The services fail in these tests, so what is shown depends on the phone's
 * record and the register address alone. Both are set before the page is made, because its
 * constructor asks for the record at once.
 */
import { expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { landing } from './Landing'

/**
 * The user key equals the user ID that the test signs in with, so this record counts as the
 * agent's own.
 */
const registered = { mpin: 'kept', userKey: 'AG1001' }

test.each([
  ['https://services.example/registermpin', null, ['Set MPIN']],
  ['https://services.example/registermpin', registered, ['Disable MPIN']],
  // After a sign-out the phone doesn't know whether the MPIN is still good.
  ['https://services.example/registermpin', { ...registered, mpin: '' }, ['Set MPIN', 'Disable MPIN']],
  // Nor may a phone say whether there is one.
  ['https://services.example/registermpin', 'no answer', ['Set MPIN', 'Disable MPIN']],
  // Another agent's is none of hers.
  ['https://services.example/registermpin', { ...registered, userKey: 'AG1002' }, ['Set MPIN']],
  ['', registered, ['Disable MPIN']],
  // Nobody could set one.
  ['', null, []],
])('with %j to register an MPIN at, and %j on the phone, home offers %s', async (address, record, offer) => {
  MPIN_REGISTER_URL = address
  kept.set('userId', 'AG1001')
  vi.spyOn(http, 'send').mockResolvedValue({ status: 500, text: '' })
  // A promise that never settles plays the phone that gives no answer.
  const get = async () => (record === 'no answer' ? new Promise<never>(() => {}) : JSON.stringify(record))
  window.phoneBridge = { secureStore: { get, set: async () => {} } }
  // The clock is replaced before the page is made, so that the wait for a silent phone runs on it.
  // The 30 seconds then pass at once.
  vi.useFakeTimers()
  const home = landing()
  await vi.advanceTimersByTimeAsync(30_000)
  vi.useRealTimers()
  // Set comes before disable here, and the expected lists keep that order.
  const offered = [home.setMpin, home.disableMpin].filter(({ hidden }) => !hidden)
  expect(offered.map(({ text }) => text)).toEqual(offer)
})

test('home speaks of security where the phone keeps an MPIN', () => {
  vi.spyOn(http, 'send').mockResolvedValue({ status: 500, text: '' })
  const titles = () => {
    document.body.replaceChildren(landing())
    return [...document.querySelectorAll('h3')].map(title => title.textContent)
  }
  // The title is chosen while the page is being built, so each bridge has to be in place before
  // titles() makes a new one.
  window.phoneBridge = {}
  expect(titles()).toContain('Help')
  window.phoneBridge = { secureStore: { get: async () => 'null', set: async () => {} } }
  expect(titles()).toContain('Help and security')
})
