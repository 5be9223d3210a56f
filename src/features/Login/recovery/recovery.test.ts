/*
 * Runs the recovery forms in a real document against a replaced `http.send`, and checks the
 * messages shown, the requests sent, the redirects and what session storage holds. Most tests
 * queue replies with `answer` and fill in and send a form with `submit`; those whose replies
 * depend on more than one address or on the body install a sender of their own. Page, storage and
 * request log are emptied before each test, but `http.send` is not put back, so a test must
 * install what it needs.
 */
import { readFileSync } from 'node:fs'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { configUrl } from '#core/services/config'
import { currentApp } from '#core/session/currentApp'
import { http, type Request, type Response } from '#framework/http'
import { router } from '#framework/router'
import { forgotPasswordConfirmation } from './ForgotPasswordConfirmation'
import { forgotPasswordForm } from './ForgotPasswordForm'
import { forgotUserIdForm } from './ForgotUserIdForm'
import { forgotdtlsselectpanel } from './panels'
import type { RecoveryForm } from './RecoveryForm'
import { vavforgotUserIdForm } from './VAVForgotUserIdForm'

const generic = 'Unable to connect to the network, please try again later.'
let sent: Request[]

beforeEach(() => {
  sent = []
  document.body.innerHTML = ''
  sessionStorage.clear()
  // Spying on a method that is already spied on gives the same spy, so the calls of the test
  // before must be cleared. The empty implementation keeps a form in the page after a redirect,
  // where it can still be examined.
  vi.spyOn(router, 'redirectTo')
    .mockClear()
    .mockImplementation(() => {})
})

/** Answers the requests to this address with these replies, one after another; the captcha is always right. */
function answer(address: string, ...replies: [status: number, body: unknown][]) {
  http.send = async (request): Promise<Response> => {
    sent.push(request)
    // The address is compared before `shift`, so captcha requests use up no reply. Once the queue
    // is empty, this address too gets an empty 200.
    const [status, body] = (request.address === address && replies.shift()) || [200, {}]
    // Text goes out as it is, which lets a test answer with something that is not JSON, such as
    // '<html>'.
    return { status, text: typeof body === 'string' ? body : JSON.stringify(body) }
  }
}

async function submit(screen: RecoveryForm, values: Record<string, unknown>) {
  document.body.append(screen)
  // Only fields named in `values` are set, so one set of values serves forms with different
  // fields.
  for (const field of screen.fields)
    if (field.name in values) field.set({ value: values[field.name] as never })
  await screen.onSubmit()
  // `onSubmit` does not wait for the confirmation of a migrated customer. Tests that go that way
  // have to wait for the text themselves.
  return screen.answer.textContent?.trim()
}

const forms = {
  password: [forgotPasswordForm, configUrl.pelvo.FORGOTAPSSWORD_CONFIRM_URL],
  userId: [forgotUserIdForm, configUrl.pelvo.FORGOT_USER_ID_URL],
  group: [vavforgotUserIdForm, configUrl.common.VAV_FORGOT_USER_ID],
} as const
/**
 * The password form calls its date field `dateOfBirth`, the other two call it `dob`, hence the
 * same day twice.
 */
const values = {
  userId: 'AG1001',
  dateOfBirth: '14/08/1974',
  policyNumber: 1234567,
  premium: 12500,
  dob: '14/08/1974',
  policyNo: '7',
  qevId: '8',
  gender: 'F',
}
/** Where a new attempt begins. */
const entries = { userId: 'policyNumber', password: 'userId' }
/**
 * The status inside the body stays 400 even in rows whose HTTP status is 200. Such a reply reaches
 * `goOn`, which finds no success code and returns false.
 */
const group = (resultCode: string) => ({ status: 400, resultInfoList: [{ resultCode }] })
const unknownUser = 'User does not exist for the given policy details'
const failed = 'Userid reset failed. Please enter the details of the Self policy.'

// Codes come both as numbers and as text, since either must find its entry. Where a reply carries
// a code without an entry of its own, the user id forms say `unknownUser`; where it carries none
// at all, they say `failed`.
test.each<[keyof typeof forms, number, unknown, string]>([
  ['password', 400, { errorCode: 30504 }, 'User does not exist for the given details'],
  ['password', 400, { errorCode: '30505' }, 'User does not exist for the given details'],
  ['password', 400, { errorCode: '30529' }, 'We have migrated to the New Portal.'],
  ['password', 400, { errorCode: '12345' }, generic],
  ['password', 503, 'Busy', generic],
  ['password', 0, '', generic],
  // Nothing was sent, so the user must not go on to type it.
  ['password', 200, {}, generic],
  ['password', 200, '<html>', generic],
  ['userId', 400, { errorCode: '30506' }, unknownUser],
  ['userId', 400, { errorCode: '1' }, unknownUser],
  ['userId', 400, '<html>', failed],
  ['userId', 500, {}, failed],
  ['group', 200, group('VAV1013'), 'User doesnot exist for given Group Scheme Policy details.'],
  ['group', 400, group('VAV1014'), 'User doesnot exist for given Group Annuity details.'],
  ['group', 400, group('VAV1015'), 'Invalid Gender.'],
  ['group', 200, group('VAV9'), unknownUser],
  ['group', 500, '', failed],
])('the form for a forgotten %s says of %i %j', async (name, status, body, text) => {
  const [form, address] = forms[name]
  answer(address, [status, body])
  expect(await submit(form(), values)).toContain(text)
  expect(router.redirectTo).not.toHaveBeenCalled()
  // Requests are sent with `mask: true`, and a mask that stayed would keep the user from trying
  // again.
  expect(document.querySelector('.mask')).toBeNull()
})

test('a captcha that did not arrive says so beside the button for another one', async () => {
  // The first reply fails the picture that the form loads unasked, the second answers the click on
  // the button.
  answer(configUrl.pelvo.QEV_GENERATE_CAPTCHA_IMAGE_URL, [500, ''], [200, { outputStream: 'AAAA' }])
  const { captcha } = document.body.appendChild(forgotPasswordForm())
  const button = captcha.querySelector('.picture button') as HTMLElement
  const said = () => button.closest('.picture')?.textContent?.trim()
  await vi.waitFor(() => expect(said()).toBe(generic))
  button.click()
  // Both values are compared in one go, so the wait ends only when the message has gone and the
  // field for the answer is shown.
  await vi.waitFor(() => expect([said(), captcha.usercaptcha.hidden]).toEqual(['', false]))
})

test.each([
  [
    { mobileNo: '98', emailId: 'a@b' },
    'User ID has been sent to your registered Email address and Mobile number.',
  ],
  [{ mobileNo: '98' }, 'User ID has been sent to your registered Email address and mobile number.'],
  [{ emailId: 'a@b' }, 'User ID has been sent to your registered Email address.'],
  // What was said to somebody before is no answer to this.
  [{ mobileNo: null }, ''],
])('a user id that went to %j is told so', async (reply, text) => {
  sessionStorage.forgotUserIdMsg = 'before'
  answer(configUrl.pelvo.FORGOT_USER_ID_URL, [200, reply])
  await submit(forgotUserIdForm(), values)
  // The captcha is checked first, so the request of interest is the last one. The typed 12500
  // leaves as the text '12500.00', and 14/08/1974 as 1974-08-14.
  expect(sent.at(-1)?.body).toEqual({ policyNumber: 1234567, premium: '12500.00', dob: '1974-08-14' })
  expect(sessionStorage.forgotUserIdMsg).toBe(text)
  expect(router.redirectTo).toHaveBeenCalledWith('ForgotUserIdMessage')
})

test('a customer of the earlier portal confirms the contacts on record before anything is sent there', async () => {
  // The address contains a tag on purpose: the dialog's text can show '<i>' literally only if the
  // value was escaped.
  const contacts = { personalInfo: { emailId: '<i>@old', mobile: '98' } }
  http.send = async request => {
    sent.push(request)
    if (request.address.endsWith('migrateduserinfo')) return { status: 200, text: JSON.stringify(contacts) }
    // The first request has no transaction name and is refused with 30528. The one repeated after
    // the confirmation carries 'Forgot_Password' and gets the reference.
    const confirmed = JSON.stringify(request.body).includes('Forgot_Password')
    const reply = confirmed
      ? { emailOTPReference: 'ref', userId: 'AG1001', idamId: '1', emailOTP: '123456' }
      : { errorCode: '30528' }
    // Only the unconfirmed request for a password gets a 400; the captcha's requests pass with
    // 200, whatever their body says.
    return {
      status: confirmed || !request.address.endsWith('otp/forgot/generate') ? 200 : 400,
      text: JSON.stringify(reply),
    }
  }
  await submit(forgotPasswordForm(), values)
  await vi.waitFor(() => expect(document.querySelector('dialog')).not.toBeNull())
  const box = document.querySelector('dialog') as HTMLElement
  expect(box.textContent?.replace(/\s+/g, ' ')).toContain(
    'OTP will be sent to the Mobile: 98 and Email: <i>@old available',
  )
  // The buttons are given in the order no, yes, so index 1 confirms.
  box.querySelectorAll('button')[1].click()
  await vi.waitFor(() => expect(sessionStorage.otpData).toBeTruthy())
  // The birth date comes from the request, not from the reply, which has none here.
  expect(JSON.parse(sessionStorage.otpData)).toEqual({
    otpRef: 'ref',
    userId: 'AG1001',
    dob: '1974-08-14',
    idamId: '1',
  })
  // The reply above contained the one-time password itself; searching the whole storage shows that
  // it was left under no key.
  expect(JSON.stringify(sessionStorage)).not.toContain('123456')
})

// Each row is the answer to the second request, the one sent after the customer has confirmed the
// contacts.
test.each<['userId' | 'password', number, unknown, string]>([
  ['userId', 0, '', generic],
  ['userId', 503, 'Busy', generic],
  ['userId', 400, { errorCode: '30529' }, 'We have migrated to the New Portal.'],
  ['userId', 400, { errorCode: '1' }, unknownUser],
  ['password', 400, { errorCode: '30529' }, 'We have migrated to the New Portal.'],
  ['password', 400, { errorCode: '1' }, generic],
])('a confirmed customer whose %s is answered with %i %j reads why', async (name, status, body, text) => {
  const { QEV_CUSTOMER_GET_MIGRATED_USER_INFO_URL } = configUrl.pelvo
  const [makeForm, service] = forms[name]
  // The form for a user id has no such field, so 'CU1' from `message` identifies the customer when
  // the contacts are looked up.
  const replies = [{ status: 400, text: '{"errorCode":"30528","message":"CU1"}' }]
  replies.push({ status, text: typeof body === 'string' ? body : JSON.stringify(body) })
  http.send = async ({ address }) => {
    // A mobile number alone is enough for the question to be asked.
    const contacts = address === QEV_CUSTOMER_GET_MIGRATED_USER_INFO_URL && { personalInfo: { mobile: '98' } }
    return (
      (address === service && replies.shift()) || {
        status: 200,
        text: JSON.stringify(contacts || {}),
      }
    )
  }
  const form = makeForm()
  await submit(form, values)
  await vi.waitFor(() => expect(document.querySelector('dialog')).not.toBeNull())
  document.querySelectorAll<HTMLElement>('dialog button')[1].click()
  await vi.waitFor(() => expect(form.answer.textContent).toContain(text))
  // After a failed repeat the focus goes to the first field: the policy number in one form, the
  // user id in the other.
  expect(document.activeElement?.getAttribute('name')).toBe(entries[name])
})

test.each(['userId', 'password'] as const)(
  'a customer of the earlier portal without contacts on record, who has forgotten the %s, goes on at the entry',
  async name => {
    const [makeForm, service] = forms[name]
    // One reply only: the lookup of the contacts then gets an empty 200, finds neither number nor
    // address, and gives its text without opening a dialog.
    answer(service, [400, { errorCode: '30528', message: 'CU1' }])
    const form = makeForm()
    await submit(form, values)
    await vi.waitFor(() => expect(form.answer.textContent).toContain('some issue with your contact details'))
    expect(document.activeElement?.getAttribute('name')).toBe(entries[name])
  },
)

// An empty field name marks the agent, who is offered no choice and so never gets to a user id
// form.
test.each([
  ['Varnel', 'Agent1', ['Agent', 'Vuza Agent'], ''],
  ['Pelvo', 'Customer', ['Individual Policy Holder'], 'policyNumber'],
  ['Pelvo', 'GROUP_SCHEME_MEMBER', ['Individual Policy Holder'], 'qevId'],
])(
  'in %s a %s chooses from %j, and asks for a user id with the field "%s"',
  async (app, role, tabs, field) => {
    sessionStorage.userRole = role
    // The roles are read from the file in the public folder, so the expected tabs follow its
    // content. The path is relative to the directory the tests are started from.
    const data = JSON.parse(readFileSync('public/CDNResources/data/MobileBrowserAppRoles.json', 'utf8'))
    http.send = async () => ({ status: 200, text: JSON.stringify(data) })
    const { name } = currentApp
    currentApp.name = app
    // `currentApp` is shared by the tests of this file, so its name is put back even when an
    // expectation fails.
    onTestFinished(() => void Object.assign(currentApp, { name }))
    const panel = forgotdtlsselectpanel()
    document.body.append(panel)
    const shown = () => [...panel.querySelectorAll('[role=tab]')].map(tab => tab.textContent)
    await vi.waitFor(() => expect(shown()).toEqual(tabs))
    expect(sessionStorage.userRole).toBe(app === 'Varnel' ? 'Agent' : role)
    // The radio is shown or hidden only after `load` has finished, which can be later than the
    // tabs appear, hence a second wait.
    await vi.waitFor(() => expect(panel.querySelector<HTMLElement>('.zv_radio')?.hidden).toBe(!field))
    expect(panel.textContent).toContain(`Please contact ${PORTAL_SUPPORT_MAIL} or nearest Branch`)
    if (!field) return
    panel.querySelector<HTMLElement>('.zv_radio [value=userId]')?.click()
    expect(panel.querySelector(`[name=${field}]`)).not.toBeNull()
  },
)

/**
 * The body's status is text here, as the confirmation has to cope with both kinds: Number('400')
 * is not 200, so the reset is refused despite an HTTP 200.
 */
const expired = { status: '400', resultInfoList: [{ resultCode: '666726' }] }

test.each<[number, unknown, string]>([
  [200, expired, 'OTP Expired, please click "Resend OTP" to get fresh OTP.'],
  [200, { ...expired, resultInfoList: [{ resultCode: '1' }] }, generic],
  [200, {}, generic],
  [400, { errorCode: 30503 }, 'Wrong OTP, please click "Resend OTP" to get fresh OTP.'],
  [400, { errorCode: '30531' }, 'Password is Null'],
  [400, { errorCode: '30556' }, 'Denied by Password policy for dictionary checking'],
  [400, { errorCode: '30528' }, 'We have migrated to the New Portal.'],
  [400, 'no record', generic],
  [502, {}, generic],
])('a reset that is answered with %i %j is not done, and says why', async (status, body, text) => {
  // Without this record the handler would redirect before sending anything. The birth date may be
  // null, since a reset does not send it.
  sessionStorage.otpData = JSON.stringify({ otpRef: 'ref', userId: 'AG1001', dob: null, idamId: '1' })
  answer(configUrl.pelvo.FORGOTAPSSWORD_VALIDATE_OTP_URL, [status, body])
  const screen = forgotPasswordConfirmation()
  document.body.append(screen)
  screen.form.newpassword.set({ value: 'Kaveri#27' })
  await screen.onForgotPasswordSubmit()
  expect(screen.form.answer.textContent?.trim()).toContain(text)
  // What was typed and the record both outlast a refusal, so the user can correct the one-time
  // password or ask for another.
  expect(screen.form.newpassword.value).toBe('Kaveri#27')
  expect(sessionStorage.otpData).toBeTruthy()
})

test('an agent’s user code may be typed in small letters', async () => {
  answer(configUrl.pelvo.FORGOTAPSSWORD_CONFIRM_URL, [400, {}])
  const before = currentApp.name
  // Both the app and the role must be set before the form is created, because it decides then
  // whether its user is an agent.
  currentApp.name = 'Varnel'
  sessionStorage.userRole = 'Agent'
  await submit(forgotPasswordForm(), { ...values, userId: ' ag1001' })
  currentApp.name = before
  // The request is looked up by its address, as the captcha's requests are in the log too. '
  // ag1001' loses its space and becomes 'AG1001'.
  expect(sent.find(({ address }) => address === forms.password[1])?.body).toMatchObject({ userId: 'AG1001' })
})

// The first two rows differ only in `message`. With one, the table of contact codes is left out
// and 30528 falls to the general text; without one, the code gets its own.
test.each<[number, unknown, string]>([
  [400, { errorCode: '30528', message: 'Refused' }, 'Resend OTP Failed'],
  [400, { errorCode: '30528' }, 'We have migrated to the New Portal.'],
  [400, { errorCode: '1' }, 'Resend OTP Failed'],
  [400, { message: 'Refused' }, 'Resend OTP Failed'],
  [400, '<html>', generic],
  [500, { message: 'Internal Server Error' }, generic],
  [200, {}, generic],
])('another one-time password that is answered with %i %j has not come', async (status, body, text) => {
  sessionStorage.otpData = JSON.stringify({ otpRef: 'ref', userId: 'AG1001', dob: null, idamId: '1' })
  answer(configUrl.pelvo.FORGOTAPSSWORD_CONFIRM_URL, [status, body])
  const screen = forgotPasswordConfirmation()
  document.body.append(screen)
  await screen.onResendOTP()
  expect(screen.form.answer.textContent?.trim()).toContain(text)
  // The old reference is still there after each failure, even after a 200 that brought no new one,
  // so the password sent before can still be used with it.
  expect(JSON.parse(sessionStorage.otpData).otpRef).toBe('ref')
})
