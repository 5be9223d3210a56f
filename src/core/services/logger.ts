/** Faults that the page has survived, for whoever looks for their cause on the browser's console. */
export const logger = {
  ERROR: true,

  error(value: unknown): void {
    if (logger.ERROR) console.error(value)
  },
}
