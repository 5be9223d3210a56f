/*
 * Offers posters and videos for sending, as two feed lists that share the row layout of `feedRow`.
 * The lists supply an address and a row description; fetching is left to `FeedList`. They appear
 * together as tabs, under either of two titles, while the posters can also stand on a screen
 * without tabs.
 */
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { safeAddress } from '#platform/safeAddress'
import { zv_video } from '#widgets/content/media'
import { FeedList } from './FeedList'
import { FeedTabs } from './FeedTabs'
import { feedRow, picture } from './feedRow'
import { MarketingScreen } from './MarketingScreen'
import { marketinglocale } from './marketinglocale'

const text = locale.getConfigs(marketinglocale)

export const postersdataview = widget(
  'postersdataview',
  class extends FeedList {
    feed = { address: configUrl.MARKETING_POSTERS_VIDEOS.POSTERS }
    template = feedRow({
      // The badge depends on the text 'true', not on a truthy value, so an `isNew` of 'false'
      // shows none.
      figure: item =>
        html`${picture(item.contentFile)}${item.isNew === 'true' ? html`<span class="new">${text.NEW}</span>` : ''}`,
      description: item => item.contentDescription,
      // `feedRow` leaves out the button where `safeAddress` gives nothing for this address, so an
      // item without a file still gets its picture and title.
      opens: item => item.contentFile,
      shareAs: 'poster',
    })
  },
)

export const videodataview = widget(
  'videodataview',
  class extends FeedList {
    feed = { address: configUrl.MARKETING_POSTERS_VIDEOS.VIDEOS }
    template = feedRow({
      figure: item => zv_video({ src: safeAddress(item.contentFile) }),
      description: item => item.contentDescription,
      opens: item => item.contentFile,
      shareAs: 'video',
    })
  },
)

export const posterstabpanel = widget(
  'posterstabpanel',
  class extends FeedTabs {
    /**
     * Both lists are created along with the panel, so every panel has its own pair.
     */
    override tabs = [
      { text: text.POSTERS_MOB, page: postersdataview() },
      { text: text.VIDEOS_MOB, page: videodataview() },
    ]
  },
)

/** Posters and videos that the agent sends to customers. */
export class MarketingLanding extends MarketingScreen {
  constructor() {
    super(text.MARKETING_POSTERS, posterstabpanel({ cls: 'switch' }))
  }
}

export const marketinglanding = widget('marketinglanding', MarketingLanding)

/** The same under the name that the marketing menu gives it. */
export function postersAndVideos(): MarketingLanding {
  // The constructor has already set the usual title; setting it again here replaces it and leaves
  // the tabs as they are.
  const page = marketinglanding()
  page.qnititlebar.set({ title: text.MARKETING_POSTERS_WEB })
  return page
}

/** The posters alone. */
export class PostersDisplay extends MarketingScreen {
  constructor() {
    super(text.MARKETING_POSTERS, postersdataview())
  }
}

export const postersdisplay = widget('postersdisplay', PostersDisplay)
