/** The running application, and what its screens share for the life of the page. */
export const currentApp = {
  id: 'Varnel.$application',
  name: 'Varnel',
  globals: { combovalue: '' } as Record<string, unknown>,
}
