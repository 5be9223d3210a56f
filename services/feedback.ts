import type { Endpoint } from './server'

/** Takes what agents think of the portal. */
export const feedbackEndpoints: Record<string, Endpoint> = {
  'BFFService/feedback/saveFeedback': ({ body }) => ({ status: Array.isArray(body.questions) ? 200 : 400 }),
}
