/** How long a page may take to go, in milliseconds. */
const patience = 3000

/**
 * iPhones break off all that is under way as soon as the page is about to go, and don't tell it that it is. So whoever
 * misses an answer waits for this before doing anything about it. Without a connection, there is none to break off.
 */
export const pageStays = (): Promise<unknown> =>
  new Promise(stays => setTimeout(stays, navigator.onLine ? patience : 0))
