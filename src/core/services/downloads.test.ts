import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { mask } from '#core/pages/mask'
import { http } from '#framework/http'
import type { PhoneBridge } from '#platform/phone'
import { session } from '#platform/session'
import { downloadVarnelFile, sharePdfFile } from './downloads'

const agents = {
  iPhone: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Mobile/15E148',
  Android: 'Mozilla/5.0 (Linux; Android 13) Chrome/140 Mobile',
  other: 'Mozilla/5.0 (Mobile; KAIOS/2.5)',
  desktop: 'Mozilla/5.0 (X11; Linux x86_64) Chrome/140',
}
const report = 'https://services.example/report.pdf?Authorization=t'

let asked: unknown[]
const bridge: PhoneBridge = {
  browser: {
    open: (...call) => {
      asked.push(call)
      return { onLoad() {}, close() {} }
    },
  },
  share: async content => {
    asked.push(content)
    return { completed: true }
  },
}

function runOn(agent: keyof typeof agents, app = false) {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agents[agent])
  if (app) vi.stubGlobal('location', new URL('file:///app/index.html'))
}

const isMasked = () => !!document.querySelector('.mask')

beforeEach(() => {
  asked = []
  window.phoneBridge = bridge
  session.set('profileUserName', 'Asha Verma')
  mask()
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  localStorage.clear()
})

test.each([
  ['iPhone', [[report, '_blank', 'location=no,EnableViewPortScale=yes']]],
  ['Android', [[report, '_system', 'location=yes']]],
  ['other', []],
] as const)('a report opens as %s phones open files, also for sharing outside the app', (agent, expected) => {
  runOn(agent)
  downloadVarnelFile(report, true)
  expect(asked).toEqual(expected)
  expect(isMasked()).toBe(false)
})

test.each([
  ['{"mobileNumber":9876543210,"emailId":"asha@qev.example"}', 'Asha Verma9876543210asha@qev.example'],
  [undefined, 'Asha Verma'],
  ['no record', 'Asha Verma'],
])('the phone app shares a report with the agent’s contact details %s', async (record, agent) => {
  runOn('other', true)
  if (record) localStorage.setItem('AgentDetails', record)
  await downloadVarnelFile(report, true)
  const message = `Dear Customer, Please find form from QEV India, Thank you,${agent}`
  expect(asked).toEqual([{ subject: 'The subject', message, files: [report] }])
  expect(isMasked()).toBe(false)
})

test('a share that fails, or that the phone can’t offer, leaves the page usable', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  window.phoneBridge = { share: () => Promise.reject(new Error('no application')) }
  await sharePdfFile(report)
  window.phoneBridge = {}
  await sharePdfFile(report)
  expect(isMasked()).toBe(false)
})

test.each([
  ['opens the file', 200, true, 1, 0],
  ['says that a pop-up was blocked', 200, false, 1, 1],
  ['shows nothing when the file can’t be had', 404, true, 0, 0],
])('a desktop %s', async (_, status, opens, windows, boxes) => {
  runOn('desktop')
  vi.spyOn(http, 'send').mockResolvedValue({ status, text: '', file: new Blob(['%PDF']) })
  const open = vi.spyOn(window, 'open').mockReturnValue(opens ? window : null)
  await downloadVarnelFile(report)
  expect(open).toHaveBeenCalledTimes(windows)
  expect(document.querySelectorAll('dialog')).toHaveLength(boxes)
  expect(isMasked()).toBe(false)
  document.querySelector('dialog')?.remove()
})
