/*
 * Plays the services' answers to the registration forms and mailed links, and checks what the
 * customer then reads, what is sent and what stays in the session. answer() sets the reply for the
 * requests that follow, register() fills a form in and gives back the text it shows, and shown()
 * lists the visible fields and messages after a link. Forms, views and routes are the real ones;
 * sending and redirecting are replaced. The order matters: a reply or a stored role has to be set
 * before the step that uses it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http, type Request } from '#framework/http'
import { router } from '#framework/router'
import { zv_container } from '#widgets/layout/containers'
import { groupregistrationform } from './GroupRegistrationForm'
import type { OtpAndPassword } from './OtpAndPassword'
import { registrationform } from './RegistrationForm'
import { registrationView } from './RegistrationView'
import { routes } from './routes'
import type { SignUpForm } from './SignUpForm'
import { loadSignUpDetails } from './signUpDetails'
import { verifyEmailLink } from './ValidateOTPView'
import type { VerificationView } from './VerificationView'
import { verifyContactLink } from './VerifyOTPView'

const generic = 'Unable to connect to the network, please try again later.'
let sent: Request[]

// The page is emptied because register() waits for any dialog, and one left by an earlier test
// would do. The session is emptied because several tests use the link reference '2': checkLink
// takes a kept answer before it asks the service, so a leftover would hide the new reply.
beforeEach(() => {
  sent = []
  document.body.replaceChildren(zv_container({ itemId: 'main' }))
  sessionStorage.clear()
  vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
})

/**
 * Stays in force until it is called again, so a test can change the reply between two steps. Each
 * request is recorded in sent before it is answered.
 */
function answer(status: number, body: unknown) {
  http.send = async request => {
    sent.push(request)
    // A string goes out as it is, which allows replies that aren't JSON, such as '<html>' or an
    // empty body; anything else is turned into JSON.
    return { status, text: typeof body === 'string' ? body : JSON.stringify(body) }
  }
}

/**
 * Serves both kinds of form: register() takes the values whose names a form has. The tags in
 * groupPolicyNumber show that a message repeats the number as plain text.
 */
const values = {
  policyNumber: '512340001',
  groupPolicyNumber: '<b>GP7</b>',
  userId: 'GA7',
  premiumAmount: 12500,
  datefield: '09/03/1985',
  mobileNumber: '9833333333',
  emailId: 'a@example.com',
  confirmMobilenumber: true,
}

/** Fills the form in, answers the question, and gives what is said then: above the form, or in a box. */
async function register(form: SignUpForm): Promise<string> {
  document.body.append(form)
  for (const field of form.fields)
    if (field.name in values) field.set({ value: values[field.name as 'userId'] })
  // Not awaited yet: the registration waits for the dialog's answer, which is given two lines
  // below. Awaiting it here would never end.
  const done = form.onClickRegister()
  await vi.waitFor(() => expect(document.querySelector('dialog')).not.toBeNull())
  document.querySelectorAll<HTMLElement>('dialog button')[1].click()
  await done
  const lines = form.answer.querySelectorAll('div')
  // Lines above the form come first; the dialog's text counts where there are none. Several
  // messages are joined with a space, so that one expected string can span two of them.
  const said = [...(lines.length ? lines : document.querySelectorAll('dialog .text'))].map(
    each => each.textContent,
  )
  return said.join(' ').replace(/\s+/g, ' ')
}

/**
 * A refusal with several reasons: the codes stand in message, separated by commas.
 */
const list = (message: string) => ({ errorCode: '31006', message })
/**
 * The group's services can refuse with status 200; the reason is then in resultCode.
 */
const result = (resultCode: string) => ({ status: '200', resultInfoList: [{ resultCode }] })
const failed = 'Registration failed due to unavailability/ mismatch of Personal Details'
const sameEmail = 'The Email ID entered is associated with some other User ID. Please enter another Email ID.'

// A string has to occur somewhere in the text, while the expressions with ^ and $ also rule out
// further messages. The order of the codes counts: '29,30527' is answered with the unavailable
// details, '30527,29' with the gender alone. A code without a message of its own, a body that
// isn't JSON and an empty success all end in the general failure.
test.each<[number, unknown, string | RegExp]>([
  [400, { errorCode: 30525 }, 'Invalid Premium Amount.'],
  [400, { errorCode: '30522' }, 'Invalid Policy Number.'],
  [400, { errorCode: '00' }, 'You seem to be an existing portal user.'],
  [400, { errorCode: 0 }, 'You seem to be an existing portal user.'],
  [400, { errorCode: '30524', message: '<b>CU1</b>' }, 'contact portal.support@qev.example <b>CU1</b>'],
  [400, list('00,06'), 'Profile already mapped to other user Profile does not exists or not validated'],
  [400, list('17'), 'Policy number 512340001 is already registered.'],
  [400, list('29,30527'), /^Registration failed due to unavailability of Personal Details.* Sign Up$/],
  [
    400,
    list('30527,29'),
    /^Data mismatch. The gender in your policy does not match with the gender entered.$/,
  ],
  [400, list('30557,30558'), `${sameEmail} The mobile number entered is associated`],
  [400, list('7'), failed],
  [400, { errorCode: '31003', validUsers: 'CU1' }, failed],
  [400, '<html>', failed],
  [200, {}, failed],
])('a customer whose registration is answered with %i %j reads why', async (status, body, text) => {
  answer(status, body)
  expect(await register(registrationform())).toMatch(text)
  // A refused customer stays on the form, and can correct it.
  expect(router.redirectTo).not.toHaveBeenCalled()
})

test('a registration that gets no answer isn’t called failed: it may have been done', async () => {
  answer(0, '')
  const form = registrationform()
  // Not awaited, as the box is read while it is open. Status 0 stands for no answer at all.
  void register(form)
  await vi.waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain('try to sign in'))
  expect(form.answer.textContent).toBe('')
})

// The same code can mean something else here: 30525 is an invalid premium for a single customer,
// but an invalid policy number for a group. The role also decides the wording, as in the policy
// GP7 and the annuity GA7.
test.each<[string, number, unknown, string]>([
  ['GROUP_SCHEME_MEMBER', 200, result('25'), 'The Policy Number <b>GP7</b> can not be registered.'],
  ['GROUP_ANNUITY_MEMBER', 200, result('27'), 'The Annuity GA7 can not be registered.'],
  ['GROUP_POLICY_MASTER', 200, result('30523,30527'), 'The DOB and Gender entered does not match'],
  ['GROUP_POLICY_MASTER', 200, result('30557,30558'), `${sameEmail} The mobile number entered`],
  ['GROUP_POLICY_MASTER', 400, { errorCode: '30525' }, 'Invalid Policy Number.'],
  ['GROUP_POLICY_MASTER', 400, { errorCode: '30524', message: 'GM7' }, 'qev.example GM7'],
  ['GROUP_POLICY_MASTER', 400, { errorCode: '1' }, failed],
  ['GROUP_POLICY_MASTER', 503, '', failed],
])('a %s whose registration is answered with %i %j reads why', async (role, status, body, text) => {
  // Set before the form is made, since the form depends on the role.
  sessionStorage.userRole = role
  answer(status, body)
  expect(await register(groupregistrationform())).toContain(text)
})

// Focus can be read from the document because register() has attached the form to it.
test.each(['30522', '30525'])('after code %s the next attempt begins with the group’s policy', async code => {
  sessionStorage.userRole = 'GROUP_SCHEME_MEMBER'
  answer(400, { errorCode: code })
  await register(groupregistrationform())
  expect(document.activeElement).toHaveProperty('name', 'groupPolicyNumber')
})

const known = {
  userId: 'CU1',
  policyNumber: '512340003',
  premiumAmount: '21,000.00',
  datefield: '1968-07-21',
  policyMasterGender: 'F',
}

// Both replies have status 200, so the refusal has to be read from the body: a status of its own,
// or an empty policy number.
test.each([
  [200, { status: '3043' }, 'You have self policies with invalid status codes', 'Login'],
  [200, { ...known, policyNumber: '' }, 'You do not have self policies', 'BackToMLogin'],
])(
  'who can’t verify details that are answered with %i %j is out, and told why',
  async (status, body, text, route) => {
    sessionStorage.securityInfo = 'token'
    answer(status, body)
    loadSignUpDetails(registrationform())
    await vi.waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain(text))
    // Whatever becomes of the box.
    expect(router.redirectTo).toHaveBeenCalledWith(route)
    // The customer is signed out; the token was stored above to make that visible.
    expect(sessionStorage.securityInfo).toBeUndefined()
  },
)

test('a customer who lives abroad verifies the number and the passport on record', async () => {
  answer(200, { ...known, countryCode: '+44', mobileNumber: '447700900123', passportNumber: 'K1234567' })
  const form = registrationform()
  document.body.append(form)
  await loadSignUpDetails(form)
  expect(form.values).toMatchObject({ mobileNumber: '447700900123', passportNumber: 'K1234567' })
  expect(form.passportNumber.required).toBe(true)

  // The service needn't name whom it knows.
  answer(200, {})
  // An empty success is enough here, whereas a first registration with the same reply counts as
  // failed.
  await register(form)
  // The amount typed as 12500 is sent as text with two decimals. Loading the details beforehand is
  // what makes this a verification.
  expect(sent.at(-1)?.body).toMatchObject({ premiumAmount: '12500.00', transactionContext: 'Verification' })
  expect(router.redirectTo).toHaveBeenCalledWith('AgentWidgets')
})

// The reply has an idamId but no otpReference, so there is nothing to check a password against,
// and the form must not appear.
test('a link without what stands for its one-time password says so, and that none was sent', async () => {
  answer(200, { resultInfoList: [{ resultCode: 'BM00011' }], idamId: 'IDAM-1' })
  routes.find(({ path }) => path === 'OtpPassword/:idamId')?.action('AG1001/first=')
  await vi.waitFor(() =>
    expect(document.querySelector('dialog .text')?.textContent).toContain('Network error'),
  )
  expect(document.querySelector('.otpandpassword')).toBeNull()
})

test('an agent who comes back from the sign-in goes on with what was sent last', async () => {
  const last = (agentOtpRef: string, agentIdamId: string) => ({ agentOtpRef, agentIdamId })
  // The link's record holds the references too; opening the route copies them to keys of their
  // own.
  sessionStorage.agentLink = JSON.stringify({ emailData: 'link', ...last('first', 'IDAM-1') })
  const open = () => routes.find(({ path }) => path === 'OtpPassword')?.action()
  open()
  expect({ ...sessionStorage }).toMatchObject(last('first', 'IDAM-1'))
  answer(200, { ...result('BM00026'), otpReference: 'second', idamId: 'IDAM-2' })
  await document.querySelector<OtpAndPassword>('.otpandpassword')?.onResendOTP()
  // With the two keys gone, the second opening can't find them there. It gets 'second' and
  // 'IDAM-2' only if the resend has updated the link's record as well.
  kept.remove('agentOtpRef', 'agentIdamId')
  open()
  expect({ ...sessionStorage }).toMatchObject(last('second', 'IDAM-2'))
})

// The missing birth date leaves its field open, while the policy number and premium that were
// found are locked.
test('what the records don’t tell can be typed, and nothing else of the policy', async () => {
  answer(200, { ...known, datefield: null })
  const form = registrationform()
  document.body.append(form)
  await loadSignUpDetails(form)
  expect([form.datefield, form.policyNumber, form.premiumAmount].map(field => field.disabled)).toEqual([
    false,
    true,
    true,
  ])
})

test('details that can’t be read can be asked for again, and the customer stays signed in', async () => {
  sessionStorage.securityInfo = 'token'
  answer(503, '')
  const view = registrationView({ reverifies: true })
  document.body.append(view)
  // Without a button, closest gives undefined, which isn't null, so the wait goes on until the
  // button exists and no ancestor hides it.
  const again = await vi.waitFor(() => {
    const button = view.querySelector<HTMLElement>('.again button')
    expect(button?.closest('[hidden]')).toBeNull()
    return button
  })
  expect(!!view.querySelector('[hidden] > .registrationform')).toBe(true)
  // Changed before the click, so that the second request succeeds.
  answer(200, known)
  again?.click()
  await vi.waitFor(() =>
    expect(view.querySelector<HTMLInputElement>('[name=premiumAmount]')?.value).toBe('₹ 21,000.00'),
  )
  expect(!!view.querySelector('[hidden] > .registrationform')).toBe(false)
  // Unlike details that rule the customer out, a failed request leaves the token alone.
  expect(sessionStorage.securityInfo).toBe('token')
})

/**
 * A field is listed by its input's name and a message by its text. Whatever is hidden, or lies in
 * something hidden, is left out, so the list is what the customer sees, in page order.
 */
const shown = () =>
  [...document.querySelectorAll<HTMLElement>('.region .field, .messageview div')]
    .filter(part => !part.closest('[hidden]'))
    .map(part => part.querySelector('input')?.name ?? part.textContent?.replace(/\s+/g, ' ').trim())
const both = ['newpassword', 'confirmpassword']

// The flags are text, as they come from the link's address. They are joined to a key of steps:
// 'false', 'true', 'N' gives 'resident true N', which has no entry and so ends in the general
// message, as does 'other'.
test.each<[nri: string, reverifies: string, status: string, parts: string[]]>([
  ['false', 'true', 'R', ['otppassword']],
  ['false', 'false', 'N', ['otppassword', ...both]],
  ['false', 'false', 'R', ['otppassword']],
  ['true', 'false', 'N', both],
  ['true', 'true', 'R', ['Your Email is successfully verified']],
  ['false', 'true', 'N', [`${generic}`]],
  ['false', 'other', 'R', [`${generic}`]],
])(
  'a link with %s/%s that the service calls %s asks for %j',
  async (nri, reverifies, validationStatus, parts) => {
    answer(200, { validationStatus, emailOTPReference: 'ref' })
    verifyEmailLink('1', '2', 'CU1', nri, reverifies)
    await vi.waitFor(() => expect(shown()).toEqual(parts))
  },
)

// The codes are recognised as text and as numbers. An empty success names neither validationStatus
// nor isNRI, so nothing is kept and the link counts as failed.
test.each([
  [400, { errorCode: '30514' }, 'we have resent the link again'],
  [400, { errorCode: 30521 }, 'New Link has been sent'],
  [400, 'no record', generic],
  [200, {}, generic],
  [503, '', generic],
])('a contact’s link that is answered with %i %j says so', async (status, body, text) => {
  answer(status, body)
  verifyContactLink('1', '2', 'CU1', '98', 'Mobile')
  await vi.waitFor(() => expect(shown()[0]).toContain(text))
})

test('links that were opened stay open side by side, with the one-time password that was sent last', async () => {
  answer(200, { validationStatus: 'R', emailOTPReference: 'husband' })
  verifyEmailLink('1', 'link 1', 'CU1', 'false', 'false')
  await vi.waitFor(() => expect(shown()).toEqual(['otppassword']))
  answer(200, { isNRI: false, emailOTPReference: 'wife' })
  verifyContactLink('2', 'link 2', 'CU2', '98', 'Mobile')
  await vi.waitFor(() => expect(sessionStorage.openedLinks).toContain('wife'))
  answer(200, { emailOTPReference: 'wife’s second' })
  // The second link's view is on the page now, so its reference is replaced and the first link's
  // must stay 'husband'.
  document.querySelector<HTMLElement>('.zv_resendotpbutton button')?.click()
  await vi.waitFor(() => expect(sessionStorage.openedLinks).toContain('second'))
  // From here the service refuses, so both links can open only from what was kept.
  answer(400, { errorCode: '30503' })
  for (const [open, reference] of [
    [() => verifyEmailLink('1', 'link 1', 'CU1', 'false', 'false'), 'husband'],
    [() => verifyContactLink('2', 'link 2', 'CU2', '98', 'Mobile'), 'wife’s second'],
  ] as const) {
    open()
    // No wait is needed: for a kept link, checkLink goes on before its first await.
    expect(shown()).toEqual(['otppassword'])
    expect(document.querySelector<VerificationView>('.validateOTPView, .verifyotpview')?.OTPRef).toBe(
      reference,
    )
  }
})

test('who lives abroad sets the first password without a one-time password', async () => {
  // The user id arrives encoded, and has to be sent as 'asha rao'.
  routes.find(({ path }) => path.startsWith('Register/password/'))?.action('asha%20rao', 'true')
  // An empty body with status 200 counts as success.
  answer(200, '')
  for (const name of both) {
    const input = document.querySelector(`[name=${name}]`) as HTMLInputElement
    input.value = 'Lotus/27'
    // Setting value from a script fires no event, so the field has to be told of the input.
    input.dispatchEvent(new Event('input'))
  }
  document.querySelector<HTMLElement>('.otppasswordpanel .main button')?.click()
  await vi.waitFor(() => expect(shown()[0]).toContain('You have successfully registered.'))
  // toEqual passes over undefined properties, so otp and otpReference may be present without a
  // value. isMobileRequired is the boolean false for a customer abroad, but the text 'true' for a
  // resident.
  expect(sent.at(-1)?.body).toEqual({
    newPassword: 'Lotus/27',
    confirmPassword: 'Lotus/27',
    userId: 'asha rao',
    otpType: 'Mobile',
    isMobileRequired: false,
    transactionContext: 'SignupResetPassword',
  })
})
