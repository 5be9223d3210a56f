/*
 * Lists the saved quotes and leads on from them: to a new quote, to a saved one, or to the
 * application form. The list is either complete or narrowed by a search, and both ways end in the
 * same method, which sorts and counts. The search in force is kept in the session, so that it can
 * be repeated when somebody returns from a quote. Building the screen clears the records of the
 * current quote, so nothing may count on them afterwards.
 */
import add from '@material-design-icons/svg/filled/add.svg?raw'
import chart from '@material-design-icons/svg/filled/bar_chart.svg?raw'
import close from '@material-design-icons/svg/filled/close.svg?raw'
import search from '@material-design-icons/svg/filled/search.svg?raw'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { lastIsSaved } from '#core/services/saves'
import { zvbase64 } from '#core/services/zvbase64'
import { kept } from '#core/session/kept'
import { found } from '#core/texts/found'
import { locale } from '#core/texts/locale'
import { html, icon } from '#framework/markup'
import { router } from '#framework/router'
import { announce } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { zv_dataview } from '#widgets/content/lists'
import { zv_container } from '#widgets/layout/containers'
import { landingHeader } from '../Header'
import { QuoteScreen } from '../QuoteScreen'
import { qnicommonLocale } from '../qnicommonLocale'
import { addressPart, callQuoteService, isHandled, quoteRoute, say } from '../quoteService'
import { recordNames, records } from '../records'
import type { SavedQuote } from '../serviceTypes'
import { landingLocale } from './landingLocale'
import { qnisearchwindow, type Search } from './SearchWindow'
import { savedQuote } from './savedQuote'
import './Landing.css'

const text = locale.getConfigs(qnicommonLocale)
const own = locale.getConfigs(landingLocale)

/** The saved quotes, newest first. To come here ends the quote that was under way. */
export class Landing extends QuoteScreen {
  override next = 'zoz/basicinfo'

  count = zv_label({ cls: 'count' })
  qnilandingdataview = zv_dataview<SavedQuote>({
    template: quote =>
      savedQuote(quote, {
        // With a number the same screen opens a saved quote; the button for a new one goes there
        // without.
        open: quoteNumber => router.redirectTo(quoteRoute('zoz/basicinfo', quoteNumber)),
        buy: quoteNumber => void this.buy(quoteNumber),
      }),
  })
  search = qnisearchwindow({
    onFound: (quotes, search) => this.narrow(quotes, search),
    onReset: () => void this.showAll(),
  })
  /** What the list is narrowed to. A tap shows all quotes again. */
  narrowed = zv_button({
    icon: close,
    tooltip: own.SHOW_ALL,
    cls: 'narrowed second',
    hidden: true,
    handler: () => void this.showAll(),
  })

  override content = [
    zv_container({
      cls: 'listhead',
      items: [
        zv_label({ text: html`<h2>${icon(chart)}${text.EXISTING_QUOTES}</h2>` }),
        this.count,
        zv_button({ icon: search, tooltip: own.SEARCH, cls: 'round', handler: () => this.search.open() }),
      ],
    }),
    this.narrowed,
    this.qnilandingdataview,
  ]
  override buttons = [
    zv_button({
      icon: add,
      text: own.NEW,
      cls: 'main',
      handler: () => router.redirectTo('zoz/basicinfo'),
    }),
  ]

  constructor() {
    super()
    records.clear(...recordNames)
    // Whoever comes back from a quote finds the list as it was.
    if (router.previous && !router.previous.startsWith('zoz/')) kept.remove('quoteSearch')
  }

  protected override bars(): Node[] {
    return [landingHeader(), this.search]
  }

  override async load(): Promise<void> {
    // Waits for a save that is still under way, so that the list is asked for after it. The result
    // is not looked at: the list is wanted either way.
    await lastIsSaved(this)
    const search = kept.getRecord('quoteSearch') as Search | undefined
    // A kept search is repeated first. If it yields nothing truthy, the whole list is loaded
    // instead, which also forgets that search.
    if (!search || !(await this.search.find(search))) await this.showAll()
  }

  private async showAll() {
    // Forgotten before the request, so that the search doesn't return on the next visit even if
    // this request fails.
    kept.remove('quoteSearch')
    this.narrowed.hidden = true
    const { ok, body } = await this.search.quotes(configUrl.zoz.QNICOMMON_LANDING, { method: 'GET' })
    // A list that did not arrive, or was refused, is not an empty one.
    const isList = ok && isHandled(body)
    // Takes the place of the text for an empty list and lets the user try again, which runs this
    // method anew.
    const missing = failure(text.NETWORK_ERROR, () => void this.showAll())
    this.qnilandingdataview.set({ emptyText: isList ? text.QUOTES_NOT_EXISTS : missing })
    // Runs for a failed reply too, which clears rows left from before and makes room for the
    // message.
    this.show(rowsOf(body.basicDetails, ['quoteNumber']))
    // After a failure the count would read 0, as if there were no quotes, so it is hidden.
    this.count.set({ hidden: !isList })
  }

  private narrow(quotes: SavedQuote[], search: Search) {
    // Kept only once quotes have come back, so that load can repeat this search.
    kept.setRecord('quoteSearch', search)
    const { displayvalue } = text.SearchCriteriaForZOZ.find(({ value }) => value === search.criteria) ?? {}
    // A search by date has two values and shows them as a span; any other shows what was typed,
    // such as Asha after the criterion's caption.
    const value = search.criteria === 'Date' ? `${search.fromDate} – ${search.toDate}` : search.criteriaValue
    this.narrowed.set({ text: `${displayvalue}: ${value}`, hidden: false })
    this.show(quotes)
    announce(found(quotes.length))
  }

  private show(quotes: SavedQuote[]) {
    // A date that is missing or can't be parsed gives NaN, which would upset the sorting; as 0 it
    // puts the quote after those dated since 1970.
    const time = ({ createdDate }: SavedQuote) => Date.parse(createdDate) || 0
    // Sorts a copy, so the caller's array keeps its order. Quotes of the same time stay in the
    // order in which they came.
    this.qnilandingdataview.set({ rows: [...quotes].sort((one, other) => time(other) - time(one)) })
    this.count.set({ text: quotes.length })
  }

  /** Hands a finished quote over to the application form. */
  private async buy(quoteNumber: string) {
    const { ok, body } = await callQuoteService<{ applicationNumber: string }>(
      this,
      configUrl.zoz.ZOZ_TO_EAPP_INTEGRATION + addressPart(quoteNumber),
      { method: 'GET', mask: true },
    )
    // Without an application number there is nothing to open, so even a successful reply ends here
    // with a message.
    if (!ok || !body.applicationNumber) return void say(text.GRID_EMPTY_TEXT)
    // Adds to what the record already holds. The address of this list goes along as the way back,
    // so it must be read before the redirect.
    records.EAPP_ZOZ = { ...records.EAPP_ZOZ, backURL: location.href, fromZOZ: true }
    records.save('EAPP_ZOZ')
    router.redirectTo(`eapp/plandetailsend/${zvbase64.checkAndEncode(body.applicationNumber)}`)
  }
}

export const qnilanding = widget('qnilanding', Landing)
