import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import type { Shared } from '#platform/phone'
import { shareItem } from './share'

const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Mobile/15E148'
const android = 'Mozilla/5.0 (Linux; Android 13) Chrome/140 Mobile'
const file = 'https://content.example/file'

let shared: Shared[]
beforeEach(() => {
  shared = []
  window.phoneBridge = { share: async content => void shared.push(content) }
  kept.set('profileUserName', 'Asha')
  localStorage.setItem('AgentDetails', '{"mobileNumber":919840012340,"emailId":"a@qev.example"}')
})
afterEach(() => vi.restoreAllMocks())

const sender = '\nAsha\n+919840012340\na@qev.example'

test.each([
  ['poster', android, 'A & B poster from QEV India, Thankyou,', false],
  ['poster', iPhone, 'A & B poster from QEV India, Thankyou,', true],
  ['video', android, 'A & B video from QEV India, Thankyou ,', true],
  ['circular', iPhone, 'A & B circular from QEV India, Thank you,', false],
  ['brochure', android, 'A & B brochure from QEV India, Thank you,', false],
  // Its title is that of its group.
  ['form', android, 'Change of address form from QEV India, Thank you,', false],
] as const)('a customer gets a %s with the agent’s name and contacts', async (kind, agent, words, asLink) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  shareItem(kind, { title: 'A & B', contentDescription: 'Change of address', contentFile: file })
  await vi.waitFor(() => expect(shared).toHaveLength(1))
  expect(shared[0]).toEqual({
    subject: kind === 'form' ? 'Change of address' : 'A & B',
    message: `Dear Customer, Please find ${words}${sender}${asLink ? '\nUrl:' : ''}`,
    ...(asLink ? { files: [], url: file } : { files: [file] }),
  })
})

test('an address that is no page or file is not sent', () => {
  shareItem('form', { contentFile: 'javascript:alert(1)' })
  shareItem('form', {})
  expect(shared).toEqual([])
})
