import { beforeEach, expect, test } from 'vitest'
import { session } from '#platform/session'
import { agentRecords } from './agentRecords'

const enter = (userId: string) => {
  session.set('securityInfo', 'token')
  session.set('userId', userId)
  return agentRecords.claim()
}
const leave = (signedOut: boolean) => {
  session.remove('securityInfo', 'userId')
  agentRecords.release({ signedOut, route: 'zoz/quote' })
}

beforeEach(() => {
  sessionStorage.clear()
  localStorage.clear()
})

test.each([
  ['expired', 'AG1', 'quote', 'zoz/quote'],
  ['expired', 'AG2', null, undefined],
  ['signed out', 'AG1', null, undefined],
])('a quote whose session has %s is what %s finds: %s', (end, next, found, at) => {
  enter('AG1')
  agentRecords.set('QNIQUOTE', 'quote')
  localStorage.setItem('AgentDetails', 'contact')
  leave(end === 'signed out')
  expect([agentRecords.get('QNIQUOTE'), localStorage.getItem('AgentDetails')]).toEqual([null, null])
  expect(enter(next)).toBe(at)
  expect(agentRecords.get('QNIQUOTE')).toBe(found)
  // Once there, the agent goes home with the next sign-in.
  expect(agentRecords.claim()).toBeUndefined()
})

test('a visitor takes an own quote along into the sign-in, and never one with parts of an agent’s', () => {
  enter('AG1')
  agentRecords.set('QUOTEREQ', 'the agent’s')
  leave(false)
  agentRecords.set('QNIQUOTE', 'the visitor’s')
  enter('AG2')
  expect([agentRecords.get('QNIQUOTE'), agentRecords.get('QUOTEREQ')]).toEqual(['the visitor’s', null])
})
