/*
 * Checks that importing `configUnread`, which works by its side effect on the shared `configUrl`,
 * leaves the values that were there and fills each listed section to at least its expected count.
 */
import { expect, test } from 'vitest'
import { configUrl } from '#core/services/config'

/** How many addresses the insurer's applications find in each section. New ones may come. */
const known =
  'admin 68, feedback 11, corporate 4, branchManager 10, agent 13, varnel 80, VAV 23, DASHBOARD 4, ' +
  'QEV_CIRCULARS 2, FORMS_AND_BROUCHERS 3, common 63, MARKETING_POSTERS_VIDEOS 8, WHATS_NEW 2, pelvo 291, ' +
  'eapp 87, fna 28, zoz 17, png 0, cms 3, dataUrls 3, leadManagement 20, Reconciliation 59'

test('the unread keys complete every section and change no read one', async () => {
  // The copy has to be taken before the import changes the object, which is why that import is a
  // dynamic one.
  const read = structuredClone(configUrl)
  await import('./configUnread')
  expect(configUrl).toMatchObject(read)

  const sections: Record<string, object> = configUrl
  // Keeps the entries that fall short, so a failure names the sections.
  const shortOf = known.split(', ').filter(text => {
    const [section, count] = text.split(' ')
    return Object.keys(sections[section]).length < Number(count)
  })
  expect(shortOf).toEqual([])
  expect(Object.values(configUrl).flatMap(Object.values)).not.toContain(undefined)
})
