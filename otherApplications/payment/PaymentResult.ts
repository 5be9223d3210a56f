import { jsonHeader, request } from '#core/services/call'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { Container } from '#widgets/layout/containers'

export interface PaymentDetails {
  status: number | string
}

/** What the page that follows a payment is built on: it asks how the payment went. */
export abstract class PaymentResult extends Container {
  /** The payment's transaction number. */
  txNo = ''

  /** Shows the details. Runs once the service has answered. */
  abstract loadPayData(reply: Partial<PaymentDetails>, txNo: string): void

  override connectedCallback(): void {
    super.connectedCallback()
    this.loadTransDetails()
  }

  async loadTransDetails(): Promise<void> {
    if (!this.txNo) return
    const { ok, body } = await request<PaymentDetails>(
      this,
      `${SERVER_IP_ADDRESS}BFFService/customerPayment/customerPaymentDetails`,
      {
        mask: true,
        signedIn: true,
        headers: { ...jsonHeader, LOCALE: UserInfoFactory.getUserLocale() },
        body: { transactionId: this.txNo },
      },
    )
    if (ok && Number(body.status) === 200) this.loadPayData(body, this.txNo)
  }
}
