import { expect, test, vi } from 'vitest'
import { currentApp } from '#core/session/currentApp'
import { kept } from '#core/session/kept'
import { router } from '#framework/router'
import { agentMenu, customerPostLoginMenu } from './menus'

const redirectTo = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})

test('menus lead back to the open package, and tell pages for visitors where they come from', () => {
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
