/*
 * Lists the agents of a team with rank, name, code and premium. fetchFigures posts for the
 * ranking, and fill hands the rows to the list in the order in which they were sent, without
 * sorting them here.
 */
import leaderboard from '@material-design-icons/svg/filled/leaderboard.svg?raw'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { zv_dataview } from '#widgets/content/lists'
import { agentRequest, rowsOf } from './agentData'
import { agentdashboardlocale } from './agentdashboardlocale'
import { DashboardWidget } from './DashboardWidget'
import { amount } from './formats'
import './TeamRanking.css'
import type { RankedAgent } from './serviceTypes'

const text = locale.getConfigs(agentdashboardlocale)

interface RankingReply {
  vuzaAgentsList: RankedAgent[]
}

/** The agents of the team, the best first. */
export class TeamRanking extends DashboardWidget<RankingReply> {
  override icon = leaderboard
  override emptyText = text.TEAM_RANKING_EMPTY
  list = zv_dataview<RankedAgent>({
    // A missing premium leaves its place empty, while 0 is shown as an amount: the value is made
    // text before it is tested, and "0" counts as true where the number wouldn't.
    template: ({
      rank,
      agentName,
      agencyCode,
      trailingTFYPI,
    }) => html`<div class="rank">${text.RANK} <b>${rank}</b></div>
      <h3>${agentName}</h3>
      <p>${agencyCode}</p>
      <p class="amount">TFYPI <b>${String(trailingTFYPI ?? '') && amount(trailingTFYPI)}</b></p>`,
  })

  override items = [zv_label({ cls: 'information', text: text.TEAM_RANKING_INFO }), this.list]

  constructor() {
    super()
    // Nothing in it takes the focus, and the arrow keys should scroll it all the same.
    this.body.tabIndex = 0
  }

  /**
   * The method given here replaces the GET that agentRequest would otherwise use; the headers that
   * name the agent stay.
   */
  protected override fetchFigures = () =>
    agentRequest<RankingReply>(this, configUrl.varnel.VUZA_TEAMRANKING, {
      method: 'POST',
      reads: true,
      body: { policyNo: null },
    })

  protected override fill({ vuzaAgentsList }: Partial<RankingReply>): boolean {
    const rows = rowsOf(vuzaAgentsList)
    // Set even when there are no rows, so that those of an earlier reply don't remain.
    this.list.set({ rows })
    return rows.length > 0
  }
}

export const teamranking = widget('teamranking', TeamRanking)
