/*
 * Drives the sign-in forms from filling in to the route or message that follows, with the network,
 * the routes and the hiding of passwords replaced. signInAs builds the form of a role, fills it,
 * sends it and answers with a canned reply, while the requests are collected in sent. One table
 * holds replies that let somebody in or on, and compares fields, request, route and session; the
 * other holds refusals, and compares what the page says. The rows share the page, the session
 * storage and the spies, so these are reset before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { SessionMonitor } from '#core/session/SessionMonitor'
import { http, type Request } from '#framework/http'
import { router } from '#framework/router'
import { agentloginview } from '../AgentLoginView'
import type { Role } from '../Login'
import type { SignInForm } from '../SignInForm'
import { openAdministration } from './administration'
import { newlogin } from './NewLogin'
import { roles } from './roles'

// The real one sets location.href, which would leave the page under test. The rows that end in the
// administration look for the call instead.
vi.mock('./administration', () => ({ openAdministration: vi.fn() }))
vi.mock('#core/services/logsecurityinfo', () => ({ logsecurityinfo: vi.fn() }))

let sent: Request[]

// What one row leaves could satisfy the next: a message still on the page, a token in the session,
// or an earlier call of openAdministration. Clearing the mocks forgets such calls.
beforeEach(() => {
  sent = []
  document.body.replaceChildren()
  sessionStorage.clear()
  vi.clearAllMocks()
  vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
  vi.spyOn(SessionMonitor, 'start').mockImplementation(() => {})
  // The prefix tells a hidden password from a typed one: the request must carry 'hidden Secret#1',
  // while the field still holds 'Secret#1'.
  vi.spyOn(Qevsecureutil, 'hideSecret').mockImplementation(async (_, secret) => `hidden ${secret}`)
})

/** Fills in the form of a role, sends it, and answers. */
async function signInAs(role: string, status = 200, reply: unknown = {}): Promise<SignInForm> {
  // A string goes out as it is, so that a row can answer with an empty body or with 'Busy', which
  // is no JSON.
  http.send = async request => {
    sent.push(request)
    return { status, text: typeof reply === 'string' ? reply : JSON.stringify(reply) }
  }
  // The pattern heeds case: Customer and the GROUP roles get Pelvo, but CUSTOMER_ZONE gets Varnel
  // like the staff. The rows of Agent and Customer expect this name as app in the request.
  currentApp.name = /^(Customer|GROUP)/.test(role) ? 'Pelvo' : 'Varnel'
  const forms: Record<string, Role['form']> = { Agent: agentloginview, Chatbot: newlogin }
  const form = (forms[role] ?? roles[role].form)({ userRole: role }) as SignInForm
  document.body.append(form)
  const values: Record<string, string> = { userId: 'Some.One', password: 'Secret#1', dob: '05/11/1980' }
  // Fields without a value here, such as emailTail, keep what the form gave them.
  for (const field of form.fields) if (values[field.name]) field.set({ value: values[field.name] as never })
  await form.signIn()
  return form
}

/**
 * This status is the one inside the body, apart from the HTTP status: result('30509', 500) arrives
 * with HTTP 200 and still counts as failed, so enterAs looks the code up in its failures.
 */
const result = (resultCode: unknown, status = 200) => ({ status, resultInfoList: [{ resultCode }] })
const token = { accesstoken: 'T', name: 'Somebody', lastAccessTime: '2026-12-31 18:05:00' }
const staff = { ...result('BM00019'), ...token }
const born = { dob: '1980-11-05' }
const password = 'hidden Secret#1'

// The date typed as 05/11/1980, day first, goes out as 1980-11-05. ADMIN, EMPLOYEE and
// CLASS_1_OFFICER send the user id in lower case, while CUSTOMER_ZONE keeps Some.One. The reply to
// ADMIN has an empty name, so the role takes its place in profileUserName. The same last access is
// kept as 31/12/2026 for a customer and as 2026/12/31 for a branch manager, whose kind begins
// dates with the year.
test.each<
  [role: string, fields: string, service: string, body: object, reply: object, next: string, kept: object]
>([
  [
    'Agent',
    'userId password appName validFlag',
    'customerauthenticate',
    { userId: 'Some.One', password, app: 'Varnel' },
    { status: 200, otpReference: 'R', idamId: 'I', name: 'Somebody' },
    'Otp',
    { agentOtpRef: 'R', agentIdamId: 'I', entering: expect.stringContaining('"userId":"Some.One"') },
  ],
  [
    'Customer',
    'userId password dob appName validFlag',
    'customerauthenticate',
    { userId: 'Some.One', password, ...born, app: 'Pelvo' },
    { status: 200, ...token, isGovtIdExists: true },
    'widgets',
    { securityInfo: 'T', userId: 'Some.One', lastAccessTime: '31/12/2026 18:05:00', verified: 'false' },
  ],
  [
    'GROUP_POLICY_MASTER',
    'userId password',
    'authenticate',
    { userId: 'Some.One', password, userRole: 'GROUP_POLICY_MASTER', dob: '' },
    { status: 200, ...token, validationStatus: 'Y' },
    'HestmereLanding',
    { securityInfo: 'T', lastAccessTime: '2026-12-31 18:05:00' },
  ],
  [
    'GROUP_SCHEME_MEMBER',
    'userId password dob',
    'authenticate',
    { userId: 'Some.One', password, userRole: 'GROUP_SCHEME_MEMBER', ...born },
    { status: 200, ...token, validationStatus: 'Y' },
    'HestmereLanding',
    { userRole: 'GROUP_SCHEME_MEMBER' },
  ],
  [
    'ADMIN',
    'userId emailTail password dob',
    'authenticate',
    { userId: 'some.one@qev.example', password, userRole: 'ADMIN', ...born },
    { ...staff, name: '' },
    'administration',
    { securityInfo: 'T', accessToken: 'T', usertype: 'ADMIN', profileUserName: 'ADMIN' },
  ],
  [
    'CUSTOMER_ZONE',
    'userId emailTail password dob',
    'authenticate',
    { userId: 'Some.One@qev.example', password, userRole: 'CUSTOMER_ZONE', ...born },
    { ...result('BM00002'), employeeDetails: { empName: 'Somebody', pan: 'ABCDE1234F' } },
    'CustomerZoneSignUp',
    {},
  ],
  [
    'EMPLOYEE',
    'userId password',
    'empauthenticate',
    { userId: 'some.one', password, app: 'empPortal' },
    { ...staff, data: [{ app: 'empPortal', resourceList: [{ featuredId: '7' }] }] },
    'administration',
    { isEmployeePortal: 'true', entitlementstoreData: '[{"featuredId":"7"}]' },
  ],
  [
    'CLASS_1_OFFICER',
    'userId password dob',
    'authenticate',
    { userId: 'some.one', password, userRole: 'CLASS_1_OFFICER', ...born },
    staff,
    'CreateAgent',
    { bmCode: 'some.one', lastAccessTime: '2026/12/31 18:05:00' },
  ],
])('%s signs in with %s', async (role, fields, service, body, reply, next, kept) => {
  const form = await signInAs(role, 200, reply)
  expect(form.fields.map(({ name }) => name).join(' ')).toBe(fields)
  // The slash matters: without it, 'authenticate' would also match an address that ends in
  // 'customerauthenticate'.
  expect(sent[0].address).toMatch(new RegExp(`/${service}$`))
  expect(sent[0].body).toEqual(body)
  await vi.waitFor(() => {
    if (next === 'administration') expect(openAdministration).toHaveBeenCalled()
    else expect(router.redirectTo).toHaveBeenCalledWith(next)
  })
  // Further keys in the session don't fail this. Storage holds strings, hence 'true' and 'false'
  // in the rows.
  expect({ ...sessionStorage }).toMatchObject(kept)
  // The PAN comes in the customer zone's reply under employeeDetails, which enterAs splits off
  // before it gathers what the session keeps.
  expect(JSON.stringify(sessionStorage)).not.toContain('ABCDE1234F')
})

const generic = 'Unable to connect to the network, please try again later.'
const unknownEntry = 'Your entry does not match with our records'
const weak = 'The entered Password is invalid.'

// Codes come as numbers and as strings, since both find the same key in a table of refusals. 32507
// is an expired password for ADMIN, whose way lists it under errors; the way of CLASS_1_OFFICER
// doesn't, so the general text appears. BM00002 without employeeDetails is a refusal too, although
// the code alone means success.
test.each<[role: string, status: number, reply: unknown, texts: string[]]>([
  ['Agent', 200, result(30562), ['locked after 6 unsuccessful attempts', weak]],
  ['Agent', 400, { errorCode: '30630', message: '<b>No</b>' }, ['<b>No</b>']],
  ['Agent', 200, { status: 200, otpReference: 'R' }, [generic]],
  ['Customer', 200, result('30504'), ['The entered Date of Birth does not match our records.']],
  ['Customer', 400, { errorCode: 30631 }, ['you have not completed the registration process']],
  ['Customer', 400, { errorCode: '30630', message: '' }, [unknownEntry]],
  ['Customer', 200, { status: 500 }, [generic]],
  [
    'GROUP_SCHEME_MEMBER',
    200,
    { status: 200, ...token, validationStatus: 'N' },
    ['Validation status is pending'],
  ],
  ['GROUP_SCHEME_MEMBER', 400, { errorCode: '4272' }, ['Selected Role is currently disabled']],
  ['ADMIN', 200, result(30507), ['Invalid EmailId/Password']],
  ['ADMIN', 200, result('30505'), [generic]],
  ['ADMIN', 200, result('30509', 500), ['No User existing with the given credentials']],
  ['ADMIN', 400, { errorCode: '32507' }, ['Your password has been expired by the administrator.']],
  ['EMPLOYEE', 200, result('30507'), ['Invalid Username or Password']],
  // Whoever is let in without a token is not in.
  ['EMPLOYEE', 200, result('BM00019'), [generic]],
  ['CLASS_1_OFFICER', 200, result('30501'), ['Your account is locked. Kindly try again after 30 minutes.']],
  ['CLASS_1_OFFICER', 200, result('BM00003'), ['Invalid User Name or Password']],
  ['CLASS_1_OFFICER', 200, result('BM00002'), ['Employee Details Not Found']],
  ['CLASS_1_OFFICER', 400, { errorCode: '32507' }, [unknownEntry]],
  ['CLASS_1_OFFICER', 400, { errorCode: '30526' }, ['User has already logged in another machine']],
  ['CLASS_1_OFFICER', 200, { status: 200, resultInfoList: 'none' }, [unknownEntry]],
  ['CLASS_1_OFFICER', 0, '', ['Network Error, please try again later']],
  ['Chatbot', 503, 'Busy', ['Authentication failed']],
])('%s is refused with %i %j', async (role, status, reply, texts) => {
  const form = await signInAs(role, status, reply)
  // Reads the whole body, as some messages come in a box. textContent drops the tags of real
  // elements, so the agent's message with tags in it is found just when they are shown as plain
  // text.
  const said = () => document.body.textContent?.replace(/\s+/g, ' ')
  await vi.waitFor(() => {
    for (const text of texts) expect(said()).toContain(text)
  })
  expect(form.password.value).toBe('Secret#1')
  // An accepted token is kept under securityInfo, so a refusal must leave it unset.
  expect(sessionStorage.securityInfo).toBeUndefined()
  expect(document.querySelector('.mask')).toBeNull()
})

test('a date of birth that is none sends nothing', async () => {
  // The first send goes through with a valid date. Emptying the list afterwards makes the last
  // check speak of the second try alone.
  const form = await signInAs('CLASS_1_OFFICER')
  sent = []
  form.fields.find(({ name }) => name === 'dob')?.set({ value: '' as never })
  await form.signIn()
  expect(form.textContent).toContain('Please enter your Date of Birth')
  expect(sent).toEqual([])
})
