/*
 * Fills an otherwise bare page with one of two views, chosen by the address: the choice of
 * gateways, or the result of a payment once the gateway has returned.
 */
import '../src/app/Varnel/theme.css'
import { kept } from '#core/session/kept'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { qevchoosepaymentgatewayview } from '../otherApplications/payment/PaymentGateway'
import { type PaymentDetails, PaymentResult } from '../otherApplications/payment/PaymentResult'

// Customers pay when they have signed in.
kept.set('securityInfo', 'token')

/** A premium to pay, and the page that the gateway returns to. */
const result = widget(
  'paymentresult',
  class extends PaymentResult {
    loadPayData(reply: Partial<PaymentDetails & { transaction: string; amount: string }>, txNo: string) {
      this.add(zv_label({ text: html`${reply.transaction} is paid: ${reply.amount}, number ${txNo}` }))
    }
  },
)

/**
 * Without a hash the first piece is empty, which means that nobody has returned yet. Otherwise the
 * third piece is the payment's number.
 */
const [returned, , txNo] = location.hash.split('/')
if (returned) document.body.append(result({ txNo }))
else
  document.body.append(
    qevchoosepaymentgatewayview({ msg: `Premium 7|1250.00|${location.href}#PaymentSuccess` }),
  )
