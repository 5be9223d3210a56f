import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import { widget } from '#framework/widget'
import { Container, zv_button, zv_titlebar } from '#widgets/Ostrel/basics'
import { zv_feedbackform } from '#widgets/Ostrel/FeedbackForm'

/** What an agent sees last: asks how the portal was. */
export class FeedbackContainer extends Container {
  override items = [
    zv_titlebar({
      title: 'Feedback',
      items: [zv_button({ icon: back, tooltip: 'Back', handler: 'onFeedbackTapBack' })],
    }),
    zv_feedbackform({ questionObj: false, sliderObj: false }),
  ]
}

export const feedbackcontainer = widget('feedbackcontainer', FeedbackContainer)
