import insights from '@material-design-icons/svg/filled/insights.svg?raw'

/** Where the agent can go from home. */
export const areas = [{ name: 'DASHBOARD', route: 'AgentDashboard', icon: insights }] as const
