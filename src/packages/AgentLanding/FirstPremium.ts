/*
 * Draws how much of the year's target the signed-in agent has reached, or a plain line of text
 * where the figures don't allow it. Loading asks the service, files the answer under the agent's
 * code in a map that all instances share, and draws again from that map. Drawing takes no
 * arguments: it looks up whoever is signed in at that moment.
 */
import { currencyFormat } from '#core/formats/amounts'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { hasValue, recordsOf } from '#core/services/rowsOf'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { Component } from '#framework/Component'
import { html, render } from '#framework/markup'
import { widget } from '#framework/widget'
import { yearBar, yearNote } from '#widgets/content/yearBar'
import { agentlandinglocale } from './agentlandinglocale'
import './FirstPremium.css'

const text = locale.getConfigs(agentlandinglocale)

interface Targets {
  targetPreAmt: unknown
  targetAchievedFirstYearPrem: unknown
}

/** What each agent saw last. Home is opened many times a day, and shows it until the latest is here. */
const known = new Map<string, Targets>()

/** The year's first premium beside its target. Where that can't be had stands what else the business area shows. */
export class FirstPremium extends Component {
  override connectedCallback(): void {
    super.connectedCallback()
    this.load()
  }

  /**
   * The code is read before the request goes out, so a late answer is filed under the agent it was
   * asked for, even if another has signed in since.
   */
  async load(): Promise<void> {
    const agent = kept.get('agencyCode')
    const { body } = await request<{ agentTargetDetails: Targets | Targets[] }>(
      this,
      configUrl.varnel.BUSINESS_PERFORMANCE,
      { method: 'GET', signedIn: true, headers: jsonHeader },
    )
    // The service may send one record or a list, of which the last counts. With an empty list the
    // earlier figures stay.
    const targets = recordsOf(body.agentTargetDetails).at(-1)
    if (!targets) return
    known.set(agent, targets)
    this.draw()
  }

  override draw(): void {
    const targets = known.get(kept.get('agencyCode'))
    // Without targets this is NaN, which fails the comparison below and leads to the plain text.
    const target = Number(targets?.targetPreAmt)
    const reached = Number(targets?.targetAchievedFirstYearPrem)
    // Number(null) is 0, so hasValue has to tell a missing sum from a true zero. A target above 0
    // keeps the division sound.
    if (!(target > 0 && hasValue(targets?.targetAchievedFirstYearPrem) && reached >= 0)) {
      render(html`<span class="aim">${text.DASHBOARD_ABOUT}</span>`, this)
      return
    }
    // Rounds down: 199,999 of 200,000 shows 99%, not 100%. Beyond the target it goes on, so
    // 300,000 of 200,000 gives 150.
    const percent = Math.floor((reached / target) * 100)
    render(
      html`<strong class="percent">${percent}%</strong>
        ${yearBar(percent)}
        <span class="aim">${text.FIRST_PREMIUM} <b>${currencyFormat(reached)}</b> / ${currencyFormat(target)}</span>
        ${yearNote()}`,
      this,
    )
  }
}

export const firstpremium = widget('firstpremium', FirstPremium)
