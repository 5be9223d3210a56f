import { router } from '#framework/router'
import { kept } from './kept'
import { keptNames, namesUntil, rowOf } from './keptRecords'
import { shelves, whoIsHere } from './shelves'

/**
 * Drops what a visitor has typed or been sent at any route that doesn't go on with it, so that nobody finds it who comes
 * later. The areas that keep it may not be loaded then.
 */
export function watchVisitorRecords(): void {
  dropOthers()
  addEventListener('hashchange', dropOthers)
}

function dropOthers(): void {
  const { tab } = shelves
  if (tab.get('typedFormsOf') && tab.get('typedFormsOf') !== whoIsHere())
    tab.remove(...namesUntil('othersCome'))
  for (const name of keptNames) {
    const { until } = rowOf(name)
    if (until instanceof RegExp && !until.test(router.hash)) kept.remove(name)
  }
}
