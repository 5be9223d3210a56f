import forward from '@material-design-icons/svg/filled/arrow_forward.svg?raw'
import card from '@material-design-icons/svg/filled/credit_card.svg?raw'
import { type ContentFeedReply, itemsOf } from '#core/content/contentFeed'
import { covered } from '#core/pages/mask'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { serverError } from '#core/services/offLineAccess'
import { rowsOf } from '#core/services/rowsOf'
import { leaving } from '#core/services/saves'
import { locale } from '#core/texts/locale'
import { html, icon } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import type { PhoneWindow } from '#platform/phone'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { dataFile } from '../portalFile'
import { ostrelLocale } from '../texts/tables'
import { postForm } from './postForm'
import './PaymentGateway.css'

interface GatewayListEntry {
  gatewayName: string
  gatewayDescription: string
}

const text = locale.getConfigs(ostrelLocale)

const cardFields = (payment: PaymentGateway) => ({
  sessionId: payment.sessionId,
  txtCustomerID: payment.transactionId,
  txtTxnAmount: payment.totalAmount,
  RU: payment.callbackUrl,
  checkSum: payment.checkSum,
})

/** Where each gateway takes its form, and what stands in it. */
const gateways = {
  BillDesk: { address: PAYMENT_PAYNOW_BILLDESK_URL, fields: ({ msg }: PaymentGateway) => ({ msg }) },
  SC: { address: PAYMENT_PAYNOW_STANDERDCHART_URL, fields: cardFields },
  Axis: { address: PAYMENT_PAYNOW_AXISBANK_URL, fields: cardFields },
}

/**
 * Lets a customer choose where to pay, and goes there. Whoever shows it gives it the payment, as the payment
 * service described it.
 */
export class PaymentGateway extends Container {
  totalAmount = ''
  checkSum = ''
  transactionId = ''
  msg = ''
  sessionId = ''
  callbackUrl = ''

  /** The banners that the content service has for customers. */
  imageType: unknown[] = []
  choosePaymentPanelRef = zv_container()
  override items = [this.choosePaymentPanelRef]

  override connectedCallback(): void {
    super.connectedCallback()
    this.onloadTableImage()
    this.loadGatewayList()
  }

  async onloadTableImage(): Promise<void> {
    const { body } = await request<ContentFeedReply<unknown>>(
      this,
      `${configUrl.FORMS_AND_BROUCHERS.IMAGES_BANNER}/CustomerApp`,
      { method: 'GET', headers: {}, mask: true },
    )
    this.imageType = itemsOf(body)
  }

  async loadGatewayList(): Promise<void> {
    const { body } = await request<{ gatewayList: GatewayListEntry[] }>(this, dataFile('gatewayList'), {
      method: 'GET',
      headers: {},
      mask: true,
    })
    this.choosePaymentPanelRef.add(...rowsOf(body.gatewayList).map(gatewayRow))
  }

  /** Every row pays through the same gateway. */
  onPayNowClick(): void {
    this.callPaymentGateWay('BillDesk')
  }

  callPaymentGateWay(code: keyof typeof gateways): void {
    const { address, fields } = gateways[code]
    const gateway = postForm(this, address, fields(this))
    if ('onLoad' in gateway) return gateway.onLoad(loaded => returnFrom(gateway, loaded))
    // Who comes back with the browser's own button finds the page as it was left.
    covered(this, gateway.then(leaving)).catch(serverError)
  }
}

export const qevchoosepaymentgatewayview = widget('qevchoosepaymentgatewayview', PaymentGateway)

const gatewayRow = ({ gatewayName, gatewayDescription }: GatewayListEntry) =>
  zv_container({
    cls: 'darkgreybg',
    items: [
      zv_label({ cls: 'SmallBlueText', text: gatewayName }),
      zv_label({
        cls: 'methods',
        text: html`<span class="qevGateWayImage">${icon(card)}</span>
          <small>${text.ID_CHOOSEPAYMENTGATEWAY_BILLDESKBOTTOMTEXT}${gatewayDescription}</small>`,
      }),
      zv_button({
        text: text.PAYPREMIUM_TOPUP_PAYNOW,
        icon: forward,
        tooltip: gatewayName,
        cls: 'second',
        handler: 'onPayNowClick',
      }),
    ],
  })

/** The phone app's window has loaded a page: the gateway's return address closes it. */
function returnFrom(gateway: PhoneWindow, loaded: string) {
  if (!loaded.includes('Pelvo/#PaymentSuccess')) return
  gateway.close()
  const route = paymentReturnRoute(loaded)
  if (route) router.redirectTo(route)
}

/** The route that a gateway's return address stands for: the five parts after the page's name. */
export function paymentReturnRoute(address: string): string | undefined {
  const parts = address.split('/').slice(5, 10)
  return parts[0] && parts[1] ? `Payment/${parts.join('/')}` : undefined
}
