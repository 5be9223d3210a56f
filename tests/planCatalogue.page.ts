import { SQliteMain, SQliteSync } from '#core/services/planCatalogue'

/** The plan catalogue's database by itself, for the walk that fills it in a real browser. */
export const catalogue = { SQliteMain, SQliteSync }

declare global {
  interface Window {
    catalogue: typeof catalogue
  }
}
window.catalogue = catalogue
