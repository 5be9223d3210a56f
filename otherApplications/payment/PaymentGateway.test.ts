/*
 * Tests the payment chooser from its list of gateways to the return address. Requests are answered
 * by a spy on `http.send`, and a made-up `phoneBridge` records the window that would open. The
 * tests then read the posted form out of that window's address, or call its stored load step as if
 * a page had arrived. `beforeEach` restores the bridge and the answers, because some tests replace
 * them.
 */
import { readFileSync } from 'node:fs'
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { paymentReturnRoute, qevchoosepaymentgatewayview } from './PaymentGateway'

/**
 * The values hold quotes, angle brackets, ampersands and a character outside ASCII, so a form that
 * escapes or encodes them wrongly fails. `&amp;` in `msg` must arrive as those five characters,
 * not as a single ampersand.
 */
const payment = {
  totalAmount: '1250.00',
  checkSum: 'a&b',
  transactionId: 'T"7',
  msg: '<T7>|"1250.00"|&amp;₹',
  sessionId: 'S1',
  callbackUrl: 'https://portal.example/return?a=1&b=2',
}

const send = vi.spyOn(http, 'send')

async function open() {
  const chooser = qevchoosepaymentgatewayview(payment)
  document.body.replaceChildren(chooser)
  // Lets the requests that start when the chooser enters the page finish, so that rows and banners
  // are there for the test.
  await new Promise(done => setTimeout(done))
  return chooser
}

/** The phone's window above the page: what it was opened with, and what it does when a page is there. */
const phoneWindow = { address: '', options: '', load: (_address: string) => {}, close: vi.fn() }

beforeEach(() => {
  location.hash = 'Pay'
  phoneWindow.close.mockClear()
  // Addresses ending in '.json' are read from the application's public folder, so the rows come
  // from the real list of gateways. Any other request gets a single banner.
  send.mockImplementation(async ({ address }) =>
    address.endsWith('.json')
      ? { status: 200, text: readFileSync(`public/Varnel/${address}`, 'utf8') }
      : { status: 200, text: '{"items":{"data":[{"title":"Banner"}]}}' },
  )
  window.phoneBridge = {
    browser: {
      open(address, _target, options = '') {
        Object.assign(phoneWindow, { address, options })
        return {
          // Keeps the chooser's callback, so a test can play a page load by calling
          // `phoneWindow.load` with an address.
          onLoad: step => {
            phoneWindow.load = step
          },
          close: phoneWindow.close,
        }
      },
    },
  }
})

test('every gateway has a row, and each pays through BillDesk', async () => {
  const chooser = await open()
  const rows = [...chooser.querySelectorAll('.darkgreybg')]
  expect(rows.map(row => row.querySelector('.SmallBlueText')?.textContent)).toEqual([
    'Bill Desk',
    'Standard',
    'Axis',
  ])
  expect(chooser.imageType).toEqual([{ title: 'Banner' }])

  // The third row is labelled 'Axis', yet its button posts to BillDesk with `msg` as the only
  // field.
  rows[2].querySelector('button')?.click()
  expect(phoneWindow.options).toBe('location=no,toolbar=no')
  expect(postedForm()).toEqual([PAYMENT_PAYNOW_BILLDESK_URL, { msg: payment.msg }])
})

test('the other gateways take the payment field by field', async () => {
  const chooser = await open()
  chooser.callPaymentGateWay('Axis')
  const [address, fields] = postedForm()
  expect(address).toBe(PAYMENT_PAYNOW_AXISBANK_URL)
  // Comparing entries instead of objects also checks the order of the fields.
  expect(Object.entries(fields)).toEqual([
    ['sessionId', 'S1'],
    ['txtCustomerID', payment.transactionId],
    ['txtTxnAmount', '1250.00'],
    ['RU', payment.callbackUrl],
    ['checkSum', 'a&b'],
  ])
})

test('the window above the page closes on the return address, and on no other', async () => {
  const chooser = await open()
  chooser.onPayNowClick()
  // Contains '#PaymentSuccess' but not 'Pelvo/' before it, so the window stays open.
  phoneWindow.load('https://gateway.example/#PaymentSuccess/0300/T7/d/t/Premium')
  expect(phoneWindow.close).not.toHaveBeenCalled()

  // Split at the slashes, '0300' is part 5 and there is no part 6. The window closes, but no route
  // is made and the hash stays '#Pay'.
  phoneWindow.load('https://portal.example/Pelvo/#PaymentSuccess/0300')
  expect([phoneWindow.close.mock.calls.length, location.hash]).toEqual([1, '#Pay'])

  // Here parts 5 to 9 are all present, from '0300' to 'Premium', and they follow 'Payment/' in the
  // route.
  phoneWindow.load('https://portal.example/Pelvo/#PaymentSuccess/0300/T7/2027-01-01/10:15/Premium')
  expect(location.hash).toBe('#Payment/0300/T7/2027-01-01/10:15/Premium')
})

test('whoever can’t be taken to the gateway reads so, and can try again', async () => {
  const chooser = await open()
  const browser = {
    open() {
      throw new Error('Broken')
    },
  }
  window.phoneBridge = { browser }
  chooser.onPayNowClick()
  // The message appears only after the failed promise has been handled, so the test has to wait
  // for it.
  await vi.waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain('Server error'))
  expect(document.querySelector('.mask')).toBeNull()
})

test('the route counts the parts of the address from its begin', () => {
  // The extra folder 'a' moves everything along by one: part 5 is now '#PaymentSuccess', and the
  // last of the five is '4'.
  expect(paymentReturnRoute('https://h/a/Pelvo/#PaymentSuccess/1/2/3/4/5')).toBe(
    'Payment/#PaymentSuccess/1/2/3/4',
  )
})

test('whoever goes back before the form has left stays on the page', async () => {
  // Without the bridge the form goes through a frame in the page, with a mask over it. Removing
  // the chooser must take both away and show no error.
  window.phoneBridge = undefined
  // The frame's page would still be on its way when this is over.
  vi.spyOn(HTMLIFrameElement.prototype, 'src', 'set').mockReturnValue()
  const chooser = await open()
  chooser.onPayNowClick()
  expect(document.querySelectorAll('iframe, .mask')).toHaveLength(2)
  chooser.remove()
  await new Promise(done => setTimeout(done))
  expect(document.querySelectorAll('iframe, .mask, dialog')).toHaveLength(0)
})

test('without a list of gateways the chooser stays empty', async () => {
  // Replaces the answers for both requests. The reply has neither gateways nor banner items, so
  // both lists must come out empty.
  send.mockResolvedValue({ status: 200, text: '{"gatewayList":null}' })
  const chooser = await open()
  expect([chooser.querySelectorAll('.darkgreybg').length, chooser.imageType]).toEqual([0, []])
})

/** The form of the page that the phone's window shows first: its address and its fields. */
function postedForm(): [string, Record<string, string>] {
  // Takes what follows the data address's prefix and decodes it as UTF-8, which brings '₹' back
  // whole. The parser then resolves the escapes, so the fields can be compared with the plain
  // payment.
  const [, text] = phoneWindow.address.split('data:text/html;base64,')
  const page = new DOMParser().parseFromString(Buffer.from(text, 'base64').toString(), 'text/html')
  const form = page.querySelector('form')
  expect(form?.getAttribute('method')).toBe('post')
  const inputs = [...page.querySelectorAll('form input[type=hidden]')]
  const fields = inputs.map(input => [input.getAttribute('name'), input.getAttribute('value')])
  return [form?.getAttribute('action') ?? '', Object.fromEntries(fields)]
}
