import { logger } from '#core/services/logger'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { type Asker, answerFor, never } from '#framework/asker'
import { showBusy } from '#framework/busy'
import { find } from '#framework/find'
import { ask } from '#framework/MessageBox'
import { pageStays } from '#framework/pageStays'
import { hasPage } from './view'

declare global {
  interface Window {
    /** Whether the server has a newer page. Stands in the page itself, which asks that before the application is there. */
    canReload?: (isFirstTry: boolean) => Promise<boolean>
  }
}

/**
 * Fetches code that somebody needs. When it doesn't arrive, the user can have it asked for again, or give up: then there
 * is nothing. A page whose files have gone, since a new version was deployed, loads itself anew where the user is.
 */
export async function fetchCode<Code extends object>(
  asker: Asker,
  load: () => Promise<Code>,
  isFirstTry = true,
): Promise<Code | undefined> {
  const code = await answerFor(asker, load().catch(logger.error), showLight())
  if (code) return code
  if (await answerFor(asker, isOutdated(isFirstTry), showLight())) {
    location.reload()
    return never()
  }
  return (await answerFor(asker, wantsAgain())) ? fetchCode(asker, load, false) : undefined
}

async function isOutdated(isFirstTry: boolean): Promise<boolean> {
  if (await window.canReload?.(isFirstTry)) return true
  await pageStays()
  return false
}

let underWay = 0

/** A light runs along the upper edge of the page from the tap on, as long as somebody waits for code. Gives what ends it. */
function showLight(): () => void {
  const change = (by: 1 | -1) => {
    underWay += by
    const main = find('main')
    if (main) showBusy(main, underWay > 0)
  }
  change(+1)
  return () => change(-1)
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
