import type { Endpoint } from './server'

/** The agent's own figures. */
export const agentEndpoints: Record<string, Endpoint> = {}
