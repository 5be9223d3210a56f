/*
 * Puts a search field above a feed list and hands what is typed to the list's own `search`.
 */
import { keepTyped } from '#core/forms/keepTyped'
import { locale } from '#core/texts/locale'
import { zv_search } from '#widgets/fields/text'
import type { FeedList } from './FeedList'
import { MarketingScreen } from './MarketingScreen'
import { marketinglocale } from './marketinglocale'

const text = locale.getConfigs(marketinglocale)

/** A list under a field that searches it. */
export class SearchScreen extends MarketingScreen {
  override hasVuzaStart = true

  constructor(title: string, list: FeedList) {
    const search = zv_search({
      name: 'search',
      label: text.SEARCH,
      placeholder: text.SEARCH,
      cls: 'nolabel',
      onChange: part => list.search(part),
    })
    super(title, search, list)
    keepTyped(this.centerRegion)
    // The field is created without a value, so one found here comes from `keepTyped`, and the list
    // has to be searched for it.
    if (search.value) list.search(search.value)
  }
}
