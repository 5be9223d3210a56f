import type { Page } from 'playwright-core'
import { expect } from 'vitest'

const patience = { timeout: 15_000 }

/**
 * Uses a page as somebody does who listens to it: finds everything by its role and name in the browser's accessibility
 * tree, and sends clicks and the focus alone.
 */
export async function screenReader(page: Page) {
  const browser = await page.context().newCDPSession(page)

  /** All that is there to be heard, in the order of the page. */
  async function hear() {
    const { nodes } = await browser.send('Accessibility.getFullAXTree')
    const parents = new Map(nodes.map(({ nodeId, parentId }) => [nodeId, parentId]))
    const news = new Set(
      nodes.flatMap(({ nodeId, role }) => (/^(status|alert)$/.test(role?.value) ? [nodeId] : [])),
    )
    const isNews = (id?: string): boolean => !!id && (news.has(id) || isNews(parents.get(id)))
    const text = (value?: { value?: unknown }) => String(value?.value ?? '').replace(/\s+/g, ' ')
    return nodes
      .filter(({ ignored }) => !ignored)
      .map(({ nodeId, role, name, description, properties, backendDOMNodeId }) => ({
        role: text(role),
        name: text(name).trim(),
        description: text(description).trim(),
        hasFocus: !!properties?.some(({ name, value }) => name === 'focused' && value.value),
        isNews: isNews(nodeId),
        backendNodeId: backendDOMNodeId,
      }))
  }

  /** Waits for the one element of this role whose name begins so. */
  async function find(role: string, name: string) {
    let found: Awaited<ReturnType<typeof hear>> = []
    const look = async () => {
      found = (await hear()).filter(each => each.role === role && each.name.startsWith(name))
      return found.length
    }
    await expect.poll(look, { ...patience, message: `${role} "${name}"` }).toBe(1)
    return found[0]
  }

  return {
    find,
    async press(role: string, name: string): Promise<void> {
      const { object } = await browser.send('DOM.resolveNode', await idOf(find(role, name)))
      const functionDeclaration = 'function () { this.focus(); this.click() }'
      await browser.send('Runtime.callFunctionOn', { objectId: object.objectId, functionDeclaration })
    },
    /** Types into a field, or the beginning of what is to be chosen in a list. */
    async type(name: string, text: string, role = 'textbox'): Promise<void> {
      await browser.send('DOM.focus', await idOf(find(role, name)))
      await page.keyboard.type(text)
    },
    /** Waits until the screen reader reads on from the heading of this name. */
    async begins(name: string): Promise<void> {
      const at = async () =>
        (await hear()).flatMap(({ hasFocus, role, name }) =>
          hasFocus && role !== 'RootWebArea' ? `${role} ${name}` : [],
        )
      await expect.poll(at, patience).toEqual([`heading ${name}`])
    },
    /** Waits until this is told without a change of screen. */
    async tells(text: string): Promise<void> {
      const news = async () => (await hear()).flatMap(({ isNews, name }) => (isNews ? name : [])).join(' ')
      await expect.poll(news, patience).toContain(text)
    },
  }
}

const idOf = async (node: Promise<{ backendNodeId?: number }>) => ({
  backendNodeId: (await node).backendNodeId,
})
