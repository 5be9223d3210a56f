import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { router } from '#framework/router'
import { leftmenutreelist } from './LeftMenu'

const redirect = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
beforeEach(() => redirect.mockClear())

function press(text: string) {
  kept.set('profileUserName', 'Asha <b>Rao</b>')
  const menu = leftmenutreelist({
    childrens: [
      { text: 'Quotes', children: [{ text: 'New quote', viewType: 'zoz/new' }] },
      { text: 'Policies', routeId: 'Policies', viewType: 'unused', forceRoute: true },
    ],
  }).show()
  const parts = [...menu.querySelectorAll<HTMLElement>('button, summary')]
  parts.find(part => part.textContent?.includes(text) || part.title === text)?.click()
  return menu
}

test.each([
  ['New quote', ['zoz/new', undefined]],
  ['Policies', ['Policies', true]],
  ['Sign out', ['signout']],
  ['Asha <b>Rao</b>', ['ProfileManagement']],
])('"%s" leads to its route, and the menu goes', async (text, route) => {
  const menu = press(text)
  expect(redirect.mock.calls).toEqual([route])
  await vi.waitFor(() => expect(menu.isConnected).toBe(false))
})

test('an entry that only holds others stays where it is', () => {
  const menu = press('Quotes')
  expect(redirect).not.toHaveBeenCalled()
  expect(menu.hidden).toBe(false)
})
