import { kept } from '#core/session/kept'
import type { Component } from '#framework/Component'
import type { Container } from '#framework/Container'
import { find } from '#framework/find'
import { beginAt, headingIn } from '#framework/focus'
import { typesOf } from '#framework/widget'
import { takePlace } from './place'

/**
 * Puts pages into place: into the container `main`, or into the container that an area keeps inside it. That one is
 * named after the area, such as `zozBase` for "zoz".
 */
export const view = {
  /** Shows a page in place of the one before. */
  add: (page: Component): void => replace('main', page),
  baseAdd: (page: Component, area: string): void => replace(`${area}Base`, page),

  /** Shows a page after the ones that are there. */
  append: (page: Component): void => find<Container>('main')?.add(page),

  /** Lays a page over another one, which keeps all that the user did in it. */
  hideAndAddViewBase(hiddenId: string, page: Component, area: string): void {
    const hidden = find(hiddenId)
    if (hidden) hidden.hidden = true
    find<Container>(`${area}Base`)?.add(page)
    begin(page)
  },

  /** Takes the upper page away again. */
  showHiddenView(hiddenId: string, upperId: string): void {
    const [hidden, upper] = [find(hiddenId), find(upperId)]
    if (!upper) return
    upper.remove()
    if (!hidden) return
    hidden.hidden = false
    begin(hidden)
  },
}

/** The user sees a page. */
export const hasPage = (): boolean => !!find('main')?.querySelector(':scope > :not([hidden])')

function replace(containerId: string, page: Component) {
  const container = find<Container>(containerId)
  if (!container) return
  kept.set('activeView', typesOf(page)[0])
  putIn(container, page)
}

/** Fills a container with a page in place of what was there. */
export function putIn(container: Container, page: Component): void {
  container.removeAll()
  container.add(page)
  begin(page)
}

/** What the window is called besides its screen. */
const application = document.title

/** A page is in place, which its root may want to know. The window is called after it. */
export function begin(page: Component): void {
  page.dispatchEvent(new Event('begin', { bubbles: true }))
  const screen = headingIn(document.body)?.textContent?.trim()
  document.title = [...new Set([screen, application])].filter(Boolean).join(' – ')
  beginAt(page)
  takePlace(page)
}
