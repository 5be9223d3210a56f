import './media.css'
import { Component } from '#framework/Component'
import { html, nothing, render } from '#framework/markup'
import { widget } from '#framework/widget'

/** Nothing is fetched before the user presses play. */

export const zv_video = widget(
  'zv_video',
  class extends Component {
    src = ''
    /** The picture shown until it plays. */
    poster = ''

    /** It doesn't go on where nobody sees it, such as behind another tab. */
    override connectedCallback(): void {
      super.connectedCallback()
      const hidden = new IntersectionObserver(([{ boundingClientRect }]) => {
        if (!boundingClientRect.width) this.querySelector('video')?.pause()
      })
      hidden.observe(this)
      this.signal.addEventListener('abort', () => hidden.disconnect())
    }

    override draw(): void {
      render(
        html`<video src=${this.src} poster=${this.poster || nothing} preload="none" controls playsinline></video>`,
        this,
      )
    }
  },
)
