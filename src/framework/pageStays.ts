import { osName } from '#platform/device'

/** How long a page may take to go, in milliseconds. */
const patience = 3000

/**
 * Apple's browsers break off all that is under way as soon as the page is about to go, and iPhones don't tell it that it
 * is. So whoever misses an answer there waits for this before doing anything about it. Without a connection, there is none
 * to break off.
 */
export async function pageStays(): Promise<void> {
  if (navigator.onLine && ['iOS', 'MacOS'].includes(osName()))
    await new Promise(stays => setTimeout(stays, patience))
}
