import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask } from '#framework/MessageBox'
import type { Content } from '#framework/markup'
import { sessionSignal } from './endSession'

const text = locale.getConfigs({
  IN_En: { title: 'Session Restore' },
  IN_Hi: { title: 'सत्र जारी रखें' },
})

let question: Promise<boolean> | undefined

/**
 * Asks whether the session shall go on. No answer in time is a no. Who asks meanwhile gets the same answer. A session
 * that ends takes its question along: the next agent must not be thrown out by it.
 */
export function askToGoOn(about: Content, milliseconds: number): Promise<boolean> {
  question ??= new Promise<boolean>(decide => {
    const timer = setTimeout(() => decide(false), milliseconds)
    sessionSignal().addEventListener('abort', () => {
      clearTimeout(timer)
      question = undefined
    })
    const buttons = { yes: words.YES, no: words.NO }
    ask({ title: text.title, text: about, buttons, cls: 'lasting' }).then(answer => decide(answer === 'yes'))
  }).finally(() => {
    question = undefined
  })
  return question
}
