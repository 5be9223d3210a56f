import { writeAgentRecord } from '#core/session/agentDetails'
import { kept } from '#core/session/kept'
import { mpinData } from '#core/session/mpinData'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { zv_titlebar } from '#widgets/layout/titlebar'
import { notifications } from '#widgets/menus/Notifications'
import { languageSelect } from '#widgets/menus/selects'
import { signOutButton } from '#widgets/menus/signOutButton'
import { agentlandinglocale } from './agentlandinglocale'
import { entries, type Group } from './entries'
import { greeting } from './greeting'
import { group, links } from './links'
import './Landing.css'

const text = locale.getConfigs(agentlandinglocale)

/** The agent's home: a greeting, and a way to every area of the portal. */
export class Landing extends Container {
  bell = notifications({ cls: 'end' })
  /** On a wide window the notifications stand open. */
  latest = zv_container({ cls: 'latest', hidden: !matchMedia('(min-width: 768px)').matches })
  setMpin = zv_button({
    text: text.SET_MPIN,
    cls: 'link',
    hidden: true,
    handler: () => router.redirectTo('GenerateOTP'),
  })
  disableMpin = zv_button({
    text: text.DISABLE_MPIN,
    cls: 'link',
    hidden: true,
    handler: () => router.redirectTo('DisableMPIN'),
  })

  override items = [
    zv_titlebar({
      title: text.TITLE,
      items: [languageSelect().set({ cls: 'end' }), this.bell, signOutButton()],
    }),
    zv_container({
      cls: 'page',
      items: [
        greeting(),
        zv_label({
          cls: 'daily',
          text: html`<nav aria-label=${text.DAILY}>${links(entriesOf('DAILY'))}</nav>`,
        }),
        zv_container({
          cls: 'groups',
          items: [
            group(text.CUSTOMERS, entriesOf('CUSTOMERS')),
            group(text.FIND, entriesOf('FIND')),
            group(mpinData.available() ? text.SUPPORT : text.HELP, entriesOf('SUPPORT')),
            this.setMpin,
            this.disableMpin,
          ],
        }),
        this.latest,
      ],
    }),
  ]

  constructor() {
    super()
    // What leads back here looks for a page of this type.
    this.classList.add('mainlandingpage')
    writeAgentRecord()
    // A quote that begins here is about any plan, not about the one that was looked up last.
    kept.remove('productPlanNumber')
    this.offerMpin()
  }

  override connectedCallback(): void {
    super.connectedCallback()
    if (!this.latest.hidden) this.bell.standIn(this.latest)
  }

  /**
   * A phone that can keep an MPIN offers to disable the agent's, and to set one, if the services take it. It offers both
   * where it can't tell whether there is a good one.
   */
  private async offerMpin() {
    if (!mpinData.available()) return
    const record = await mpinData.read(this)
    const isOwn = record ? mpinData.isOwn(record) : record === undefined
    const isGood = isOwn && !!record?.mpin && kept.get('getForgotMPIN') !== 'true'
    this.setMpin.set({ hidden: isGood || !MPIN_REGISTER_URL })
    this.disableMpin.set({ hidden: !isOwn })
  }
}

const entriesOf = (group: Group) => entries.filter(each => each.group === group)

export const landing = widget('agentlanding', Landing)
