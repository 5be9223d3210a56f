import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import type { Asker } from '#framework/asker'
import type { AgentPreferencesReply } from './serviceTypes'

/** What the agent wants to see: "N" for a widget or message that is shown, "Y" for one that is hidden. */
export type PreferenceFlags = Record<string, unknown>

/** A key that stands in several groups takes its flag from the last one. */
const groups = ['reminders', 'notifications', 'agentLandingPreferences', 'agentDashboardPreferences'] as const

export const defaultPreferenceFlags: PreferenceFlags = Object.fromEntries(
  'businessSnapshot bookedbusiness keyrenewals customerAppoinments newProducts campaignsAndCompetitions whatsNew reminders portfolio commissionGrowth policyPersistency claims businessPerformance birthDayReminders lapsed maturity renewals claimdetails claimalerts vuzaincomebreakup teamranking overridingcommission'
    .split(' ')
    .map(key => [key, 'N']),
)

/** The agent's flags, asked for once in a session; nothing when they can't be had. */
export async function loadPreferences(screen: Asker, mask = false): Promise<PreferenceFlags | undefined> {
  const stored = kept.getRecord('settingsObject')
  if (stored) return stored
  const { ok, body } = await request<AgentPreferencesReply>(
    screen,
    configUrl.varnel.SETTINGS_AND_CONFIGURATION_GET_PREFERENCES,
    { method: 'GET', headers: jsonHeader, signedIn: true, mask },
  )
  if (!ok) return
  const { agentPreferences } = body
  const flags = agentPreferences
    ? Object.assign({}, ...groups.map(group => agentPreferences[group]))
    : defaultPreferenceFlags
  kept.setRecord('settingsObject', flags)
  return flags
}
