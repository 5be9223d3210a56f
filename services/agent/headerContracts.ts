/*
 * Describes with zod what five requests under BFFService must carry and, for two of them, what
 * comes back. The contracts are keyed by path and share the locale, role and notification shapes,
 * so a change to one of these shapes reaches each contract that uses it.
 */
import { z } from 'zod'
import { type Contract, digits, filled, json, signedIn } from '../contract'

/** What the header of somebody who is signed in asks for: notifications, and other applications of the suite. */

const locale = z.enum(['IN_En', 'IN_Hi'])
const role = z.enum(['AG', 'CP'])

/**
 * Strict, so an unknown key is rejected. Saving needs all eleven fields, while the reply of
 * getNotifications takes the partial form, where fields may be absent but an extra key still
 * fails.
 */
const notification = z.strictObject({
  userId: z.string(),
  referenceId: z.string(),
  eventId: z.string(),
  messageParameters: z.string(),
  status: z.string(),
  startDate: z.string(),
  endDate: z.string(),
  enteredDate: z.string(),
  appId: z.string(),
  notificationMessage: z.string(),
  id: filled,
})

export const headerContracts: Record<string, Contract> = {
  'BFFService/events/getAlertsCount': {
    headers: { ...signedIn, ...json, channel: z.literal('TEST'), locale },
    body: z.strictObject({ userId: filled, role }),
    reply: z.object({ notificationCount: z.number(), reminderCount: z.number() }),
  },
  'BFFService/events/getNotifications': {
    method: 'GET',
    headers: { ...signedIn, ...json, locale },
    query: {
      role,
      alertType: z.literal('Notification'),
      count: digits,
    },
    pageSize: 7,
    reply: z.object({ notificationReminder: z.array(notification.partial()), count: z.number() }),
  },
  'BFFService/events/saveNotifications': {
    headers: { ...signedIn, ...json },
    body: z.strictObject({ userId: filled, notificationReminderList: z.array(notification) }),
  },
  'BFFService/v1.0/login/switchapp': {
    headers: { ...signedIn, ...json },
    body: z.strictObject({ app: filled }),
  },
  'BFFService/v1.0/login/getRoleEntitlements': {
    headers: { ...signedIn, ...json },
    body: z.strictObject({ app: filled, userRole: filled }),
  },
}
