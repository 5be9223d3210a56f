/*
 * Opens the menu for one package at a time, with http.send answering from files under
 * public/Varnel, and checks the rows, the address hash and the requests made. Session storage is
 * emptied before each test, so modules kept by one can't serve the next.
 */
import { readFileSync } from 'node:fs'
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { session } from '#platform/session'
import { zv_appmenuview } from './AppMenuView'

const send = vi.spyOn(http, 'send').mockImplementation(async ({ address }) => ({
  status: 200,
  text: readFileSync(`public/Varnel/${address}`, 'utf8'),
}))

async function open(activePkg: string) {
  session.set('activePkg', activePkg)
  const menu = zv_appmenuview()
  document.body.replaceChildren(menu)
  // A zero timeout lets the mocked answer and the promise steps behind it finish before the rows
  // are read.
  await new Promise(done => setTimeout(done))
  return [...menu.querySelectorAll<HTMLElement>('.item')]
}

beforeEach(() => {
  sessionStorage.clear()
  send.mockClear()
  location.hash = ''
})

test('a package shows its modules, and a tap opens one', async () => {
  session.set('securityInfo', 'token')
  expect(await open('OnlinePayments')).toHaveLength(5)
  expect(location.hash).toBe('#MyProfileDigitalKYC')
  expect(send.mock.calls[0][0].headers).toMatchObject({ Authorization: 'token', APP_ID: 'TUZ' })

  const rows = await open('BasicServices')
  // The second package is shown without another request, so the count is still one.
  expect(send).toHaveBeenCalledOnce()
  const status = rows.find(row => row.textContent?.includes('Policy Status'))
  status?.click()
  expect(location.hash).toBe('#CustomerAllPolicies/All')

  expect(await open('Unknown')).toEqual([])
})

test('without a session the menu leads to the sign-in', async () => {
  expect(await open('BasicServices')).toEqual([])
  expect([location.hash, send.mock.calls]).toEqual(['#offlineAccess', []])
})

test('a failed fetch leaves the menu empty, and the next one asks again', async () => {
  session.set('securityInfo', 'token')
  // Only the next call gets the 503. Nothing is kept from it, so opening again sends a new request
  // and finds two rows.
  send.mockResolvedValueOnce({ status: 503, text: 'Busy' })
  expect(await open('Grievance')).toEqual([])
  expect(session.get('AppModules')).toBe('')
  expect(await open('Grievance')).toHaveLength(2)
})
