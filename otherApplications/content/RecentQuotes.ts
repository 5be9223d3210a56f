/*
 * Shows a panel for each of the newest saved quotes, with a ring for the percentage completed.
 * Attaching the widget starts `load`, which calls the service and then fills one container with
 * the panels, a text that there are no quotes, or a failure message whose retry runs `load` again.
 */
import mail from '@material-design-icons/svg/filled/mail.svg?raw'
import mobile from '@material-design-icons/svg/filled/smartphone.svg?raw'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { locale } from '#core/texts/locale'
import { ringColor } from '#features/ZOZCommon/landing/savedQuote'
import { qnicommonLocale } from '#features/ZOZCommon/qnicommonLocale'
import { callQuoteService, isHandled } from '#features/ZOZCommon/quoteService'
import type { SavedQuote, SavedQuotesReply } from '#features/ZOZCommon/serviceTypes'
import { html, icon } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_polarchart } from '#widgets/content/charts'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { zv_panel } from '#widgets/layout/panels'
import './RecentQuotes.css'

const text = locale.getConfigs(qnicommonLocale)

const most = 10

/** How far the agent has come with the newest quotes: those of this month, and of the last one in its first days. */
export class RecentQuotes extends Container {
  recentpolarchart = zv_container({ cls: 'recentpolarchart' })
  override items = [this.recentpolarchart]

  override connectedCallback(): void {
    super.connectedCallback()
    this.load()
  }

  async load(): Promise<void> {
    const { ok, body } = await callQuoteService<SavedQuotesReply>(this, configUrl.zoz.QNICOMMON_LANDING, {
      method: 'GET',
    })
    // Emptied only once the reply is there, so a retry replaces the earlier message instead of
    // adding below it.
    this.recentpolarchart.removeAll()
    if (ok && isHandled(body)) this.show(rowsOf(body.basicDetails))
    // A list that did not arrive is not an empty one.
    else this.say(failure(text.NETWORK_ERROR, () => void this.load()))
  }

  private show(quotes: SavedQuote[]) {
    // A date that can't be parsed gives NaN, which would upset the sorting. Zero places it in
    // 1970, so the filter drops that quote.
    const time = ({ createdDate }: SavedQuote) => Date.parse(createdDate) || 0
    const fiveDaysAgo = new Date()
    // `setDate` carries over into the month before: 3 January becomes 29 December, so December
    // counts too, while 6 January becomes 1 January and only January does.
    fiveDaysAgo.setDate(fiveDaysAgo.getDate() - 5)
    // Without a day, the date is the first of that month at local midnight.
    const start = new Date(fiveDaysAgo.getFullYear(), fiveDaysAgo.getMonth()).getTime()
    // `filter` gives a new array, so the sorting does not reorder the caller's list. Sorting must
    // come before the cut, or the ten kept would not be the newest.
    const recent = quotes
      .filter(quote => time(quote) >= start)
      .sort((one, other) => time(other) - time(one))
      .slice(0, most)
    this.recentpolarchart.add(...recent.map(panel))
    // Judged after filtering, so a reply with nothing but older quotes gives this text too.
    if (!recent.length) this.say(text.QUOTES_NOT_EXISTS)
  }

  private say(message: ReturnType<typeof failure>) {
    this.recentpolarchart.add(zv_label({ cls: 'norecentneedscls', text: message }))
  }
}

export const qnirecentquotes = widget('qnirecentquotes', RecentQuotes)

function panel(quote: SavedQuote) {
  const { quoteNumber, firstName, middleName, lastName, phonenumber, email } = quote
  // '25' gives 25 and '62.5' gives 62; a text without a leading number counts as 0.
  const percentage = Number.parseInt(quote.percentageCompleted, 10) || 0
  const name = [firstName, middleName, lastName].filter(Boolean).join(' ')
  return zv_panel({
    cls: 'polarchartcss',
    items: [
      zv_polarchart({
        title: name,
        thickness: 25,
        text: `${percentage}%`,
        rings: [{ title: name, percentage, color: ringColor(percentage), rest: '#dbe3ea' }],
      }),
      zv_label({
        text: html`<b>${quoteNumber}</b>
          <p>${name}</p>
          ${phonenumber ? html`<p>${icon(mobile)}+91 ${phonenumber}</p>` : ''}
          ${email ? html`<p>${icon(mail)}${email}</p>` : ''}`,
      }),
    ],
  })
}
