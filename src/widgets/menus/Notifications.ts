import bell from '@material-design-icons/svg/filled/notifications.svg?raw'
import { filled } from '#core/forms/ruleTexts'
import { HeaderLocale } from '#core/header/HeaderLocale'
import { jsonHeader, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { serverError } from '#core/services/offLineAccess'
import { PagedRows } from '#core/services/PagedRows'
import { textsOf } from '#core/services/textsOf'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { showBusy } from '#framework/busy'
import { beginAt } from '#framework/focus'
import { html } from '#framework/markup'
import { announce } from '#framework/toast'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { failure } from '#widgets/content/failure'
import { zv_label } from '#widgets/content/label'
import { zv_list } from '#widgets/content/lists'
import { Container } from '#widgets/layout/containers'
import { Popup } from '#widgets/layout/overlays'
import './Notifications.css'

const text = locale.getConfigs(HeaderLocale)

/** A notification as the service keeps it: all of it are texts. It goes back whole when it is marked as read. */
const members = [
  'userId',
  'referenceId',
  /** The event's text in the tables, such as "AG_LAPSE_POLICY", and what goes into it, joined by commas. */
  'eventId',
  'messageParameters',
  'status',
  'startDate',
  'endDate',
  'enteredDate',
  'appId',
  'notificationMessage',
  'id',
] as const
type Notification = Record<(typeof members)[number], string>

/** The services write English. A Hindi page says the same in its own words, where it has them. */
function messageOf({ notificationMessage, eventId, messageParameters }: Notification): string {
  const own = locale.getLocale() === 'IN_Hi' && text[eventId as keyof typeof text]
  return own && messageParameters ? filled(own, ...messageParameters.split(',')) : notificationMessage
}

const notificationwindow = widget('notificationwindow', class extends Popup {})

/** The bell of a title bar. It tells how many notifications wait for the signed-in user, and lists them. */
export class Notifications extends Container {
  notificationCount = 0
  /** How many there are on the server; it wants to hear that with the next request. */
  totalNotifications = 0

  /** What it has told of them so far. */
  #list = this.#begin()
  /** Those that the user has read. The service may still list them for a moment, and sends each anew. */
  #marked = new Set<string>()

  notificationsRef = zv_button({
    icon: bell,
    tooltip: text.ID_NOTIFICATIONS,
    handler: () => void this.showNotifications(),
  })
  notifications = zv_list<Notification>({
    // Whoever taps twice does not mean the one that the first tap has brought there.
    template: notification => html`<p>${messageOf(notification)}</p>
      <button
        type="button"
        class="markRead"
        aria-label="${text.ID_MARKASREAD_NOTIFICATION}: ${messageOf(notification)}"
        @click=${({ detail }: MouseEvent) => detail < 2 && this.markMsgRead(notification)}
      >
        ${text.ID_MARKASREAD_NOTIFICATION}
      </button>`,
  })
  notificationWindow = notificationwindow({
    itemId: 'notificationWindow',
    title: text.ID_USER_NOTIFICATIONS,
    items: [zv_label({ text: html`<h2>${text.ID_USER_NOTIFICATIONS}</h2>` }), this.notifications],
  })

  override items = [this.notificationsRef]

  override connectedCallback(): void {
    super.connectedCallback()
    this.getNotificationsCount()
  }

  private count(count: number) {
    this.notificationCount = count
    this.notificationsRef.set({
      tooltip: count ? `${text.ID_NOTIFICATIONS}: ${count}` : text.ID_NOTIFICATIONS,
    })
    this.notificationsRef.dataset.count = count ? String(count) : ''
  }

  /** Where a page has room, the list stands open there instead of in a window. */
  standIn(place: Container): void {
    place.classList.add('standingopen')
    place.add(...this.notificationWindow.items)
    this.notificationWindow.items = []
    this.getNotifications()
  }

  async showNotifications(): Promise<void> {
    const { parentElement } = this.notifications
    if (parentElement && !this.notificationWindow.contains(parentElement)) {
      parentElement.scrollIntoView({ block: 'nearest' })
      beginAt(parentElement)
    } else this.notificationWindow.showBy(this.notificationsRef)
    if (await this.getNotifications()) return
    this.notificationWindow.close()
    serverError()
  }

  async getNotificationsCount(): Promise<void> {
    if (!UserInfoFactory.getWebToken()) return
    const { body } = await request<{ status: unknown; notificationCount: number }>(
      this,
      configUrl.common.QEV_ALERT_COUNT,
      { signedIn: true, reads: true, body: recipient() },
    )
    const count = Number(body.notificationCount)
    if (Number(body.status) === 200 && count) this.count(count)
  }

  #begin() {
    return new PagedRows<Notification>(7, page => this.#ask(page))
  }

  async #ask(page: string) {
    const { role } = recipient()
    const query = new URLSearchParams({
      role,
      alertType: 'Notification',
      count: String(this.totalNotifications),
    })
    const { ok, body } = await request<{ notificationReminder: Partial<Notification>[]; count: number }>(
      this,
      `${configUrl.common.QEV_ALERT_NOTIFICATIONS}?${query}&${page}`,
      { method: 'GET', signedIn: true, question: 'notifications' },
    )
    if (!ok) return undefined
    this.totalNotifications = Number(body.count) || 0
    const { notificationReminder: list } = body
    return Array.isArray(list) ? list.map(sent => textsOf(sent ?? {}, members)) : []
  }

  /** Lists those that are still to be read. False when they can't be had; what was listed then stays. */
  async getNotifications(): Promise<boolean> {
    const list = this.#begin()
    showBusy(this.notifications, true)
    const isThere = await list.next()
    if (isThere) this.#list = list
    this.#show(isThere || this.notifications.rows.length > 0)
    return isThere
  }

  async #showMore() {
    this.#show(await this.#list.next())
  }

  #show(isThere: boolean) {
    const { ID_NETWORK_FAILURE_MESSAGE } = locale.getConfigs(constants).CommonForApps
    showBusy(this.notifications, false)
    this.notifications.set({
      emptyText: text.ID_EMPTY_NOTIFICATIONS_MSG,
      rows: this.#open,
      more: isThere && !this.#list.isWhole ? () => void this.#showMore() : undefined,
      end: isThere ? '' : failure(ID_NETWORK_FAILURE_MESSAGE, () => void this.#showMore()),
    })
  }

  get #open() {
    return this.#list.rows.filter(each => each.status === 'OPEN' && !this.#marked.has(contentOf(each)))
  }

  async markMsgRead(notification: Notification): Promise<void> {
    // A second tap on the same one would count it twice.
    const content = contentOf(notification)
    if (this.#marked.has(content)) return
    this.#marked.add(content)
    const { read } = this.#list
    const { body } = await request<{ status: unknown }>(this, configUrl.common.QEV_SAVE_NOTIFICATIONS, {
      signedIn: true,
      headers: jsonHeader,
      body: { userId: recipient().userId, notificationReminderList: [{ ...notification, status: 'Close' }] },
    })
    if (Number(body.status) !== 200) {
      this.#marked.delete(content)
      // What came for another one meanwhile has left it out.
      this.notifications.set({ rows: this.#open })
      return serverError()
    }
    // The service's count is heeded only while there is something to count.
    if (this.notificationCount) this.count(this.notificationCount - 1)
    this.getNotificationsCount()
    announce(text.ID_MARKED_AS_READ)
    // Those behind it have moved up, and the next one is there to be read.
    this.#list.drop(notification, read)
    this.#showMore()
  }
}

const contentOf = (notification: Notification): string => JSON.stringify(notification)

export const notifications = widget('notifications', Notifications)

/** Whose notifications they are, in the services' words. */
const recipient = () =>
  kept.get('userRole') === 'Agent'
    ? { role: 'AG', userId: kept.get('agentCode') }
    : { role: 'CP', userId: UserInfoFactory.getUserId() }
