/*
 * Shows a titled header and, below it, one sentence that ends in a mail link to the support
 * address. The address is both the link's target and its visible text.
 */
import { goToStart } from '#core/pages/goBack'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { Container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { agentlandinglocale } from './agentlandinglocale'

const text = locale.getConfigs(agentlandinglocale)

/** Tells the agent whom to ask. */
export class AgentHelpView extends Container {
  override items = [
    moderngenericheader({ title: text.HELP }),
    zv_label({
      text: html`${text.HELP_ABOUT}<a href="mailto:${AGENT_SUPPORT_MAIL}">${AGENT_SUPPORT_MAIL}</a>`,
    }),
  ]

  /**
   * Leaves for the start page, where the MPIN page calls goBack instead.
   */
  onTapBack(): void {
    goToStart()
  }
}

export const agenthelpview = widget('agenthelpview', AgentHelpView)
