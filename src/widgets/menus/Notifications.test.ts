/*
 * Drives the notification bell and its list against a mocked service whose state is a few
 * variables: the ids still unread, whether replies fail, and whether they tell a number. A test
 * attaches the widget, opens the list, taps the buttons that mark as read and waits for the badge
 * and the messages to follow. Two tests hold replies back, to settle what is shown when answers
 * come late or out of order.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { zv_container } from '#widgets/layout/containers'
import { notifications } from './Notifications'

/** The service's list, and whether it answers. */
let open: string[]
let fails: boolean
let counts: boolean
const send = vi.spyOn(http, 'send').mockImplementation(async ({ address, body }) => {
  const { notificationReminderList: read = [] } = (body ?? {}) as {
    notificationReminderList?: { id: string }[]
  }
  // Ids sent as read leave the list before the reply is built, so the same reply already counts
  // without them. This happens even when `fails` then turns the reply into a failure.
  open = open.filter(id => !read.some(each => each.id === id))
  const notificationReminder = [
    ...open.map(id => ({ id, status: 'OPEN', notificationMessage: `<b>${id}</b>` })),
    { id: 'old', status: 'Close', notificationMessage: 'old' },
  ]
  // The two kinds of reply name their number differently, and without counting one has null where
  // the other lacks the member altogether.
  const reply = address.includes('getNotifications')
    ? { notificationReminder, count: counts ? open.length : null }
    : { status: '200', notificationCount: counts ? open.length : undefined }
  return fails ? { status: 0, text: '' } : { status: 200, text: JSON.stringify(reply) }
})

/**
 * An empty string means that no number is shown, be it zero or unknown.
 */
const badge = () => document.querySelector<HTMLElement>('.notifications .zv_button')?.dataset.count ?? ''
const messages = () => [...document.querySelectorAll('.notificationwindow p')].map(each => each.textContent)

beforeEach(() => {
  document.body.replaceChildren()
  sessionStorage.clear()
  kept.set('securityInfo', 'token')
  kept.set('userRole', 'Agent')
  kept.set('agentCode', 'AG1001')
  open = ['lapsed', 'due']
  fails = false
  counts = true
  send.mockClear()
})

test('an agent reads one notification after the other, until none is left', async () => {
  const view = notifications()
  document.body.append(view)
  await vi.waitFor(() => expect(badge()).toBe('2'))
  expect(send.mock.lastCall?.[0].body).toEqual({ role: 'AG', userId: 'AG1001' })

  await view.showNotifications()
  // The tags are part of the text content, which shows that the service's message is put in as
  // text and not parsed as markup.
  expect(messages()).toEqual(['<b>lapsed</b>', '<b>due</b>'])
  for (const [left, shown] of [
    ['1', '<b>due</b>'],
    ['', 'No Notifications Available'],
  ]) {
    // Both clicks come before the reply, so the second meets a notification that is already marked
    // and does nothing: the badge goes from 2 to 1, not to 0.
    for (const _tap of [1, 2]) document.querySelector<HTMLElement>('.markRead')?.click()
    await vi.waitFor(() => expect([badge(), messages()]).toEqual([left, [shown]]))
  }
})

test('where the service doesn’t count, the bell doesn’t either', async () => {
  counts = false
  const view = notifications()
  document.body.append(view)
  await view.showNotifications()
  document.querySelector<HTMLElement>('.markRead')?.click()
  await vi.waitFor(() => expect(messages()).toEqual(['<b>due</b>']))
  expect(badge()).toBe('')
  // The null count of the first list was turned into 0, and the next list request sends that back.
  expect(send.mock.lastCall?.[0].address).toContain('&count=0&')
})

test('a service that fails leaves the count and the list as they were, and says so', async () => {
  const view = notifications()
  document.body.append(view)
  await view.showNotifications()
  fails = true
  document.querySelector<HTMLElement>('.markRead')?.click()
  await view.showNotifications()
  expect([badge(), messages().length]).toEqual(['2', 2])
  // The marking and the reload both fail, yet one message box is expected for the two.
  expect(document.querySelectorAll('.messagebox')).toHaveLength(1)
})

test('where the list stands open, the bell leads to it, and says when there is nothing new to be had', async () => {
  const [view, place] = [notifications(), zv_container()]
  document.body.append(view, place)
  view.standIn(place)
  await vi.waitFor(() => expect(place.querySelectorAll('.markRead')).toHaveLength(2))
  fails = true
  await view.showNotifications()
  // Focus inside `place` shows that the bell went to the standing list instead of opening its
  // window.
  expect(place.contains(document.activeElement)).toBe(true)
  expect(document.querySelectorAll('.messagebox')).toHaveLength(1)
  expect(place.querySelectorAll('.markRead')).toHaveLength(2)
})

test('what was read stays away, whatever answers come late', async () => {
  const view = notifications()
  document.body.append(view)
  await view.showNotifications()
  const late: (() => void)[] = []
  const usual = send.getMockImplementation() as typeof http.send
  // Works out the reply at once but delivers it only when its entry in `late` is called, so it
  // still tells the state from before the marking.
  const hold = async (request: Parameters<typeof usual>[0]) => {
    const reply = await usual(request)
    await new Promise<void>(done => late.push(done))
    return reply
  }
  // A list that still has the message, and one that fails, are under way while it is read.
  send.mockImplementationOnce(hold)
  view.showNotifications()
  fails = true
  send.mockImplementationOnce(hold)
  // Each request tells how many there were, which may be another number by the next.
  view.totalNotifications = 1
  view.showNotifications()
  view.totalNotifications = 2
  await vi.waitFor(() => expect(late).toHaveLength(2))
  fails = false
  document.querySelector<HTMLElement>('.markRead')?.click()
  await vi.waitFor(() => expect(messages()).toEqual(['<b>due</b>']))
  // Both answers arrive after the marking: the old list must not bring `lapsed` back, and the
  // failed one must not raise a message.
  for (const come of late) come()
  await new Promise(done => setTimeout(done))
  expect(messages()).toEqual(['<b>due</b>'])
  expect(document.querySelector('.messagebox')).toBeNull()
})

test('one that could not be marked as read is there again, and a second quick tap marks no other', async () => {
  const view = notifications()
  document.body.append(view)
  await view.showNotifications()
  const [lapsed, due] = document.querySelectorAll<HTMLElement>('.markRead')
  let refuse = () => {}
  // The refusal waits for `refuse`, so that the list can first be seen empty while both are taken
  // as read.
  const refused = new Promise<{ status: number; text: string }>(done => {
    refuse = () => done({ status: 500, text: '' })
  })
  send.mockImplementationOnce(() => refused)
  // This tap comes first and takes the one refused reply; the tap on `lapsed` gets the usual one
  // and succeeds.
  due.click()
  lapsed.click()
  await vi.waitFor(() => expect(messages()).toEqual(['No Notifications Available']))
  refuse()
  await vi.waitFor(() => expect(messages()).toEqual(['<b>due</b>']))

  send.mockClear()
  // A detail of 2 is what a browser gives the second click of a quick pair, and the row's button
  // ignores it.
  document.querySelector('.markRead')?.dispatchEvent(new MouseEvent('click', { detail: 2 }))
  expect(send).not.toHaveBeenCalled()
})

test('nobody is asked for a visitor', () => {
  // Undoes the sign-in that was set up before the test, so attaching the bell must not even ask
  // for the count.
  sessionStorage.clear()
  document.body.append(notifications())
  expect(send).not.toHaveBeenCalled()
})
