import { beforeEach, expect, test, vi } from 'vitest'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { zv_button } from '#widgets/content/button'
import { zv_container } from '#widgets/layout/containers'
import { duplicateFormView } from './DuplicateFormView'
import { loginusermessage } from './LoginUserMessage'
import { loadUserProfile } from './loadUserProfile'

vi.spyOn(Qevsecureutil, 'hideSecret').mockImplementation(async (_, secret) => `hidden ${secret}`)
const send = vi.spyOn(http, 'send')
const answer = (body: object, status = 200) => send.mockResolvedValue({ status, text: JSON.stringify(body) })
const said = () => document.querySelector('dialog .text')?.textContent
const resultInfoList = (resultCode: string) => [{ resultCode }]

beforeEach(() => {
  document.body.replaceChildren()
  sessionStorage.clear()
  send.mockReset()
})

async function confirmAccount() {
  const form = duplicateFormView()
  document.body.append(form)
  form.show({ validUsers: 'CU2002', userData: 'new', roles: 'CUSTOMER' })
  form.userId.set({ value: 'CU2002' })
  form.password.set({ value: 'Agent@123' })
  form.duplicateFormSubmit()
  await vi.waitFor(() => expect(said()).toBeTruthy())
}

test.each([
  [200, 'BM00005', 'Entered UserId/Email/Mobile does not match with our existing records.'],
  [400, 'BM00021', 'Invalid UserId/Password.'],
  [200, 'BM00019', 'Unable to process your Registration.'],
  [500, '', 'Sorry,Network error'],
])('an account that is confirmed with status %i and %s is not signed in', async (status, code, reason) => {
  answer({ resultInfoList: resultInfoList(code) }, status)
  await confirmAccount()
  expect([said(), kept.get('securityInfo')]).toEqual([reason, ''])
})

test('who confirms an account is signed in with it, and then goes on', async () => {
  vi.stubGlobal('location', { href: 'https://qev.example/Shop/', pathname: '/Shop/' })
  answer({
    resultInfoList: resultInfoList('BM00019'),
    accesstoken: 'token',
    userRole: 'Customer',
    name: 'Meena',
  })
  await confirmAccount()
  expect(send.mock.calls[0][0].body).toEqual({
    userRole: 'Customer',
    existingUserId: 'CU2002',
    existingPassword: 'hidden Agent@123',
    validUsers: 'CU2002',
    usertype: 'Class1',
    userData: 'new',
  })
  expect([kept.get('securityInfo'), kept.get('profileUserName')]).toEqual(['token', 'Meena'])
  document.querySelector<HTMLElement>('dialog button')?.click()
  await vi.waitFor(() => expect(location.href).toBe(configUrl.common.Landing))
  vi.unstubAllGlobals()
})

test('who is to confirm an account chooses among the roles that the session knows', () => {
  kept.set('roles', 'AGENT,CUSTOMER')
  const form = duplicateFormView()
  document.body.append(form)
  expect(form.userRole.rows.map(({ value }) => value)).toEqual(['Agent', 'Customer'])
})

test('a profile is fetched once, and names the user in the header', async () => {
  const header = zv_button({ itemId: 'headerMenuId1' })
  document.body.append(header)
  answer({}, 503)
  await loadUserProfile()
  expect(header.text).toBe('')
  answer({ premierServiceTag: 'Y', name: 'Meena', gender: 'F' })
  await loadUserProfile()
  await loadUserProfile()
  expect([header.text, kept.get('userGender'), send.mock.calls.length]).toEqual(['Meena', 'F', 2])
})

test('the welcome leads to the sign-in of the screen that holds it', () => {
  const goToLoginPage = vi.fn()
  const screen = Object.assign(zv_container({ items: [loginusermessage()] }), { goToLoginPage })
  document.body.append(screen)
  screen.querySelector('button')?.click()
  expect(goToLoginPage).toHaveBeenCalledOnce()
})
