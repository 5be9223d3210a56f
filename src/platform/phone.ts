import type { SqlDatabase } from './sql'

/** What the phone shell offers the page. Each part may be missing; in a browser all are. */
export interface PhoneBridge {
  device?: { uuid: string; platform: string }
  /** The connection's type, "none" without one. The shell also fires `online` and `offline` on the document. */
  network?: { type: string }
  /** A dialog of the phone's own; answers the number of the button, counted from 1. */
  dialogs?: { confirm(message: string, title: string, buttons: string[]): Promise<number> }
  permissions?: { askLocation(): Promise<unknown>; askStorage?(): Promise<unknown> }
  app?: { version(): Promise<string>; packageName(): Promise<string>; exit(): void }
  store?: DeviceStore
  /** Kept in the phone's protected key store. */
  secureStore?: DeviceStore
  browser?: { open(address: string, target: '_system' | '_blank', options?: string): PhoneWindow }
  /**
   * The sheet from which the user chooses an application to send something with. Ends when it closes; `completed` is
   * false when the user has sent nothing. Fails only when the phone can't share this.
   */
  share?(content: Shared): Promise<{ completed?: boolean } | undefined>
  /** SQLite databases, kept as files. */
  sql?: { open(file: string, location: 'default'): Promise<SqlDatabase> }
}

export interface Shared {
  message: string
  subject: string
  /** Addresses of files to attach. One that is data, and has no name of its own, is called by the subject. */
  files: string[]
  /** An address to send as a link. */
  url?: string
}

/** Records kept as texts. Reading one that is not there fails. */
export interface DeviceStore {
  get(key: string): Promise<string>
  set(key: string, value: string): Promise<unknown>
}

export interface PhoneWindow {
  onLoad(step: (address: string) => void): void
  close(): void
}

declare global {
  interface Window {
    phoneBridge?: PhoneBridge
  }
}

export const phone = (): PhoneBridge => window.phoneBridge ?? {}

/** How long the page waits for what a phone does by itself. Most takes no time, but an old phone's key store seconds. */
const patience = 15_000

/**
 * Asks the phone for something. It fails where the phone refuses, breaks or says nothing for some seconds, and what comes
 * later is dropped. What waits for a person has no such limit and isn't asked here: a dialog, a permission, the sheet to
 * share with.
 */
export const askPhone = <Answer>(
  question: () => Promise<Answer> | undefined,
  most = patience,
): Promise<Answer | undefined> =>
  new Promise((answer, fail) => {
    setTimeout(() => fail(new Error('The phone says nothing')), most)
    Promise.resolve(question()).then(answer, fail)
  })

/** True when the page comes from the phone app's own files. */
export const isPhoneApp = (): boolean => !/https?:\/\//.test(location.href)

/** Whether the phone says that it has no connection. */
export const isOffline = (): boolean => phone().network?.type === 'none'

/** Done when the phone has a connection again. */
export const comesOnline = (): Promise<unknown> =>
  new Promise(done => document.addEventListener('online', done, { once: true }))
