import play from '@material-design-icons/svg/filled/play_circle.svg?raw'
import { words } from '#core/texts/words'
import { Component } from '#framework/Component'
import { html, icon, nothing, render } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'
import './media.css'

/** Nothing is fetched before the user presses play. */
export const zv_video = widget(
  'zv_video',
  class extends Component {
    src = ''
    /** The picture behind the sign to play. */
    poster = ''

    #hasBegun = false

    /** It doesn't go on where nobody sees it, such as behind another tab. */
    override connectedCallback(): void {
      super.connectedCallback()
      const hidden = new IntersectionObserver(([{ boundingClientRect }]) => {
        if (!boundingClientRect.width) this.#video.pause()
      })
      hidden.observe(this)
      this.signal.addEventListener('abort', () => hidden.disconnect())
    }

    override draw(): void {
      const cover = html`<button type="button" aria-label=${words.PLAY} @click=${() => this.#begin()}>${icon(play)}</button>`
      render(
        html`<video
            src=${this.src}
            poster=${this.poster || nothing}
            preload="none"
            playsinline
            ?controls=${this.#hasBegun}
            @play=${this.#playAlone}
            @error=${() => this.#fail()}
          ></video>
          ${this.#hasBegun ? '' : cover}`,
        this,
      )
    }

    get #video() {
      return this.querySelector('video') as HTMLVideoElement
    }

    #begin() {
      this.#hasBegun = true
      this.draw()
      const video = this.#video
      if (video.error) video.load()
      // Why it doesn't play is told by the event for that. Whoever leaves meanwhile needs no reason.
      video.play().catch(() => {})
      video.focus({ preventScroll: true })
    }

    #playAlone = () => {
      for (const other of document.querySelectorAll('video')) if (other !== this.#video) other.pause()
    }

    #fail() {
      if (!this.#hasBegun) return
      const hadFocus = document.activeElement === this.#video
      toast(words.NETWORK_ERROR)
      this.#hasBegun = false
      this.draw()
      if (hadFocus) this.querySelector('button')?.focus({ preventScroll: true })
    }
  },
)
