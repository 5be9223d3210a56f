/*
 * Draws one item for each claim that falls due: the policy with its figures, the type of claim,
 * and the customer's phone number and mail address. The labels are made once, empty, and
 * updateRecord fills them from a claim. A button beside them opens a small menu with links for
 * writing to the customer, built from the item's record when it is first tapped.
 */
import mail from '@material-design-icons/svg/filled/mail.svg?raw'
import more from '@material-design-icons/svg/filled/more_vert.svg?raw'
import call from '@material-design-icons/svg/filled/phone.svg?raw'
import { locale } from '#core/texts/locale'
import { word } from '#core/texts/serviceWords'
import type { Button } from '#framework/Button'
import { html, icon } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { DataItem, Dataview } from '#widgets/content/lists'
import { zv_container } from '#widgets/layout/containers'
import { Popup } from '#widgets/layout/overlays'
import { agentdashboardlocale } from './agentdashboardlocale'
import { dialled } from './formats'
import './ClaimAlerts.css'
import type { ClaimAlert } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

/** Ways to reach the customer whose claim falls due. */
const claimalertsmenu = widget('claimalertsmenu', class ClaimAlertsMenu extends Popup {})

/**
 * Each link appears only if the claim has what it needs. Encoding keeps signs such as ? or & in
 * the mail address from being read as parts of the link; it also turns @ into %40, which is then
 * put back.
 */
const waysTo = ({ emailId, mobileNumber }: ClaimAlert) =>
  zv_label({
    text: html`${emailId && html`<a href="mailto:${encodeURIComponent(emailId).replace('%40', '@')}">${text.EMAIL}</a>`}
      ${mobileNumber && html`<a href="sms:${dialled(mobileNumber)}">SMS</a>`}`,
  })

/** A claim that falls due, and its customer. */
export class ClaimAlertsDataItem extends DataItem<ClaimAlert> {
  textref = zv_label()
  claimtyperef = zv_label()
  phoneref = zv_label({ cls: 'call' })
  mailref = zv_label({ cls: 'mail' })
  ellipsis = zv_button({
    icon: more,
    tooltip: `${text.EMAIL}, SMS`,
    handler: button => this.onEllipsisTap(button),
  })
  /**
   * Undefined until the first tap on the ellipsis.
   */
  menu?: Popup

  /**
   * Fields are set from top to bottom, so the labels and the button used here have to be declared
   * above.
   */
  override items = [
    zv_container({
      cls: 'claim',
      items: [
        this.textref,
        this.claimtyperef,
        zv_container({ cls: 'row', items: [this.phoneref, this.mailref] }),
      ],
    }),
    this.ellipsis,
  ]

  override updateRecord(alert: ClaimAlert): void {
    const { policyNumber, sumAssured, premium, claimType, mobileNumber, emailId } = alert
    // A line may break behind a figure, never before it.
    this.textref.set({
      text: html`${text.ALERT_POLICY}\u00a0<b>${policyNumber}</b>\u00a0<wbr>${text.ALERT_SUM_ASSURED}\u00a0<b>${sumAssured}</b>\u00a0<wbr>${text.Premium}\u00a0<b>${premium}</b>`,
    })
    // A missing type makes the whole text empty, so that no caption stands without a value. The
    // phone and mail labels below work the same way.
    this.claimtyperef.set({ text: claimType && html`${text.CLAIM_TYPE}:\u00a0<b>${word(claimType)}</b>` })
    this.phoneref.set({
      text:
        mobileNumber && html`<a href="tel:${dialled(mobileNumber)}">${icon(call)}\u00a0${mobileNumber}</a>`,
    })
    // Plain text, unlike the phone number, which is a link itself: the link for writing a mail is
    // in the menu.
    this.mailref.set({ text: emailId && html`${icon(mail)}\u00a0${emailId}` })
    // The spoken text carries the policy number, since the buttons of all items would otherwise
    // sound the same. With neither a number nor a mail address the menu would be empty, so its
    // button is hidden.
    this.ellipsis.set({
      spoken: `${text.EMAIL}, SMS: ${text.ALERT_POLICY} ${policyNumber}`,
      hidden: !mobileNumber && !emailId,
    })
  }

  onEllipsisTap(button: Button): void {
    this.menu ??= claimalertsmenu({ items: [waysTo(this.record)] })
    this.menu.showBy(button)
  }
}

const claimalertsdataitem = widget('claimalertsdataitem', ClaimAlertsDataItem)

export class ClaimAlertsDataView extends Dataview<ClaimAlert> {
  override itemType = claimalertsdataitem
}

export const claimalertsdataview = widget('claimalertsdataview', ClaimAlertsDataView)
