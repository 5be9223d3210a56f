/*
 * Checks what `shareItem` hands to the phone: the wording for each kind of file, whether it goes
 * as a file or a link, which addresses are refused, and that leaving the page stops a share. A
 * fake phone bridge collects the content in `shared`, which starts empty before each test, as the
 * expected lengths require.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http, type Response } from '#framework/http'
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
  kept.set('AgentDetails', '{"mobileNumber":919840012340,"emailId":"a@qev.example"}')
})
// The user agent, `location` and `http.send` are replaced in single tests and must not leak into
// the next.
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * An `AbortController` is enough of a page for `shareItem`, and aborting it plays the page's end.
 */
const screen = () => new AbortController()

/**
 * Follows from the kept details: the name, then the number 919840012340 with a plus before it,
 * then the mail address.
 */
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
  shareItem(screen(), kind, { title: 'A & B', contentDescription: 'Change of address', contentFile: file })
  await vi.waitFor(() => expect(shared).toHaveLength(1))
  // A video, or a poster on an iPhone, goes as `url` with an empty `files` and '\nUrl:' after the
  // sender; the rest go as a file.
  expect(shared[0]).toEqual({
    subject: kind === 'form' ? 'Change of address' : 'A & B',
    message: `Dear Customer, Please find ${words}${sender}${asLink ? '\nUrl:' : ''}`,
    ...(asLink ? { files: [], url: file } : { files: [file] }),
  })
})

test.each([
  undefined,
  'javascript:alert(1)',
  'file:///data/data/com.qev.agents/databases/MyDatabase',
  '\u0001file:///data/data/com.qev.agents/databases/MyDatabase',
  'content://com.android.contacts/contacts',
])('%j is no address to send', async contentFile => {
  shareItem(screen(), 'form', { contentFile })
  // Nothing signals that a share was refused, so the test lets pending promises run before it
  // looks.
  await new Promise(done => setTimeout(done))
  expect(shared).toEqual([])
})

test.each(['/data/data/x.pdf', '../../data/data/x.pdf', 'data/data/x.pdf'])(
  'in the phone app, %s is a file of the portal on the web, not one of the phone',
  async contentFile => {
    vi.stubGlobal('location', new URL('file:///android_asset/www/Varnel/index.html'))
    shareItem(screen(), 'form', { contentFile })
    await vi.waitFor(() => expect(shared).toHaveLength(1))
    expect(shared[0].files[0]).toMatch(new RegExp(`^${UI_SERVER_IP_ADDRESS}.*x\\.pdf$`))
  },
)

test('a share ends with its page, and uncovers the next one', async () => {
  localStorage.clear()
  kept.set('agentCode', 'AG1001')
  let answer = (_: Response) => {}
  // The promise's function runs at once, so `answer` already holds its `done` when the share
  // begins.
  vi.spyOn(http, 'send').mockReturnValue(new Promise(done => (answer = done)))
  const page = screen()
  shareItem(page, 'form', { title: 'Form', contentFile: file })
  expect(document.querySelector('.mask')).not.toBeNull()
  page.abort()
  expect(document.querySelector('.mask')).toBeNull()
  // The answer comes after the page has ended, and must no longer lead to a share.
  answer({ status: 200, text: '{}' })
  await new Promise(done => setTimeout(done))
  expect(shared).toEqual([])
})
