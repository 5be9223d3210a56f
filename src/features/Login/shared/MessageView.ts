import done from '@material-design-icons/svg/filled/check_circle.svg?raw'
import './MessageView.css'
import { type Content, html, icon } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { Container } from '#widgets/layout/containers'
import { backToLogin } from './backToLogin'

/** Says what became of a step or of the whole procedure, and leads on. */
export class MessageView extends Container {
  heading = ''
  /** Something went well. */
  isSuccess = true
  text: Content = ''
  /** The button that leads on, if there is one. */
  buttonText = ''
  route = ''
  /** What it does for somebody who is signed in, and goes on in the same screen. */
  onDone?: () => void

  private message = zv_label({ announced: true })
  private button = zv_button({ cls: 'main', handler: () => this.goOn() })
  private toLogin = backToLogin()
  override items = [this.message, this.button, this.toLogin]

  override draw(): void {
    this.message.set({
      text: html`${this.isSuccess ? icon(done) : ''}
        ${this.heading ? html`<h2>${this.heading}</h2>` : ''}
        <div>${this.text}</div>`,
    })
    this.button.set({ text: this.buttonText, hidden: !this.route && !this.onDone })
    this.toLogin.hidden = !!this.onDone
  }

  private goOn(): void {
    if (this.onDone) this.onDone()
    else router.redirectTo(this.route)
  }
}

export const messageview = widget('messageview', MessageView)
