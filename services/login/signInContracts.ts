import { z } from 'zod'
import { type Contract, filled, secret, signedIn } from '../contract'

const json = z.literal('application/json')
const platform = 'corvane-platform-services/v1.0/'

export const signInContracts: Record<string, Contract> = {
  [`${platform}login/appdatacss`]: {
    method: 'GET',
    reply: z.object({ appdata: filled, appNumber: z.union([z.number(), z.string()]) }),
  },
  [`${platform}login/audit/applog`]: {
    headers: { 'content-type': json },
    body: z.strictObject({
      logDate: filled,
      logType: z.enum(['HIDDEN FIELD : BOT  PREVENTION', 'TIMER : BOT  PREVENTION']),
      logIp: z.string(),
      logHost: z.string(),
      appName: z.string(),
      userId: z.string(),
      userRole: z.string(),
      device: z.enum(['desktop', 'mobilebrowser', 'mobileapp']).optional(),
      os: z.string(),
      clientInfo: z.string(),
      userAgent: filled,
    }),
  },
  [`${platform}login/app/version`]: {
    headers: { channel: secret },
    body: z.strictObject({ appId: filled }),
  },
  [`${platform}user/logout`]: {
    headers: { ...signedIn, 'content-type': json, channel: secret },
    // The phone app says which device it was.
    body: z.union([
      z.strictObject({}),
      z.strictObject({ appId: secret, deviceId: z.union([z.literal(''), secret]) }),
    ]),
  },
  'BFFService/agentDashboard/validateToken': {
    method: 'GET',
    headers: { ...signedIn, channel: secret },
  },
}
