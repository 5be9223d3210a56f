/*
 * Runs `disableMPIN` against a stubbed `http.send` and presses the real buttons of its message
 * boxes. Each run is started without being awaited, since it stays pending until a button answers
 * it; the tests press, check, and only then await `done`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { disableMPIN } from './disableMPIN'

const send = vi.spyOn(http, 'send')
const replace = vi.spyOn(router, 'replace').mockImplementation(() => {})

/**
 * The box appears some time after the call, so a missing button throws and `waitFor` tries again;
 * the callback ends after one click.
 */
const press = (name: string) =>
  vi.waitFor(() => {
    const button = [...document.querySelectorAll('button')].find(each => each.textContent === name)
    if (!button) throw new Error(`No button ${name}`)
    button.click()
  })

vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
// Forgets the recorded calls only, so the stubs of `replace` and `ready` last, and the second test
// does not count earlier sends.
afterEach(() => vi.clearAllMocks())

// A code counts the same as number 30634 or string "30637", because it becomes part of a text's
// key; code "1" matches none and falls back to the network text.
test.each([
  [200, '', 'Your MPIN has been disabled successfully'],
  [400, '{"errorCode":30634}', 'Mpin not registered for this user'],
  [400, '{"errorCode":"30637"}', 'You have already disabled your MPIN'],
  [400, '{"errorCode":"1"}', 'Unable to Connect the service, Please try again later'],
  [0, '', 'Unable to Connect the service, Please try again later'],
])('an agent who agrees hears of the outcome %s %s, and arrives at home', async (status, text, said) => {
  kept.set('userRole', 'Agent')
  send.mockResolvedValue({ status, text })
  const done = disableMPIN()
  await press('Yes')
  await vi.waitFor(() => expect(document.querySelector('.alert .text')?.textContent).toBe(said))
  expect(replace).not.toHaveBeenCalled()
  await press('OK')
  await done
  expect(send.mock.lastCall?.[0].body).toEqual({ appId: '', userRole: 'Agent' })
  expect(replace).toHaveBeenCalledWith('AgentLanding')
})

test('an agent who does not agree goes home, and nothing is asked of the service', async () => {
  const done = disableMPIN()
  await press('No')
  await done
  expect(send).not.toHaveBeenCalled()
  expect(replace).toHaveBeenCalledWith('AgentLanding')
})
