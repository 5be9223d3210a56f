/*
 * Checks that the same three roles change their order with the language of the page.
 */
import { expect, test, vi } from 'vitest'

test.each([
  ['IN_En', ['Agent', 'Branch Manager', 'Customer']],
  ['IN_Hi', ['एजेंट', 'ग्राहक', 'शाखा प्रबंधक']],
])('roles stand in the order of the names that a page in %s shows', async (language, names) => {
  // The names are fetched once, as roleRows loads, so each language needs a fresh module.
  vi.resetModules()
  sessionStorage.setItem('yuqLocaleValue', language)
  const { roleRows } = await import('./roleRows')
  const rows = roleRows([
    { roleId: 'Customer', roleName: 'Customer' },
    { roleId: 'CLASS_1_OFFICER', roleName: 'Branch Manager' },
    { roleId: 'Agent', roleName: 'Agent' },
  ])
  expect(rows.map(({ text }) => text)).toEqual(names)
})
