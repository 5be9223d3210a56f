/*
 * Runs the service helpers against a stubbed `http.send`, with each reply queued before the call
 * that takes it. The first test changes the kept user name and the user info as it goes, so the
 * order of its steps matters.
 */
import { expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { call, formDomainURL, formURL, generateAnalyticsTicket, getProductPlanDetails } from './services'
import { UserInfoFactory } from './UserInfoFactory'

test('a ticket is asked for in the user’s name', async () => {
  // `data` is a JSON text inside the JSON reply, hence the double escapes.
  const send = vi
    .spyOn(http, 'send')
    .mockResolvedValueOnce({ status: 200, text: '{"data":"{\\"Ticket\\":\\"t\\"}"}' })
  expect(await generateAnalyticsTicket()).toBe('t')
  kept.set('profileUserName', 'Asha')
  // 'none' is not JSON: parsing it throws, and the ticket becomes null.
  send.mockResolvedValueOnce({ status: 200, text: '{"data":"none"}' })
  expect(await generateAnalyticsTicket()).toBeNull()
  expect(send.mock.calls.map(([{ body }]) => body)).toEqual([
    { userName: 'Analytics_UserName', userDir: 'Analytics_User_Dir' },
    { userName: 'Asha', userDir: 'Asha_Dir' },
  ])
  expect(formURL('help_{0}.html')).toBe('help_IN_En.html')

  UserInfoFactory.setUserInfo({ tenantId: 'north', domain: 'qev.example' })
  expect(formDomainURL('https://{0}/plans/')).toBe('https://north.qev.example/plans/')

  send.mockResolvedValueOnce({ status: 200, text: '<h1>Plan</h1>' })
  expect(await getProductPlanDetails('plans/1.html')).toBe('<h1>Plan</h1>')
  // With headers of its own, the request would have the page read as if it were encoded.
  expect(send.mock.lastCall?.[0].headers).toBeUndefined()
})

test('who calls a service goes on only with a reply that can be used', async () => {
  const goOn = vi.fn()
  const send = vi.spyOn(http, 'send').mockResolvedValueOnce({ status: 503, text: '' })
  // Not awaited, because after a failure this promise never settles and the test would hang. The
  // message box shows that the failure has been dealt with.
  call(new AbortController(), 'service').then(goOn)
  await vi.waitFor(() => expect(document.querySelector('.messagebox')).not.toBeNull())
  expect(goOn).not.toHaveBeenCalled()
  send.mockResolvedValueOnce({ status: 200, text: '{"found":1}' })
  expect((await call(new AbortController(), 'service')).body).toEqual({ found: 1 })
})
