import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import type { Content } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { safeAddress } from '#platform/safeAddress'
import { zv_tabpanel } from '#widgets/layout/tabs'
import { type DashboardCommon, FeedList } from './FeedList'
import { picture } from './feedRow'
import { MarketingScreen } from './MarketingScreen'
import { marketinglocale } from './marketinglocale'
import { occasions } from './occasions'
import './Greetings.css'

const text = locale.getConfigs(marketinglocale)

/** The cards, in every language: the agent knows which one the customer reads. */
export class GreetingsList extends FeedList {
  feed = {
    address: configUrl.MARKETING_POSTERS_VIDEOS.GRREETINGS,
    headers: jsonHeader,
    everyLanguage: true,
  }
  // Many cards have the same words on them.
  template = ({ contentFile, title }: DashboardCommon, at: number): Content =>
    picture(contentFile, `${title ?? ''} ${at + 1}`)
  override onItemTap = ({ contentFile }: DashboardCommon): void => {
    kept.setRecord('GreetingUrl', { greetingUrl: contentFile })
    router.redirectTo('MarketingPosters/greetingsForm')
  }
}

export const greetingslist = widget('greetingslist', GreetingsList)

/** Where the agent chooses an occasion, and a card for it. */
export class GreetingsLanding extends MarketingScreen {
  greetingsmenu = zv_tabpanel({
    cls: 'switch',
    tabs: occasions.map(({ name, type }) => ({ text: name, type })),
    // Back leads to where the agent came from, not to the other occasion.
    onChange: ({ type }) => {
      router.rename(`MarketingPosters/greetings/${type}`)
      this.showOccasion(type)
    },
  })
  cards = greetingslist()

  constructor() {
    super(text.GREETINGS_MOB)
    this.centerRegion.add(this.greetingsmenu, this.cards)
    // Who comes from elsewhere greets another customer.
    if (router.previous && !router.previous.startsWith('MarketingPosters/greetings'))
      kept.remove('typedGreeting')
    this.showOccasion()
  }

  showOccasion(type = occasions[0].type): void {
    const active = Math.max(
      0,
      occasions.findIndex(each => each.type === type),
    )
    const { name, plans } = occasions[active]
    kept.setRecord('GreetingName', { greetingName: name })
    this.greetingsmenu.set({ active })
    // A card without a picture has nothing to send.
    this.cards.filter(
      card => !!safeAddress(card.contentFile) && !!card.plans?.toLowerCase().startsWith(plans),
    )
  }
}

export const greetingslanding = widget('greetingslanding', GreetingsLanding)
