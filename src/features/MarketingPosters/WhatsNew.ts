import newspaper from '@material-design-icons/svg/filled/newspaper.svg?raw'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { safeAddress } from '#platform/safeAddress'
import { FeedList } from './FeedList'
import { feedRow } from './feedRow'
import { marketinglocale } from './marketinglocale'
import { SearchScreen } from './SearchScreen'

const text = locale.getConfigs(marketinglocale)

export const whatsnewdataview = widget(
  'whatsnewdataview',
  class extends FeedList {
    feed = { address: configUrl.WHATS_NEW.WHATS_NEW_DISPLAY }
    template = feedRow({
      icon: newspaper,
      description: ({ link, contentDescription = '' }) =>
        safeAddress(link) && contentDescription
          ? `${beginning(contentDescription)}.....`
          : contentDescription,
      opens: item => item.link,
      button: text.READ_MORE,
    })
  },
)

/** The first 200 characters of a marked-up text, without a tag or character reference that they cut in two. */
const beginning = (markup: string) =>
  markup.length > 200 ? markup.slice(0, 200).replace(/<[^>]*$|&#?\w*$/, '') : markup

/** News of the insurer, with the way to the full articles. */
export class WhatsNewLanding extends SearchScreen {
  constructor() {
    super(text.WHATS_NEW, whatsnewdataview())
  }
}

export const whatsnewlanding = widget('whatsnewlanding', WhatsNewLanding)
