import { router } from '#framework/router'
import { kept } from './kept'
import { keptNames, rowOf } from './keptRecords'

/**
 * Drops what a visitor has typed or been sent at any route that doesn't go on with it, so that nobody finds it who comes
 * later. The areas that keep it may not be loaded then.
 */
export function watchVisitorRecords(): void {
  dropOthers()
  addEventListener('hashchange', dropOthers)
}

function dropOthers(): void {
  for (const name of keptNames) {
    const { until } = rowOf(name)
    if (until instanceof RegExp && !until.test(router.hash)) kept.remove(name)
  }
}
