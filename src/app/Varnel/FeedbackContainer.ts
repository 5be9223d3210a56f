import back from '@material-design-icons/svg/filled/arrow_back.svg?raw'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { Container, zv_button, zv_label, zv_titlebar } from '#widgets/Ostrel/basics'

/** What an agent sees last: asks how the portal was. */
export class FeedbackContainer extends Container {
  override items = [
    zv_titlebar({
      title: 'Feedback',
      items: [zv_button({ icon: back, tooltip: 'Back', handler: 'onFeedbackTapBack' })],
    }),
    zv_label({ cls: 'center', text: html`<a href="#Login">Sign In</a>` }),
  ]
}

export const feedbackcontainer = widget('feedbackcontainer', FeedbackContainer)
