/*
 * Shows a button that floats above the pages and opens a sheet with help, a new feedback and the
 * state of earlier ones. Each press makes a new sheet, whose entries fetch the help or close the
 * sheet and go to a feedback page. A press that moves far enough becomes a drag instead: it then
 * captures the pointer and sets the button's place by inline styles.
 */
import chat from '@material-design-icons/svg/filled/feedback.svg?raw'
import help from '@material-design-icons/svg/filled/help.svg?raw'
import register from '@material-design-icons/svg/filled/rate_review.svg?raw'
import track from '@material-design-icons/svg/filled/track_changes.svg?raw'
import { getFeedbackHelp } from '#core/content/helpPages'
import { goToFeedback } from '#core/pages/goToFeedback'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { widget } from '#framework/widget'
import { Button, zv_button } from '#widgets/content/button'
import { Sheet } from '#widgets/layout/overlays'
import { ostrelLocale } from '#widgets/ostrelLocale'
import './Feedback.css'

const text = locale.getConfigs(ostrelLocale)

/** The round button that floats above the pages. The user can drag it out of the way. */
export class Feedback extends Button {
  override icon = chat
  override tooltip = words.FEEDBACK
  override handler = () => void feedbackTipMenu().show()

  override connectedCallback(): void {
    super.connectedCallback()
    // Bound to the component's signal, which ends the listener together with the others of this
    // connection.
    this.addEventListener('pointerdown', event => this.#drag(event), { signal: this.signal })
  }

  /**
   * Each move is reckoned from the place and pointer at the start, so small errors don't add up.
   * With a button 56 wide at left 300 in a window of 360, a move of 40 to the right gives min(340,
   * 304), so it stops at 304.
   */
  #drag(start: PointerEvent) {
    const { left, top, width, height } = this.getBoundingClientRect()
    // Where the window is smaller than the button, `room` is negative and the result is 0.
    const within = (place: number, room: number) => Math.max(0, Math.min(place, room))
    const end = new AbortController()
    const move = ({ clientX, clientY }: PointerEvent) => {
      const [x, y] = [clientX - start.clientX, clientY - start.clientY]
      // A finger that taps trembles.
      if (Math.hypot(x, y) < 8 && !this.hasPointerCapture(start.pointerId)) return
      // Whoever holds the pointer gets the click too, so the button inside doesn't hear of it.
      this.setPointerCapture(start.pointerId)
      this.style.left = `${within(left + x, innerWidth - width)}px`
      this.style.top = `${within(top + y, innerHeight - height)}px`
      // From here left and top place the button; an offset from the other sides would pull against
      // them.
      this.style.right = this.style.bottom = 'auto'
    }
    // Listens on the window, because the pointer can leave the button before the capture begins.
    addEventListener('pointermove', move, { signal: end.signal })
    // Either event ends all three listeners at once, this one included.
    for (const event of ['pointerup', 'pointercancel'])
      addEventListener(event, () => end.abort(), { signal: end.signal })
  }
}

/** What the floating button offers. */
export class FeedbackTipMenu extends Sheet {
  override itemId = 'feedbackTipMenuId'
  override title = words.FEEDBACK
  override items = [
    zv_button({
      itemId: 'helpRef',
      text: text.Need_Help,
      icon: help,
      cls: 'line',
      handler: () => void getFeedbackHelp(),
    }),
    zv_button({
      itemId: 'registerRef',
      text: text.Register_Feedback,
      icon: register,
      cls: 'line',
      handler: () => this.registerFeedback(),
    }),
    zv_button({
      itemId: 'trackRef',
      text: text.Track_Feedback,
      icon: track,
      cls: 'line',
      handler: () => this.trackFeedback(),
    }),
  ]

  registerFeedback(): void {
    this.close()
    goToFeedback('feedbackRegister', 'portalFeedback/register')
  }

  trackFeedback(): void {
    this.close()
    goToFeedback('trackFeedback', 'portalFeedback/track')
  }
}

export const feedback = widget('feedback', Feedback)
export const feedbackTipMenu = widget('feedbackTipMenu', FeedbackTipMenu)
