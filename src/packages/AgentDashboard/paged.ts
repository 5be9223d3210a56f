/** The address of a list that its service gives page by page. The dashboard shows the first page. */
export const paged = (address: string): string => `${address}?page=1&start=0&limit=25`
