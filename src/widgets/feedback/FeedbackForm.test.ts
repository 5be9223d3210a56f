/*
 * Runs the feedback form against a mocked `http.send`, from loading the questions to the box that
 * answers. The one mock serves both requests, so its reply is changed between opening the form and
 * sending it. The session and the address are set anew before each test, as the form's last step
 * depends on the token and changes both the role and the page.
 */
import { readFileSync } from 'node:fs'
import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http, type Response } from '#framework/http'
import { zv_feedbackform } from './FeedbackForm'

/**
 * The file the application itself serves; the expected four questions and the text of the last one
 * come from it.
 */
const questions = readFileSync('public/VLCore/data/Logout.json', 'utf8')
const send = vi.spyOn(http, 'send')
/**
 * A timer runs after the promise callbacks that are already waiting, so mocked replies have been
 * dealt with by then.
 */
const settled = () => new Promise(done => setTimeout(done))

async function open(file = questions) {
  send.mockResolvedValue({ status: 200, text: file })
  const form = zv_feedbackform()
  document.body.replaceChildren(form)
  await settled()
  return form
}

/** Sends the form, and gives the box that answers. */
async function submit(reply: Response) {
  const form = await open()
  send.mockResolvedValue(reply)
  // Not awaited: after a success it goes on only when the box is closed, which the caller does
  // later.
  form.feedbackSubmit()
  await settled()
  const box = document.querySelector('dialog')
  expect(document.querySelector('.mask')).toBeNull()
  return {
    text: box?.querySelector('.text')?.textContent,
    close: () => box?.querySelector('button')?.click(),
  }
}

beforeEach(() => {
  sessionStorage.clear()
  kept.set('userRole', 'Agent')
  history.replaceState(null, '', '/Varnel/#Feedback')
})

test.each([
  ['desk', 'Windows NT 10.0; Win64', 'web'],
  ['phone', 'iPhone', 'Mobile'],
  ['tablet', 'Linux; Android 13; SM-X200', 'Mobile'],
])('from a %s, a form that nobody touched sends the lowest stars and a 4', async (_, agent, device) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  const { text, close } = await submit({ status: 200, text: '{"status":"200"}' })
  expect(text).toBe('Thank You For the Feedback')
  // The first call fetched the questions, so the last one is the form being sent.
  const [{ address, headers, body }] = send.mock.lastCall ?? [{}]
  expect(address).toContain('/feedback/saveFeedback')
  expect(headers).toEqual({ 'Content-Type': 'application/json', CHANNEL: 'TEST', LOCALE: 'IN_En' })
  const { questions, ...rest } = body as { questions: unknown[] }
  expect(rest).toEqual({ appName: 'Varnel', feedbackText: '', userId: null, device, appRating: 4 })
  expect(questions).toHaveLength(4)
  // The ids count from 0, so the fourth question is Q3, and untouched stars stand at 1.
  expect(questions[3]).toEqual({
    questionId: 'Q3',
    questionText: '4. Ease of doing the transaction ?',
    rating: 1,
  })

  // The role and the page change only after the box is closed.
  close()
  await settled()
  expect([kept.get('userRole'), location.hash]).toEqual(['', '#MLogin'])
})

test('who is still signed in keeps the role and goes home', async () => {
  kept.set('securityInfo', 'token')
  const { close } = await submit({ status: 200, text: '{"status":200}' })
  close()
  await settled()
  expect([kept.get('userRole'), location.hash]).toEqual(['Agent', '#AgentLanding'])
})

// A reply that came through but says 500 leaves the role alone. A failed request removes it,
// unless there is a token.
test.each([
  ['refused', { status: 200, text: '{"status":500}' }, '', 'Agent'],
  ['failed', { status: 503, text: 'Busy' }, '', ''],
  ['failed, signed in', { status: 0, text: '' }, 'token', 'Agent'],
])('a feedback that is %s is reported, and can be sent again', async (_, reply, token, role) => {
  kept.set('securityInfo', token)
  const { text } = await submit(reply)
  expect([text, kept.get('userRole'), location.hash]).toEqual(['Server Error', role, '#Feedback'])
})

test.each(['{"logoutFeedback":"none"}', '{"logoutFeedback":[null]}', 'Busy'])(
  'without questions (%s) there is still the comment',
  async file => {
    const form = await open(file)
    send.mockResolvedValue({ status: 200, text: '{"status":200}' })
    form.comments.set({ value: 'Fine' })
    // The box of thanks keeps `feedbackSubmit` waiting, so `settled` wins the race and lets the
    // test go on.
    await Promise.race([form.feedbackSubmit(), settled()])
    expect(send.mock.lastCall?.[0].body).toMatchObject({ feedbackText: 'Fine', questions: [] })
    expect(document.querySelector('dialog')?.textContent).toContain('Thank You')
  },
)
