import { expect, test } from 'vitest'
import { contractOf } from './contracts'
import { endpoints } from './server'

/** Other people's pages, and files that browsers fetch by themselves. */
const isPage = /^(?!BFFService|AgentBFF|TrevinBFF|corvane)|dashboard\/(files|pages)\/|\.pdf$/

test('the table has every call', () => {
  const names = Object.keys(endpoints).filter(name => !isPage.test(name))
  expect(names.filter(name => !contractOf(name))).toEqual([])
})
