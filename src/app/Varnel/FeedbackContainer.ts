/*
 * Builds the feedback page from a title bar with a back arrow and the feedback form, and registers
 * it as a widget.
 */
import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import { words } from '#core/texts/words'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_feedbackform } from '#widgets/feedback/FeedbackForm'
import { Container } from '#widgets/layout/containers'
import { zv_titlebar } from '#widgets/layout/titlebar'

/** What an agent sees last: asks how the portal was. */
export class FeedbackContainer extends Container {
  /**
   * The arrow names its handler, and this class has no such method: `Main` answers the tap with
   * `goBack`.
   */
  override items = [
    zv_titlebar({
      title: words.FEEDBACK,
      items: [zv_button({ icon: back, tooltip: words.BACK, handler: 'onFeedbackTapBack' })],
    }),
    zv_feedbackform({ questionObj: false, sliderObj: false }),
  ]
}

export const feedbackcontainer = widget('feedbackcontainer', FeedbackContainer)
