/*
 * Checks where the menus lead, without leaving the page. `router.redirectTo` is replaced by a spy
 * for the whole file, and the dashboard test also replaces `location`. The session's `kept` values
 * and `currentApp` are shared by the tests, so their order matters.
 */
import { expect, test, vi } from 'vitest'
import { configUrl } from '#core/services/config'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { agentMenu, customerPostLoginMenu, customerPreLoginMenu, headerMenu } from './menus'

const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

test('menus lead back to the open package, and tell pages for visitors where they come from', () => {
  // Nothing is kept under `activePkg` yet, so the way back is 'Login'. Once 'AgentDashboard' is
  // kept, the same call gives 'agent/dashboard'.
  agentMenu.navigateBack()
  kept.set('activePkg', 'AgentDashboard')
  agentMenu.navigateBack()
  kept.set('productPlanNumber', '662')
  customerPostLoginMenu.premuimCalculator()
  expect(redirectTo.mock.calls).toEqual([['Login'], ['agent/dashboard'], ['zoz/basicinfo']])
  expect({ ...sessionStorage, ...currentApp.globals }).toMatchObject({
    previousPage: 'login',
    preLogin: true,
  })
  expect(kept.get('productPlanNumber')).toBe('')
})

test.each([
  ['Pelvo', 'token', 'Customer', 'Start', 'DashBoard', 'Pelvo/#DashBoard'],
  ['Pelvo', 'token', 'Customer', 'widgets', 'widgets', 'Pelvo/#DashBoard'],
  ['Pelvo', 'token', 'GROUP_POLICY_MASTER', 'Start', 'Pelvo/#GroupMasterSchemeDetails', 'Pelvo/#DashBoard'],
  ['Pelvo', '', 'CLASS_1_OFFICER', 'Start', 'Login', 'Pelvo/#BranchManager'],
  ['Pelvo', '', '', 'Login', 'Login', 'Landing/'],
  ['Hestmere', 'token', '', 'Start', 'HestmereLanding', 'HestmereLanding'],
  ['Hestmere', '', '', 'Start', 'Login', 'Login'],
  ['Varnel', 'token', 'Agent', 'Start', 'Login', 'Login'],
])('in %s with token "%s", %s gets from %s to the dashboard', (name, token, role, route, after, before) => {
  // With a plain object in place of `location`, setting `href` only stores the address, and the
  // test can read it.
  vi.stubGlobal('location', { href: '' })
  currentApp.name = name
  kept.set('securityInfo', token)
  kept.set('userRole', role)
  vi.spyOn(router, 'current', 'get').mockReturnValue(route)
  const ends = [customerPostLoginMenu, customerPreLoginMenu].map(menu => {
    redirectTo.mockClear()
    location.href = ''
    menu.navigateToDashBoard()
    // A menu either redirects or sets `href`. Both are reset before each menu, so an earlier
    // redirect can't pass for this one's.
    return redirectTo.mock.lastCall?.[0] ?? location.href
  })
  const { Pelvo, Landing } = configUrl.common
  // The table shortens addresses: 'Pelvo/#DashBoard' stands for the configured Pelvo address
  // followed by '#DashBoard'.
  const inFull = (end: string) => end.replace('Pelvo/', Pelvo).replace('Landing/', Landing)
  expect(ends).toEqual([after, before].map(inFull))
  currentApp.name = 'Varnel'
})

test('the header’s text leads back to the first page of its area, and ends what was under way there', async () => {
  vi.unstubAllGlobals()
  kept.set('QNIQUOTE', '{}')
  redirectTo.mockClear()
  for (const answer of ['No', 'Yes']) {
    // Not awaited yet, because the promise settles only after a button of the dialog is clicked.
    // 'Quote and Needs' names two areas, hence the two redirects expected after 'Yes'.
    const done = headerMenu.onHeaderTextClick(zv_button({ text: 'Quote and Needs' }))
    for (const button of document.querySelectorAll('dialog button'))
      if (button.textContent === answer) (button as HTMLElement).click()
    await done
    expect(kept.get('QNIQUOTE')).toBe(answer === 'No' ? '{}' : '')
  }
  expect(redirectTo.mock.calls).toEqual([['Home/zoz/landing'], ['fna/landing']])
})
