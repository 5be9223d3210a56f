import type { Locator, Page } from 'playwright-core'
import { afterEach, beforeAll, expect } from 'vitest'
import { signIn, startPortal, windowBehind } from './portal'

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

/** The last body that a service got. */
export const sent = (service: string): Record<string, unknown> =>
  portal.services.log.findLast(({ address }) => address.endsWith(service))?.body as Record<string, unknown>

/** Presses a button, and gives the window of its own in which a document is there by then. */
export async function documentBehind(name: string): Promise<Page> {
  const opened = await windowBehind(button(name))
  await expect.poll(() => opened.url()).toMatch(/^blob:/)
  return opened
}

/** Waits for a box that says something, and closes it. */
export async function read(text: string): Promise<void> {
  const box = page.getByRole('alertdialog').filter({ hasText: text })
  await box.getByRole('button', { name: 'OK', exact: true }).click()
}

/** Walks as somebody who hasn't signed in. Afterwards `page` is the agent's again. */
export async function asVisitor(walk: () => Promise<unknown>): Promise<void> {
  const agents = page
  page = await portal.visit({ phone: true })
  await walk().finally(() => {
    page = agents
  })
}
