import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Shared } from '#platform/phone'
import { session } from '#platform/session'
import { shareItem } from './share'

const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Mobile/15E148'
const android = 'Mozilla/5.0 (Linux; Android 13) Chrome/140 Mobile'
const file = 'https://content.example/file'

let shared: Shared[]
beforeEach(() => {
  shared = []
  window.phoneBridge = { share: async content => shared.push(content) }
  session.set('profileUserName', 'Asha')
  localStorage.setItem('AgentDetails', '{"mobileNumber":98,"emailId":"a@qev.example"}')
})
afterEach(() => vi.restoreAllMocks())

test.each([
  ['poster', android, 'poster from QEV India, Thankyou, Asha 98 , a@qev.example', false],
  ['poster', iPhone, 'poster from QEV India, Thankyou, Asha 98 , a@qev.exampleUrl:', true],
  ['video', android, 'video from QEV India, Thankyou ,Asha 98 ,a@qev.example Url:', true],
  ['circular', iPhone, 'circular from QEV India, Thank you,Asha98a@qev.example', false],
  ['brochure', android, 'brochure from QEV India, Thank you,Asha98a@qev.example', false],
  ['form', android, 'form from QEV India, Thank you,Asha98a@qev.example', false],
] as const)('a customer gets a %s with the agent’s name and contacts', (kind, agent, message, asLink) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  shareItem(kind, { title: 'A & B', contentFile: file })
  expect(shared).toEqual([
    {
      subject: 'The subject',
      message: `Dear Customer, Please find A & B ${message}`,
      ...(asLink ? { files: [], url: file } : { files: [file] }),
    },
  ])
})

test('an address that is no page or file is not sent', () => {
  shareItem('form', { contentFile: 'javascript:alert(1)' })
  shareItem('form', {})
  expect(shared).toEqual([])
})
