import { locale } from '#core/QEVcommon/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { Container, zv_label } from '#widgets/Ostrel/basics'
import { moderngenericheader } from '#widgets/Ostrel/moderngenericheader'
import { agentlandinglocale } from './agentlandinglocale'

const text = locale.getConfigs(agentlandinglocale)

/** Tells the agent whom to ask. */
export class AgentHelpView extends Container {
  override items = [
    moderngenericheader({ title: text.HELP }),
    zv_label({
      cls: 'greeting',
      text: html`${text.HELP_ABOUT}<a href="mailto:${AGENT_SUPPORT_MAIL}">${AGENT_SUPPORT_MAIL}</a>`,
    }),
  ]

  onTapBack(): void {
    router.redirectTo('AgentWidgets')
  }
}

export const agenthelpview = widget('agenthelpview', AgentHelpView)
