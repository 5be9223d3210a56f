import './CommonTab.css'
import archive from '@material-design-icons/svg/filled/archive.svg?raw'
import chart from '@material-design-icons/svg/filled/assessment.svg?raw'
import done from '@material-design-icons/svg/filled/done.svg?raw'
import money from '@material-design-icons/svg/filled/payments.svg?raw'
import person from '@material-design-icons/svg/filled/person.svg?raw'
import { currencyFormat } from '#core/formats/amounts'
import { locale } from '#core/texts/locale'
import { Component } from '#framework/Component'
import { html, icon, nothing, render } from '#framework/markup'
import { widget } from '#framework/widget'
import { qnicommonLocale } from './qnicommonLocale'
import { completedAge } from './quoteAge'
import { isGuest } from './quotepage/waysOn'
import { records } from './records'

const text = locale.getConfigs(qnicommonLocale)

const compares = () => records.QNIQUOTE?.quoteActivity === 'compareQuote'

export type Step = 'basicInfo' | 'selectProduct' | 'quote' | 'illustration'

/** The steps of a quote, each with what was answered in it. */
const steps: { name: Step; caption: string; icon: string; answer?: (now?: Step) => string | undefined }[] = [
  {
    name: 'basicInfo',
    caption: text.BASIC_DETAILS,
    icon: person,
    answer: () => records.QNIQUOTE && `${records.QNIQUOTE.userInfo.firstName}, ${completedAge()}`,
  },
  {
    name: 'selectProduct',
    caption: text.SELECT_PRODUCT,
    icon: archive,
    answer: now => {
      const { productName, products } = records.QUOTEREQ ?? {}
      // Only one of the plans that are compared is illustrated.
      const isOneOf = compares() && now !== 'illustration'
      return products && isOneOf ? `${products.length} ${text.PLANS}` : productName
    },
  },
  {
    name: 'quote',
    caption: text.QUOTE_SMALL,
    icon: money,
    answer: () =>
      records.QUOTEREQ?.totalPremium ? currencyFormat(records.QUOTEREQ.totalPremium) : undefined,
  },
  { name: 'illustration', caption: text.ILLUSTRATION, icon: chart },
]

/** Shows how far the quote is, and what has been agreed on so far. It leads nowhere. */
export class CommonTab extends Component {
  override itemId = 'commontab'
  /** The screen's own step; none for a screen that is no step, such as a plan's page. */
  step?: Step
  /** Whether the plan can be illustrated. Whoever may only look at prices compares plans without it. */
  illustrates = !(isGuest() && compares())

  override draw(): void {
    const now = steps.findIndex(({ name }) => name === this.step)
    const shown = steps.filter(({ name }) => this.illustrates || name !== 'illustration')
    render(
      html`<ol>${shown.map((step, at) => {
        const isDone = at < now
        return html`<li class=${isDone ? 'done' : ''} aria-current=${at === now ? 'step' : nothing}>
          ${icon(isDone ? done : step.icon)}<span>${step.caption}</span>${isDone ? html`<b>${step.answer?.(this.step)}</b>` : ''}
        </li>`
      })}</ol>`,
      this,
    )
  }
}

export const commontab = widget('commontab', CommonTab)
