import { BrowserStorage } from './BrowserStorage'

/** The browser tab's memory. */
export const session = new BrowserStorage(() => sessionStorage)
