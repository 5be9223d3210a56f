import { view as own } from '#core/pages/view'
import type { Component } from '#framework/Component'
import type { Container } from '#framework/Container'
import { find } from '#framework/find'
import { typesOf } from '#framework/widget'

const main = () => find<Container>('main')
const baseOf = (area: string) => find<Container>(`${area}Base`)

/** All that puts pages into place, or takes them away, in the container `main` or in one that an area keeps in it. */
export const view = Object.assign(own, {
  remove: (): void => main()?.removeAll(),
  baseRemove: (area: string): void => baseOf(area)?.removeAll(),

  /** The type of the page that stands first. */
  current: (): string | undefined => {
    const page = main()?.body.firstElementChild
    return page ? typesOf(page as Component)[0] : undefined
  },

  /** Shows a page after the ones that are there. */
  baseAppend: (page: Component, area: string): void => baseOf(area)?.add(page),

  /** Lays a page over another one, which keeps all that the user did in it. `showHiddenView` takes it away again. */
  hideAndAddView(hiddenId: string, page: Component): void {
    const hidden = find(hiddenId)
    if (hidden) hidden.hidden = true
    main()?.add(page)
  },
})
