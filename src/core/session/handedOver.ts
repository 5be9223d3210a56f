import { namesUntil } from './keptRecords'
import { isOld, shelves, whoIsHere } from './shelves'

/**
 * What the needs analysis and the application form exchange with a quote. These applications know the records alone, and
 * not whose they are: nothing waits there beside another user.
 */

const { tab, device } = shelves
const drop = () => device.remove(...namesUntil('handOverEnds'))

export const handedOver = {
  /** The page begins. Whoever is signed in may just have brought something along, which has no owner yet. */
  start(): void {
    if (tab.get('securityInfo')) {
      if (!device.get('handedOverTo')) device.set('handedOverTo', whoIsHere())
    } else if (!device.get('handedOverOn')) device.set('handedOverOn', Date.now())
    else if (isOld(device.get('handedOverOn'))) drop()
  },

  /** Somebody has signed in, who was the visitor before. */
  claim(visitor: string): void {
    if (![whoIsHere(), visitor].includes(device.get('handedOverTo'))) drop()
    device.set('handedOverTo', whoIsHere())
    device.set('handedOverOn', Date.now())
  },

  /** The session of whoever is here ends for good. */
  release(): void {
    if (device.get('handedOverTo') === whoIsHere()) drop()
  },
}
