import { loadFeed } from '#core/content/contentFeed'
import { constants } from '#core/texts/constants'
import { found } from '#core/texts/found'
import { locale } from '#core/texts/locale'
import { searchable } from '#core/texts/searchable'
import { showBusy } from '#framework/busy'
import type { Content } from '#framework/markup'
import { announce } from '#framework/toast'
import { failure } from '#widgets/content/failure'
import { Dataview } from '#widgets/content/lists'
import { marketinglocale } from './marketinglocale'
import './FeedList.css'

const text = locale.getConfigs(marketinglocale)

/** An item of the marketing feeds. The content service may leave any member out. */
export type DashboardCommon = {
  readonly [member in
    | 'title'
    | 'contentDescription'
    | 'contentFile'
    | 'files'
    | 'images'
    | 'link'
    | 'isNew'
    | 'createdAt'
    | 'langCode'
    | 'plans'
    | 'headline'
    | 'body']?: string
}

interface Feed {
  address: string
  headers?: Record<string, string>
  /** The application that asks, where the content service keeps the feed for another one. */
  channel?: string
  /** Whether only signed-in users get it. */
  signedIn?: boolean
  everyLanguage?: boolean
}

/**
 * A list that the content service keeps. To add one: extend it with the feed and what a row looks like, and name its
 * widget type. `Circulars.ts` is a good example.
 */
export abstract class FeedList extends Dataview<DashboardCommon> {
  abstract feed: Feed
  abstract override template: (item: DashboardCommon, at: number) => Content
  /** What is said when there is nothing in it. */
  noneText = text.NO_RECORDS_FOUND

  /** None before the feed has arrived. */
  #items?: readonly DashboardCommon[]
  #words = new Map<DashboardCommon, string>()
  #keep = (_item: DashboardCommon) => true

  constructor() {
    super()
    this.classList.add('feedlist')
  }

  override connectedCallback(): void {
    super.connectedCallback()
    if (!this.#items && !this.ariaBusy) this.load()
  }

  async load(): Promise<void> {
    showBusy(this, true)
    const items = await loadFeed<DashboardCommon>(this, this.feed.address, this.feed)
    showBusy(this, false)
    // A list that did not arrive is not an empty one.
    this.emptyText = items ? this.noneText : this.#failure()
    this.#items = items && this.receive(items)
    this.rows = this.#items?.filter(this.#keep) ?? []
    this.draw()
  }

  /** Chooses what to show of a feed that has arrived. */
  protected receive(items: DashboardCommon[]): readonly DashboardCommon[] {
    return items
  }

  #failure = () =>
    failure(locale.getConfigs(constants).CommonForApps.ID_NETWORK_FAILURE_MESSAGE, () => void this.load())

  /** Shows only some of the items, also of those that are still on their way. */
  filter(keep = this.#keep): void {
    this.#keep = keep
    if (!this.#items) return
    this.rows = this.#items.filter(keep)
    this.draw()
  }

  /** Shows only the items that have this in what can be read of their title or description. */
  search(part: string): void {
    const wanted = searchable(part)
    this.filter(item => this.#readable(item).includes(wanted))
    if (this.#items) announce(found(this.rows.length))
  }

  /** An item's words as a search compares them, without its markup. Each is worked out once. */
  #readable(item: DashboardCommon): string {
    const { title = '', contentDescription = '' } = item
    const known = this.#words.get(item) ?? searchable(`${title}\n${textOf(contentDescription)}`)
    this.#words.set(item, known)
    return known
  }
}

/** What is left of a marked-up text for the eye. Such a document runs and fetches nothing. */
const textOf = (markup: string): string =>
  new DOMParser().parseFromString(markup, 'text/html').body.textContent ?? ''
