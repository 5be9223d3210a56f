import { logger } from '#core/services/logger'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { showBusy } from '#framework/busy'
import { find } from '#framework/find'
import { ask } from '#framework/MessageBox'
import { pageStays } from '#framework/pageStays'
import { router } from '#framework/router'
import { unmask } from './mask'
import { hasPage } from './view'

declare global {
  interface Window {
    /** Whether the server has a newer page. Stands in the page itself, which asks that before the application is there. */
    canReload?: (isFirstTry: boolean) => Promise<boolean>
  }
}

/**
 * Fetches code that a screen needs. When it doesn't arrive, the user can have it asked for again, or give up: then there
 * is nothing. A page whose files have gone, since a new version was deployed, loads itself anew where the user is.
 */
export async function fetchCode<Code extends object>(
  load: () => Promise<Code>,
  isFirstTry = true,
): Promise<Code | undefined> {
  const route = router.current
  showLight(+1)
  const code = (await load().catch(logger.error)) ?? undefined
  // Whoever has gone elsewhere meanwhile doesn't miss it.
  const isMissed = () => !code && router.current === route
  if (isMissed() && (await window.canReload?.(isFirstTry))) {
    location.reload()
    return new Promise(() => {})
  }
  if (!code) await pageStays()
  showLight(-1)
  if (!isMissed()) return code
  unmask()
  return (await wantsAgain()) ? fetchCode(load, false) : undefined
}

let underWay = 0

/** A light runs along the upper edge of the page from the tap on, as long as code is on its way. */
function showLight(change: 1 | -1): void {
  underWay += change
  const main = find('main')
  if (main) showBusy(main, underWay > 0)
}

async function wantsAgain(): Promise<boolean> {
  const { ID_NETWORK_FAILURE_STATUS, ID_NETWORK_FAILURE_MESSAGE } = locale.getConfigs(constants).CommonForApps
  const again = words.TRY_AGAIN
  const answer = await ask<'cancel' | 'again'>({
    title: ID_NETWORK_FAILURE_STATUS,
    text: ID_NETWORK_FAILURE_MESSAGE,
    // Without a page there is nothing to go back to.
    buttons: hasPage() ? { cancel: words.CANCEL, again } : { again },
  })
  return answer === 'again'
}
