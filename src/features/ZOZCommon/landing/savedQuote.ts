/*
 * Draws one saved quote as a card with its name, number, date and progress, and with a phone link,
 * a buy button and a mail address where they apply. It keeps no state: a tap on the name or on the
 * button passes the quote number to the handler that the caller gave.
 */
import mail from '@material-design-icons/svg/filled/mail.svg?raw'
import mobile from '@material-design-icons/svg/filled/smartphone.svg?raw'
import { formatDateTimeToDate } from '#core/formats/dates'
import { locale } from '#core/texts/locale'
import { opener } from '#framework/Dataview'
import { type Content, html, icon } from '#framework/markup'
import { zv_button } from '#widgets/content/button'
import { planOf } from '../plans'
import type { SavedQuote } from '../serviceTypes'
import { landingLocale } from './landingLocale'

const text = locale.getConfigs(landingLocale)

/** The colour of a ring that is closed this far. */
export const ringColor = (percentage: number): string =>
  percentage > 70 ? '#7ce00f' : percentage > 40 ? '#f8e81c' : '#e5290f'

interface Handlers {
  open: (quoteNumber: string) => void
  buy: (quoteNumber: string) => void
}

/** A card of the list of saved quotes. Only what is finished can be bought, and not every plan can. */
export function savedQuote(quote: SavedQuote, { open, buy }: Handlers): Content {
  const { quoteNumber, phonenumber, email, createdDate, planCode } = quote
  // Reads the leading digits, so "72.9" becomes 72. A missing or unreadable value becomes 0 and
  // gets the red ring.
  const percentage = Number.parseInt(quote.percentageCompleted, 10) || 0
  // Empty parts drop out before joining, so "Asha", "" and "Rao" give "Asha Rao" with one blank.
  // Without any name, the quote number takes its place.
  const name = [quote.firstName, quote.middleName, quote.lastName].filter(Boolean).join(' ')
  const phone = `+91${phonenumber}`
  // A quote without a plan code falls back to the common plan, which isn't `exitOnly`, so it can
  // be bought once it is complete.
  const canBuy = percentage === 100 && !planOf(planCode ?? '').exitOnly
  const which = html`${text.BUY}<span class="unseen"> ${name || quoteNumber}</span>`
  return html`<article class="qnilandingdataitem">
    <h3>${opener(name || quoteNumber, () => open(quoteNumber))}</h3>
    <p>${quoteNumber}</p>
    <p>${text.DATE}${formatDateTimeToDate(createdDate)}</p>
    <span class="donut" style="--done: ${percentage}; --ring: ${ringColor(percentage)}">${percentage}%</span>
    ${phonenumber ? html`<a href="tel:${phone.replace(/[^\d+]/g, '')}">${icon(mobile)}${phone}</a>` : ''}
    ${canBuy ? zv_button({ text: which, cls: 'main', handler: () => buy(quoteNumber) }) : ''}
    ${email ? html`<span class="mail">${icon(mail)}${email}</span>` : ''}
  </article>`
}
