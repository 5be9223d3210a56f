import { goBack } from '#core/pages/goBack'
import { kept } from '#core/session/kept'
import { startPage, startPages } from '#core/session/startPages'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import type { Component } from '#framework/Component'
import { findType } from '#framework/find'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { Container, zv_container } from '#widgets/layout/containers'

/**
 * The root of the page: one container that holds the current page. Back arrows whose page has no answer of its
 * own end here.
 */
export class Main extends Container {
  override itemId = 'mainContainer'
  page = zv_container({ itemId: 'main' })

  override items = [this.page]

  #feedbackRef?: Promise<Component>

  constructor() {
    super()
    // Screen readers jump there.
    this.page.role = 'main'
    this.page.addEventListener('begin', () => this.switchFeedbackButton())
  }

  /** The floating feedback button travels only where the deployment wants it. */
  private async switchFeedbackButton(shown = wantsFeedback()): Promise<void> {
    if (!shown && !this.#feedbackRef) return
    this.#feedbackRef ??= import('#widgets/feedback/Feedback').then(({ feedback }) => {
      const button = feedback({ itemId: 'feedbackRef' })
      this.add(button)
      return button
    })
    const button = await this.#feedbackRef.catch(() => undefined)
    if (button) button.hidden = !shown
    else this.#feedbackRef = undefined
  }

  onTapBack(): void {
    router.redirectTo('MLogin')
  }

  onFeedbackTapBack(): void {
    goBack()
  }
}

export const app_main = widget('app-main', Main)

/** Whether the deployment wants the floating feedback button on the page that is there. */
function wantsFeedback(): boolean {
  if (!UserInfoFactory.getWebToken()) return preloginFeedbackComponent && !!findType('registrationView')
  if (kept.get('activePkg') === 'PortalFeedback') return false
  const isAgents = startPage() === startPages.agents && !findType('loginlandingpage')
  return isAgents ? postAgentLoginFeedback : postloginFeedback
}
