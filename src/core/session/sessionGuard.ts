import { channelHeader } from '#core/services/ChannelDescriptor'
import { request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { alert, ask, closeBox } from '#framework/MessageBox'
import type { Content } from '#framework/markup'
import { session } from '#platform/session'

/** What those who watch over a session have in common: the monitor of the user's idle time, and the quotes' timer. */

/** Whether the services still accept the session; nothing when they don't answer. */
export async function checkToken(): Promise<boolean | undefined> {
  const { ok, body } = await request<{ status: unknown }>(
    undefined,
    configUrl.common.QEV_RESTART_SESSION_TIME,
    { method: 'GET', headers: { Authorization: session.get('securityInfo'), Channel: channelHeader() } },
  )
  return ok ? !!body.status : undefined
}

let question: Promise<boolean> | undefined

/** Asks whether the session shall go on. No answer in time is a no. Who asks meanwhile gets the same answer. */
export function askToGoOn(text: Content, milliseconds: number): Promise<boolean> {
  question ??= new Promise<boolean>(decide => {
    setTimeout(() => decide(false), milliseconds)
    ask({ title: 'Session Restore', text, buttons: { yes: 'Yes', no: 'No' } }).then(answer =>
      decide(answer === 'yes'),
    )
  }).finally(() => {
    question = undefined
  })
  return question
}

const expired = locale.getConfigs({
  IN_En: 'Your session has expired, please login again.',
  IN_Hi: 'आपका सत्र समाप्त हो गया है, कृपया दोबारा लॉगिन करें।',
})

/** Says that the session is over, in place of a question that is still open. */
export async function sayExpired(): Promise<void> {
  closeBox()
  await alert('Alert', expired, 'ok')
}
