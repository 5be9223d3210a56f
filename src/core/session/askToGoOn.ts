import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { ask, closeBoxes } from '#framework/MessageBox'
import type { Content } from '#framework/markup'
import { sessionSignal } from './endSession'
import { expireSession } from './expireSession'
import { visits } from './visits'

const text = locale.getConfigs({
  IN_En: { title: 'Session Restore' },
  IN_Hi: { title: 'सत्र जारी रखें' },
})

let question: Promise<boolean> | undefined

/**
 * Asks whether the session shall go on, and leaves it when not. No answer in time is a no, also on a device that slept
 * meanwhile. Whoever goes on in another tab has answered here, too. Who asks meanwhile gets the same answer. A session that
 * ends takes its question along: the next agent must not be thrown out by it.
 */
export function askToGoOn(about: Content, milliseconds: number): Promise<boolean> {
  question ??= new Promise<boolean>(decide => {
    const [asked, deadline] = [Date.now(), Date.now() + milliseconds]
    const isAnswered = () => visits.lastActive > asked
    const clock = setInterval(() => {
      if (!isAnswered() && Date.now() < deadline) return
      clearInterval(clock)
      decide(isAnswered())
      closeBoxes('.goOn')
    }, 1000)
    sessionSignal().addEventListener('abort', () => {
      clearInterval(clock)
      question = undefined
    })
    const buttons = { yes: words.YES, no: words.NO }
    ask({ title: text.title, text: about, buttons, cls: 'lasting goOn' }).then(answer => {
      clearInterval(clock)
      decide(answer === 'yes')
    })
  }).then(goesOn => {
    question = undefined
    if (goesOn) visits.lastActive = Date.now()
    else expireSession()
    return goesOn
  })
  return question
}
