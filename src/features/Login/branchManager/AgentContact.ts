/*
 * Displays an agent's contact data on a card and, on request, asks the services to take over the
 * changed contact. `show` has to run first, because it stores the agency code that `okUpdate`
 * sends; name, number and e-mail serve only for display. Success and the cancel button both end in
 * `onDone`, while a refusal leaves the view as it is.
 */
import { mobileNumber } from '#core/formats/mobileNumber'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { alert } from '#framework/MessageBox'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { Container } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { reasonOf, resultOf } from '../shared/results'
import { branchManagerLocale } from './branchManagerLocale'
import { facts } from './facts'
import { type AgentDetails, askAbout, say } from './service'

const text = locale.getConfigs(branchManagerLocale)

/** How an agent can be reached, as the portal knows it, and the button that takes over what the branch has changed. */
export class AgentContact extends Container {
  onDone = (): void => {}

  known = zv_label({ cls: 'card' })
  override items = [
    this.known,
    zv_dock({
      items: [
        zv_button({ text: text.CANCEL, cls: 'second', handler: () => this.onDone() }),
        zv_button({ text: text.UPDATE_CONTACT, cls: 'main', handler: () => void this.okUpdate() }),
      ],
    }),
  ]

  /**
   * Empty until `show` fills it, and the only thing about the agent that `okUpdate` passes on.
   */
  #agencyCode = ''

  show({ agencyCode, name, mobile, email }: AgentDetails): void {
    this.#agencyCode = agencyCode
    this.known.set({
      text: facts(name, [
        [text.AGNET_CODE, agencyCode],
        [text.MOBILE_NUMBER, mobileNumber(mobile)],
        [text.AGENT_EMAIL_ID, email],
      ]),
    })
  }

  async okUpdate(): Promise<void> {
    const { ok, body } = await askAbout(
      this,
      configUrl.branchManager.BRANCH_MANAGER_AGENT_UPDATE,
      this.#agencyCode,
    )
    const result = resultOf(body)
    // Needs both `ok` and the code '00'. A body without a result makes `resultCode` undefined, so
    // it is reported as a refusal too.
    if (!ok || result?.resultCode !== '00') return void say(reasonOf(result))
    alert(text.CONTACT_UPDATED, text.UPDATED_SUCCESSFULLY)
    this.onDone()
  }
}

export const agentcontact = widget('agentcontactlist', AgentContact)
