import { goToStart } from '#core/pages/goBack'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { zv_titlebar } from '#widgets/layout/titlebar'

const text = locale.getConfigs({
  IN_En: {
    TITLE: 'Payment',
    BACK: 'You are back from the payment page.',
    NUMBER: 'Your transaction number:',
  },
  IN_Hi: {
    TITLE: 'भुगतान',
    BACK: 'आप भुगतान पेज से वापस आ गए हैं।',
    NUMBER: 'आपका लेनदेन नंबर:',
  },
})

/**
 * Where a payment gateway sends a browser back to. It doesn't say how the payment went: an address is no proof, and
 * the page that opened the gateway asks the services.
 */
export class PaymentReturn extends Container {
  transNo = ''
  private message = zv_label()

  override items = [
    zv_titlebar({ title: text.TITLE }),
    zv_container({
      cls: 'region',
      items: [this.message, zv_button({ text: words.HOME, cls: 'main', handler: goToStart })],
    }),
  ]

  override draw(): void {
    this.message.set({ text: html`<p>${text.BACK}</p><p>${text.NUMBER} <b>${this.transNo}</b></p>` })
  }
}

export const paymentreturn = widget('paymentreturn', PaymentReturn)
