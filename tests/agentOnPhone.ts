import type { Locator, Page } from 'playwright-core'
import { afterEach, beforeAll } from 'vitest'
import { signIn, startPortal } from './portal'

/** An agent on a phone, who signs in once for all tests of a file. A file that imports this has the portal with it. */

export const portal = startPortal()
export let page: Page

beforeAll(async () => {
  page = await portal.visit({ phone: true })
  await signIn(portal, page)
})
afterEach(() => portal.services.broken.clear())

export const button = (name: string): Locator => page.getByRole('button', { name, exact: true })

/** What the fields say is wrong. */
export const messages = (): Promise<string[]> => page.locator('.errormsg:visible').allInnerTexts()

/** Waits for a box that says something, and closes it. */
export async function read(text: string): Promise<void> {
  await page.getByRole('alertdialog').getByText(text).waitFor()
  await button('OK').click()
}

/** Walks as somebody who hasn't signed in. Afterwards `page` is the agent's again. */
export async function asVisitor(walk: () => Promise<unknown>): Promise<void> {
  const agents = page
  page = await portal.visit({ phone: true })
  await walk().finally(() => {
    page = agents
  })
}
