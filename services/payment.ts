import { randomInt } from 'node:crypto'
import { z } from 'zod'
import { type Contract, filled, json, plain, signedIn } from './contract'
import { type Endpoint, Refused } from './server'

/**
 * The payment gateways, in their own place: each takes the form that a customer arrives with, and sends the
 * customer back. What is called `msg` here is the transaction, the amount and the return address, joined by "|".
 */

/** What was paid, by the number that the gateway gave it. */
const payments = new Map<string, { transaction: string; amount: string; gateway: string }>()

const escaped = (text: string) => text.replace(/[&<>"]/g, each => `&#${each.charCodeAt(0)};`)

const gateway =
  (name: string): Endpoint =>
  ({ body }) => {
    const [transaction, amount, returnAddress] = body.msg
      ? String(body.msg).split('|')
      : [body.txtCustomerID, body.txtTxnAmount, body.RU].map(String)
    if (!/^https?:/.test(returnAddress)) return new Refused(400, 'This form names no address to return to.')
    const number = String(randomInt(1e8, 1e9))
    payments.set(number, { transaction, amount, gateway: name })
    const [date, time] = new Date().toISOString().split(/[T.]/)
    const outcome = (code: string) => escaped([returnAddress, code, number, date, time, 'Premium'].join('/'))
    return `<!doctype html>
      <meta charset="utf-8">
      <meta name="viewport" content="width=device-width">
      <title>${name}</title>
      <body style="font: 18px/2 system-ui; max-width: 24em; margin: 2em auto; padding: 0 1em">
        <h1>${name}</h1>
        <p>A page in the gateway's place, for development. No money moves.</p>
        <p>${escaped(transaction)}: <b>${escaped(amount)}</b></p>
        <p><a href="${outcome('0300')}">Pay</a> &emsp; <a href="${outcome('0399')}">Cancel</a></p>`
  }

export const paymentEndpoints: Record<string, Endpoint> = {
  'gateways/billdesk': gateway('BillDesk'),
  'gateways/standardchartered': gateway('Standard Chartered'),
  'gateways/axisbank': gateway('Axis Bank'),
  'BFFService/sales/dashboard/images-banners/': () => ({ totalrecords: 0, items: { data: [] } }),
  'BFFService/customerPayment/customerPaymentDetails': ({ body }) => {
    const payment = payments.get(String(body.transactionId))
    return payment ? { status: 200, ...payment } : { status: 404 }
  },
}

export const paymentContracts: Record<string, Contract> = {
  'BFFService/customerPayment/customerPaymentDetails': {
    headers: { ...signedIn, ...json, locale: plain.locale },
    body: z.strictObject({ transactionId: filled }),
  },
}
