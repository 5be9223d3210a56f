/*
 * Drives the automatic and the typed sign-in by MPIN against a faked service, phone store and
 * router. The tests go through answer(), which feeds one reply to the sign-in, lets it settle and
 * returns the dialog's text; they then look at the kept record, the session or the route. The kept
 * record and the session start afresh before each test, but currentApp doesn't, so tests that
 * change it set it back at their end.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { currentApp } from '#core/session/currentApp'
import { EntitlementsUtil } from '#core/session/EntitlementsUtil'
import { applications } from '#core/session/switchApplication'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { automaticMpinLogin, mpinlogin } from './MpinLogin'

/**
 * The automatic sign-in is handed this object and sends its mpin as it stands; the typed one reads
 * the record from the store and sends the digits from the form.
 */
const record = { mobileNum: '98', userKey: 'AG1', mpin: 'kept', rememberme: true, userRole: 'Agent' }
const generic = 'Unable to connect to the network, please try again later.'
let kept = ''

beforeEach(() => {
  // Without a ready key automaticMpinLogin stops at the generic text and sends no request.
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  kept = JSON.stringify(record)
  document.body.innerHTML = ''
  sessionStorage.clear()
  const secureStore = {
    get: async () => kept,
    set: async (_: string, value: string) => {
      kept = value
    },
  }
  window.phoneBridge = { secureStore }
  vi.spyOn(Qevsecureutil, 'makeDatahide').mockReturnValue('hidden')
  // Calls left over from an earlier test would upset the checks that count them or expect none.
  vi.spyOn(router, 'redirectTo')
    .mockClear()
    .mockImplementation(() => {})
})

/** Answers the sign-in with this body, and closes the box that follows. Gives the box's text. */
async function answer(body: object, automatic = true): Promise<string> {
  http.send = async () => ({ status: 200, text: JSON.stringify(body) })
  if (automatic) await automaticMpinLogin(new AbortController(), record)
  else {
    const view = mpinlogin()
    document.body.append(view)
    view.mpin.set({ value: '1234' })
    await view.onMpinLogin()
  }
  // Neither way in awaits callMpingLogin, so the sign-in may still be under way here. Once the
  // mask is gone, a turn of the timer lets it reach its dialog.
  await vi.waitFor(() => expect(document.querySelector('.mask')).toBeNull())
  await new Promise(done => setTimeout(done))
  const text = document.querySelector('dialog .text')?.textContent?.trim() ?? ''
  // refuse() opens its route only after the box is closed, so the click and another turn of the
  // timer come before the caller looks at the router. Without a dialog the text is empty and
  // nothing is clicked.
  document.querySelector<HTMLButtonElement>('dialog button')?.click()
  await new Promise(done => setTimeout(done))
  return text
}

/**
 * What must be left of the record once its MPIN is forgotten. It is compared with toMatchObject,
 * so the other fields don't matter.
 */
const withdrawn = { mpin: '', rememberme: false }

// Each row gives the code, the dialog's text, the record afterwards and the route. Code 30633 has
// no text when the sign-in is automatic, so no box opens. Each reply carries a description, but
// only 30638 shows it; the unlisted code 1 gets the generic text.
test.each([
  // Another phone has set a new one.
  ['30627', /^Invalid MPIN/, withdrawn, 'MLogin'],
  ['30628', /Mobile number has been changed/, withdrawn, 'BackToMLogin'],
  ['30518', /invalidated due to enhanced security/, withdrawn, 'BackToMLogin'],
  ['30635', /^Your MPIN has disabled/, withdrawn, 'ForgotMPINT'],
  ['30629', /password has been changed/, withdrawn, 'ForgotMPINT'],
  ['30501', /^Your account is locked/, record, undefined],
  ['30633', /^$/, withdrawn, 'MLogin'],
  ['30638', /^As described$/, record, undefined],
  ['1', new RegExp(generic), record, undefined],
])('code %s', async (resultCode, text, then, route) => {
  expect(await answer({ resultInfoList: [{ resultCode, resultDesc: 'As described' }] })).toMatch(text)
  expect(JSON.parse(kept)).toMatchObject(then)
  if (route) expect(router.redirectTo).toHaveBeenLastCalledWith(route)
  else expect(router.redirectTo).not.toHaveBeenCalled()
})

// For a typed MPIN automaticRefusals is passed over: 30633 stands only there and falls to the
// generic text, and the entry for 30627 in refusals withdraws nothing.
test.each([
  ['30633', generic],
  ['30627', 'Invalid MPIN. Please provide a valid MPIN to proceed.'],
])('a typed MPIN is not withdrawn for code %s', async (resultCode, text) => {
  expect(await answer({ resultInfoList: [{ resultCode }] }, false)).toBe(text)
  expect(JSON.parse(kept)).toEqual(record)
})

test('where no MPIN can be kept, whoever types one reads so', async () => {
  window.phoneBridge = {}
  // The form finds no store and stops before any request, so the empty reply is never used.
  expect(await answer({}, false)).toMatch(/^No MPIN can be kept on this device/)
})

test('without a key nothing is sent in place of the MPIN', async () => {
  vi.mocked(Qevsecureutil.makeDatahide).mockReturnValue('')
  // The reply holds a token, so a request sent in spite of the missing key would show up as a
  // session below.
  expect(await answer({ token: 'T' }, false)).toBe(generic)
  expect(sessionStorage.securityInfo).toBeUndefined()
})

test('lists that a service has spoilt don’t spoil the home page', async () => {
  const [own, other] = ['Varnel', 'Pelvo'].map(app => ({ appName: app, appValue: app }))
  const resourceList = [null, { featuredId: 'claims', enabled: true }]
  // The null entries must be dropped while their neighbours stay, in the list of applications and
  // in the entitlements alike.
  await answer({ token: 'T', appList: [own, null, other], data: [null, { app: 'Varnel', resourceList }] })
  expect(applications()).toEqual([own, other])
  expect(EntitlementsUtil.isEnabled('claims')).toBe(true)
  sessionStorage.clear()
  // A text in place of a list counts as an empty list, and the sign-in still completes.
  await answer({ token: 'T', appList: 'none', data: 'none' })
  expect([applications(), sessionStorage.securityInfo]).toEqual([[], 'T'])
})

test('a user whose validation is pending is left without a session', async () => {
  // The token alone would begin a session; the status 'N' makes hadleSuccessfullAgentLogin return
  // before beginSession.
  expect(await answer({ token: 'T', validationStatus: 'N', data: [] })).toBe(generic)
  expect(sessionStorage.securityInfo).toBeUndefined()
})

test('whoever had forgotten the MPIN, and types it after all, is asked for no new one', async () => {
  sessionStorage.setItem('ForgotMPIN', 'true')
  await answer({ token: 'T' }, false)
  expect([sessionStorage.securityInfo, sessionStorage.ForgotMPIN]).toEqual(['T', undefined])
})

test('the sales portal lets agents in alone', async () => {
  currentApp.name = 'Morrant'
  expect(await answer({ token: 'T', roles: ['CUSTOMER'] })).toBe('Please Login with Agent Code')
  expect(sessionStorage.securityInfo).toBeUndefined()
  // The agent's role is enough, whatever other roles stand beside it.
  await answer({ token: 'T', roles: ['CUSTOMER', 'AGENT'] })
  expect(sessionStorage.securityInfo).toBe('T')
  currentApp.name = 'Varnel'
})

const verify = /^We have migrated to the New Portal/
// On a busy machine it takes longer to load than the tests wait.
await import('../roles/enterAsCustomer')

// Each row gives what is added to the reply, the route, the dialog's text and the token of the
// session. The accesstoken 'A' is preferred to 'T' unless there are employeeDetails, and even an
// empty object counts as such.
test.each<[object, string, RegExp, string]>([
  [{}, 'widgets', /^$/, 'T'],
  [{ firstLogin: 'N' }, 'RegisterVerification', /^$/, 'T'],
  [{ firstLogin: 'Y', validationStatus: 'R' }, 'widgets', verify, 'T'],
  [{ isGovtIdExists: false }, 'widgets', /^PAN is not updated/, 'T'],
  [{ accesstoken: 'A' }, 'widgets', /^$/, 'A'],
  [{ accesstoken: 'A', employeeDetails: {} }, 'widgets', /^$/, 'T'],
])('a customer whose MPIN is answered with %j goes on to %s', async (reply, route, said, token) => {
  // This name turns callMpingLogin to the customer's branch, and startRole is the role that the
  // form sends and the session keeps.
  currentApp.name = 'Pelvo'
  currentApp.startRole = 'Customer'
  expect(await answer({ token: 'T', name: 'Meena', ...reply }, false)).toMatch(said)
  // The code behind enterAsCustomer is fetched by a dynamic import, so the route may be opened
  // only after answer() has returned.
  await vi.waitFor(() => expect(router.redirectTo).toHaveBeenCalledExactlyOnceWith(route))
  expect(sessionStorage).toMatchObject({ securityInfo: token, userRole: 'Customer', userId: 'AG1' })
  currentApp.name = 'Varnel'
  currentApp.startRole = 'Agent'
})
