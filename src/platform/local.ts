import { BrowserStorage } from './BrowserStorage'

/** The browser's memory, which all tabs share and which outlives them. */
export const local = new BrowserStorage(() => localStorage)
