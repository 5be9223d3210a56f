/*
 * Shows the circulars feed as a searchable screen. The list only names its address and the look of
 * a row; `FeedList` loads it once it is connected, and filters it. The screen creates the list and
 * hands it to `SearchScreen` together with the title.
 */
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { FeedList } from './FeedList'
import { feedRow } from './feedRow'
import { marketinglocale } from './marketinglocale'
import { SearchScreen } from './SearchScreen'

const text = locale.getConfigs(marketinglocale)

export const qevcircularsdataview = widget(
  'qevcircularsdataview',
  class extends FeedList {
    feed = { address: configUrl.QEV_CIRCULARS.QEV_CIRCULARS_DATA }
    template = feedRow({
      description: item => item.contentDescription,
      dated: true,
      opens: item => item.contentFile,
      shareAs: 'circular',
    })
  },
)

/** What the insurer tells its agents. */
export class QEVCircularsLanding extends SearchScreen {
  constructor() {
    super(text.QEV_CIRCULARS, qevcircularsdataview())
  }
}

export const qevcircularslanding = widget('qevcircularslanding', QEVCircularsLanding)
