/*
 * Checks, in both languages, that the page a comparison links to exists and has the plan's name as
 * its heading.
 */
import { afterEach, expect, test } from 'vitest'
import { locale } from '#core/texts/locale'
import { pageOf } from '#features/ZOZCommon/comparequote/planNames'
import { plans } from '../services/plans'
import { planPages } from './planPages'

// The language is shared state, so it is cleared after each test.
afterEach(() => {
  locale.localeObj = undefined
})

test.each(['IN_En', 'IN_Hi'] as const)('every page that a comparison links to is there in %s', language => {
  locale.localeObj = language
  const pages = planPages()
  const linked = plans.flatMap(({ name, number }) => {
    const address = pageOf(number)
    return address ? [[name, address.split('/').at(-1) ?? ''] as const] : []
  })
  // With no links the loop below would check nothing and pass.
  expect(linked.length).toBeGreaterThan(20)
  for (const [name, file] of linked) expect(pages[file]).toContain(`<h1>${name}</h1>`)
})
