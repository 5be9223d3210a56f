/*
 * Checks how the branch manager's page deals with replies that are incomplete or refused, and
 * which view it records in the session. `showPending` brings the page to the list of pending
 * agents and only then installs the reply under test, so each test starts from a loaded list.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http, type Request } from '#framework/http'
import { createAgent } from './CreateAgentNew'

const said = () => document.querySelector('dialog')?.textContent ?? ''
/**
 * Only the first entry is a usable record, and even that has no name and a number for its code.
 * The list must still appear.
 */
const agents = [{ name: null, agencyCode: 1188 }, null, 'nobody']

/** Shows the pending agents, and answers whatever is asked then. */
async function showPending(reply: unknown) {
  const sent: Request[] = []
  document.body.replaceChildren()
  const page = createAgent()
  document.body.append(page)
  http.send = async () => ({ status: 200, text: JSON.stringify({ status: 200, pendingUsers: agents }) })
  page.onSelectingType('Pending Agents')
  // The resend button exists only in the pending list, so its appearance shows that the rows have
  // arrived. Replacing `http.send` earlier could answer the list's request with the reply under
  // test.
  await vi.waitFor(() => expect(page.querySelector('.resend')).not.toBeNull())
  http.send = async request => {
    sent.push(request)
    return { status: 200, text: JSON.stringify(reply) }
  }
  return { page, sent }
}

beforeEach(() => {
  sessionStorage.clear()
  http.send = async () => ({ status: 200, text: '{}' })
})

/**
 * The status is part of the body; the HTTP status stays 200 throughout. A 500 here therefore tests
 * that the page looks into the body.
 */
const result = (resultCode: string, status = 200) => ({ status, resultInfoList: [{ resultCode }] })
const generic = 'Unable to connect to the network'

test.each([
  [result('BM00033'), 'Email has been sent successfully'],
  [result('BM00033', 500), generic],
  [{ status: 200, resultInfoList: 'none' }, generic],
  [null, generic],
])('an e-mail is called sent only when it is: %j', async (reply, text) => {
  const { page, sent } = await showPending(reply)
  page.querySelector<HTMLElement>('.resend')?.click()
  await vi.waitFor(() => expect(said()).toContain(text))
  // The code 1188 from the list is a number but is sent as text.
  expect(sent[0].body).toEqual({ agencyCode: '1188' })
})

test.each([
  [{ ...result('BM00012'), agentDetails: null }, 'Agent Details Not Found'],
  [{ ...result('BM00008'), agentDetails: 'AG1188' }, ''],
  [{ ...result('BM00008', 500), agentDetails: { name: 'Somebody' } }, generic],
])('without a record of the agent the list stays: %j', async (reply, text) => {
  const { page } = await showPending(reply)
  page.agentCode.set({ value: 'ag1188' })
  await page.getDetails()
  expect(said()).toContain(text)
  // No panel means that the list was not replaced, and the typed code is still there to be
  // corrected.
  expect(page.agentpanelview).toBeUndefined()
  expect(page.agentCode.value).toBe('ag1188')
})

test('the session says what the manager sees: a list, the way to an agent, and the agent', async () => {
  const { page } = await showPending({ ...result('BM00008'), agentDetails: { name: 'Farida Sheikh' } })
  const seen = [kept.get('activeView')]
  page.createAgent()
  seen.push(kept.get('activeView'))
  page.agentCode.set({ value: 'ag1188' })
  // With a code typed, this reopens the code form, which records 'Agent Access Creation'. The name
  // of the list is written afterwards and must win.
  page.onSelectingType('List of Agents')
  seen.push(kept.get('activeView'))
  await page.getDetails()
  seen.push(kept.get('activeView'))
  expect(seen).toEqual(['Pending Agents', 'Agent Access Creation', 'List of Agents', 'agentSignUp'])
})
