/*
 * Searches for agents by pin code and shows each one found as a row with a call button. The page
 * only hands its field, texts, service address and list to `PeopleLocator`, which reads the field,
 * has the list fetch the rows and shows them. The list adds just the template that turns one agent
 * into a row.
 */
import { configUrl } from '#core/services/config'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_number } from '#widgets/fields/number'
import { LocatorLocale } from './LocatorLocale'
import { PeopleLocator } from './PeopleLocator'
import { PlaceList } from './PlaceList'
import { callButton, type PlaceRow, placeRow } from './placeRow'

const text = locale.getConfigs(LocatorLocale)

interface Agent extends PlaceRow {
  agencyCode?: string
  agentName?: string
  pin?: string
}

export const agentLocatorDataView = widget(
  'agentLocatorDataView',
  class extends PlaceList<Agent> {
    override template = (agent: Agent) =>
      placeRow(agent, {
        name: agent.agentName,
        kind: text.SUBCODE,
        code: agent.agencyCode,
        pin: agent.pin,
        more: html`<p>${agent.mobileNo}</p>`,
        button: callButton(agent.agentName, agent.mobileNo),
      })
  },
)

/** Finds the insurer's agents by pin code. */
export class AgentLocatorLandingPage extends PeopleLocator<Agent> {
  override itemId = 'agentlocatorlandingpage'

  constructor() {
    // The list appends the entered pin to `address` without a slash between them, so the
    // configured address has to bring its own separator. `missing` is shown only when the trimmed
    // field is empty.
    super({
      title: text.AGENT_LOCATOR,
      field: zv_number({
        label: text.SEARCH_PINCODE,
        placeholder: text.SEARCH_PINCODE,
        cls: 'nolabel',
        keypad: 'numeric',
        maxLength: 6,
      }),
      missing: locale.getConfigs(constants).Global.ID_6_DIGIT_PINCODE,
      address: configUrl.pelvo.AGENT_LOCATOR,
      list: agentLocatorDataView(),
    })
  }
}

export const agentlocatorlandingpage = widget('agentlocatorlandingpage', AgentLocatorLandingPage)
