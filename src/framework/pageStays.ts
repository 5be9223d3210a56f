/** How long a page may take to go. */
const patience = 10_000

let staying: Promise<unknown> | undefined
addEventListener('beforeunload', () => {
  staying = new Promise(stays => setTimeout(stays, patience))
})

/**
 * Some browsers break off all that is under way as soon as the page is about to go. Whoever misses an answer waits for
 * this before doing anything about it: it comes at once on a page that stays, and late on one that was to go and didn't.
 */
export const pageStays = async (): Promise<unknown> => staying
