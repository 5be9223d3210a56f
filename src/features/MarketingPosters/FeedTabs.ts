import { widget } from '#framework/widget'
import { TabPanel } from '#widgets/layout/tabs'

/** Lists of which one shows. Whoever comes back, or loads the page anew, finds the one that was left. */
export class FeedTabs extends TabPanel {
  override active = history.state?.tab ?? 0
  override onChange = (): void => history.replaceState({ ...history.state, tab: this.active }, '')
}

export const feedtabs = widget('feedtabs', FeedTabs)
