import { chosenHere, keepChosen } from '#core/pages/place'
import { widget } from '#framework/widget'
import { TabPanel } from '#widgets/layout/tabs'

/** Lists of which one shows. Whoever comes back, or loads the page anew, finds the one that was left. */
export class FeedTabs extends TabPanel {
  override active = chosenHere<number>() ?? 0
  override onChange = (): void => keepChosen(this.active)
}

export const feedtabs = widget('feedtabs', FeedTabs)
