import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { kept } from './kept'
import { switchApplication } from './switchApplication'

const menu = new AbortController()
const own = [{ featuredId: 'own', enabled: true }]
const others = [{ featuredId: 'theirs', enabled: true }]

let reply: { status: number; text: string }
const send = vi.spyOn(http, 'send').mockImplementation(async () => reply)
const answer = (status: number, body: unknown) => {
  reply = { status, text: typeof body === 'string' ? body : JSON.stringify(body) }
}
const refused = (resultCode: string) => ({ status: '400', resultInfoList: [{ resultCode }] })

const boxes = () => [...document.querySelectorAll('dialog .text')].map(box => box.textContent)
const press = (name: string) =>
  vi.waitFor(() => {
    const button = [...document.querySelectorAll('button')].find(each => each.textContent === name)
    if (!button) throw new Error(`No button ${name}`)
    button.click()
  })

beforeEach(() => {
  document.body.replaceChildren()
  sessionStorage.clear()
  send.mockClear()
  kept.set('userRole', 'Agent')
  kept.setRecord('entitlementstoreData', own)
  vi.stubGlobal('location', { href: 'https://qev.example/Varnel/', origin: 'https://qev.example', hash: '' })
})

test('the application that runs is not switched to', async () => {
  expect(await switchApplication(menu, 'Varnel', 'Agents')).toBe(false)
  expect(boxes()).toEqual(['You are already present in the selected application'])
  expect(send).not.toHaveBeenCalled()
})

test.each([
  [200, { data: [{ app: 'Pelvo' }] }, ['Failure ']],
  [200, { ...refused('32511'), data: [] }, ['Application is not Validated']],
  [200, { status: 200 }, ['Failure ']],
  [400, refused('32511'), ['Validation is pending for these details on another role']],
  [400, refused('1'), ['Failure ']],
  [400, { status: 400, resultInfoList: [{ resultCode: 7, resultDesc: 'Not now' }] }, ['Not now']],
  [500, '<html>', ['Unable to connect the service']],
  [0, '', ['Unable to connect the service']],
])('the user stays when the services answer %s %j', async (status, body, said) => {
  answer(status, body)
  expect(await switchApplication(menu, 'Pelvo', 'Customers')).toBe(false)
  expect(boxes()).toEqual(said)
  expect(document.querySelector('.mask')).toBeNull()
})

test.each([
  ['Pelvo', 'Yes', true, 'https://qev.example/Pelvo/#widgets', others],
  ['Pelvo', 'No', false, 'https://qev.example/Varnel/', own],
  ['Morrant', 'Yes', false, 'https://qev.example/Varnel/', own],
])('switching to %s, answered with %s', async (app, choice, gone, address, list) => {
  answer(200, { data: [{ resourceList: others }] })
  const switched = switchApplication(menu, app, 'Other page')
  await press(choice)
  expect(await switched).toBe(gone)
  expect(location.href).toBe(address)
  expect(kept.getRecord('entitlementstoreData')).toEqual(list)
})

test('the question names the application', async () => {
  answer(200, { data: [{ resourceList: others }] })
  switchApplication(menu, 'Pelvo', 'Customer portal')
  await vi.waitFor(() => expect(boxes()).toEqual(['Are you sure you want to switch to CUSTOMER PORTAL']))
})

test('whoever has left the menu meanwhile stays in the application', async () => {
  answer(200, { data: [{ resourceList: others }] })
  const left = new AbortController()
  switchApplication(left, 'Pelvo', 'Customer portal')
  left.abort()
  await new Promise(done => setTimeout(done))
  expect(boxes()).toEqual([])
})
