/*
 * Drives the real form through a replaced `http.send` and checks what is displayed, what is sent
 * and what is stored. `submit` builds the form, fills it and submits it, while `sent` collects the
 * requests for the assertions. Encryption is replaced by a readable prefix, so that a number which
 * went through it can be told from a plain one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { http, type Request } from '#framework/http'
import { agentform } from './AgentForm'
import type { AgentDetails } from './service'

const record = {
  agencyCode: 'AG7',
  name: 'Somebody',
  gender: 'F',
  dob: '1980-11-05',
  pan: 'ABCDE1234F',
  passportNumber: 'M8123456',
  email: 'a@example.com',
  mobile: '919840012345',
} as AgentDetails

let sent: Request[]

beforeEach(() => {
  sent = []
  document.body.replaceChildren()
  sessionStorage.clear()
  // Answers every request with BM00013, one of the codes the form accepts, so a submit that passes
  // validation runs through to the success message.
  http.send = async request => {
    sent.push(request)
    return { status: 200, text: JSON.stringify({ resultInfoList: [{ resultCode: 'BM00013' }] }) }
  }
  vi.spyOn(Qevsecureutil, 'hideSecret').mockImplementation(async (_, number) => `hidden ${number}`)
})

/** Opens the form for an agent, types, and submits. Gives what the service is sent of the agent. */
async function submit(agent: Partial<AgentDetails>, typed: Record<string, string> = {}) {
  const form = agentform()
  document.body.append(form)
  form.show({ ...record, ...agent })
  // Only fields named in `typed` are set; the others keep what `show` gave them from the record.
  for (const field of form.agentFormAlone.fields)
    if (typed[field.name]) field.set({ value: typed[field.name] as never })
  await form.agnetFormSubmit()
  // With no request sent, the fallback leaves `agentDetails` undefined instead of throwing, so
  // tests can go on to check the form itself.
  const { agentDetails } = (sent[0]?.body ?? {}) as { agentDetails?: Record<string, string> }
  return { form, agentDetails }
}

test('numbers on record are shown masked, and go back encrypted with the rest of the record', async () => {
  const { form, agentDetails } = await submit({ branchCode: 97, clubCode: null } as never)
  // The mask leaves the first two and last two characters: ABCDE1234F becomes ABXXXXXX4F.
  expect(form.textContent).toContain('ABXXXXXX4F')
  expect(form.innerHTML).not.toMatch(/ABCDE1234F|M8123456/)
  expect(JSON.stringify(sessionStorage)).not.toMatch(/ABCDE1234F|M8123456/)
  // The record's branch code 97 is sent as the text '97', null and absent entries as empty text,
  // and the mobile number 919840012345 without its leading 91.
  expect(agentDetails).toEqual({
    agencyCode: 'AG7',
    clubCode: '',
    commisiionEligibilityCode: '',
    doofficerCode: '',
    branchCode: '97',
    name: 'Somebody',
    pan: 'hidden ABCDE1234F',
    dob: '1980-11-05',
    gender: 'F',
    email: 'a@example.com',
    mobile: '9840012345',
    subCode: '',
    aadhar: '',
    passportNumber: 'hidden M8123456',
  })
})

test('what is missing on record is asked for, and travels encrypted', async () => {
  const missing = { pan: null, gender: '', dob: '' }
  const { form } = await submit(missing)
  for (const text of ["Please enter Agent's PAN", 'Please select Gender', 'Please enter your Date of Birth'])
    expect(form.textContent).toContain(text)
  // The first form stops at validation, so `sent[0]` further down belongs to the second one.
  expect(sent).toEqual([])

  // The date is typed day first and is sent as 1980-11-05. The typed passport number replaces
  // M8123456, which is on record.
  const typed = { pan: 'ABCDE1234F', gender: 'M', dob: '05/11/1980', passportNumber: 'R7021634' }
  const { agentDetails } = await submit(missing, typed)
  expect(agentDetails).toMatchObject({
    pan: 'hidden ABCDE1234F',
    passportNumber: 'hidden R7021634',
    gender: 'M',
    dob: '1980-11-05',
  })
})

test('without a key no number leaves the page', async () => {
  vi.spyOn(Qevsecureutil, 'hideSecret').mockResolvedValue('')
  const { form } = await submit({}, { passportNumber: 'R7021634' })
  expect(sent).toEqual([])
  expect(document.querySelector('dialog')?.textContent).toContain('Unable to connect to the network')
  // The typed number stays in its field, so the user can submit again without retyping it.
  expect(form.passportNo.value).toBe('R7021634')
})

test('a record of other kinds of values can be read all the same', async () => {
  const { form } = await submit({ branchCode: 97, pan: 1234567890, passportNumber: 7 } as never)
  expect(form.textContent).toContain('12XXXXXX90')
})
