/*
 * Sends a payment's details to a service and judges the answer by the transport, by the status in
 * the body and by the list of results. An accepted answer is cut down to six named texts. Its
 * transaction id is kept in the session before `qevchoosepaymentgatewayview` gets them.
 */
import { jsonHeader, request } from '#core/services/call'
import { textsOf } from '#core/services/textsOf'
import { kept } from '#core/session/kept'
import { router } from '#framework/router'
import { type PaymentGateway, qevchoosepaymentgatewayview } from './PaymentGateway'

interface PaymentReply {
  status: number | string
  resultInfoList: unknown
  checksum: string
  totalAmount: string
  transactionId: string
  msg: string
  sessionId: string
  callbackUrl: string
}

/** Announces a payment to the services, and gives what lets the customer choose where to pay; nothing when they refuse. */
export async function initiatePayment(body: object, address: string): Promise<PaymentGateway | undefined> {
  const reply = await request<PaymentReply>(router.way, address, {
    mask: true,
    signedIn: true,
    headers: jsonHeader,
    body,
  })
  // An empty array is truthy and refuses as well; null or a missing list passes.
  if (!reply.ok || Number(reply.body.status) !== 200 || reply.body.resultInfoList) return
  const names = ['totalAmount', 'checksum', 'transactionId', 'msg', 'sessionId', 'callbackUrl'] as const
  const { checksum, ...payment } = textsOf(reply.body, names)
  kept.set('transactionId', payment.transactionId)
  return qevchoosepaymentgatewayview({ ...payment, checkSum: checksum })
}
