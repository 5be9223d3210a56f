import { router } from '#framework/router'

/** The addresses under which a dashboard stands. */
const dashboards = /^(AgentDashboard|ZiviveAgentDashboard|agent\/dashboard.*)$/

/**
 * Leaves a screen for the dashboard that it was opened from, at the widget that the agent left. After any other page
 * the route says where that is.
 */
export function toDashboard(route: string): void {
  if (dashboards.test(router.previous ?? '')) history.back()
  else router.redirectTo(route)
}
