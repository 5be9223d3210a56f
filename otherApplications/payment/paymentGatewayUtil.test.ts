/*
 * Feeds one canned reply per call through a stubbed `http.send`, and checks which of them
 * `initiatePayment` accepts.
 */
import { expect, test, vi } from 'vitest'
import { http } from '#framework/http'
import { initiatePayment } from './paymentGatewayUtil'

test('what the services announce can be paid, and what they refuse can not', async () => {
  const payment = {
    totalAmount: 1250,
    checksum: 'c',
    transactionId: 'T7',
    msg: 'm',
    sessionId: 's',
    callbackUrl: '',
  }
  // Only the first passes: `Number` turns its '200' into 200, and its list is null. The second
  // fails by its filled list, the third by its own 400, though both arrive with a transport status
  // of 200.
  const replies = [
    { status: '200', resultInfoList: null, ...payment },
    { status: 200, resultInfoList: [{ resultCode: '1' }], ...payment },
    { status: 400 },
  ]
  const send = vi.spyOn(http, 'send')
  for (const reply of replies) send.mockResolvedValueOnce({ status: 200, text: JSON.stringify(reply) })
  const [paid, ...refused] = [
    await initiatePayment({}, 'pay'),
    await initiatePayment({}, 'pay'),
    await initiatePayment({}, 'pay'),
  ]
  expect(paid).toMatchObject({ totalAmount: '1250', checkSum: 'c', transactionId: 'T7' })
  expect(refused).toEqual([undefined, undefined])
})
