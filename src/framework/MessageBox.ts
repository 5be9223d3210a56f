import './MessageBox.css'
import { type Content, html, render } from './markup'

interface Box<Answer extends string> {
  title: string
  text: Content
  /** The buttons by the answer that each gives, in their order, with their texts. */
  buttons: { readonly [answer in Answer]?: string }
  cls?: string
}

/** The answers that decline what is asked, and those of who has read what is said. */
const declining = ['no', 'cancel', 'skip']
const reading = ['ok', 'close']

/** With this the page itself closes a box. Whoever leaves one without a button closes it with nothing. */
const unanswered = 'unanswered'

let count = 0

/**
 * Asks something in a box, and gives the answer. The Escape key and the phone's back button decline, wherever the button
 * for that stands; a box that can't be declined they leave unanswered. One that only says something closes by a tap beside
 * it, too. Nothing waits for the answer unless the caller does. A box that the page itself closes never answers.
 */
export function ask<Answer extends string>({ title, text, buttons, cls }: Box<Answer>): Promise<Answer> {
  return new Promise(answer => {
    const dialog = document.createElement('dialog')
    const id = `box-${++count}`
    dialog.className = `messagebox ${cls ?? ''}`
    // Screen readers say both before the button that has the focus.
    dialog.role = 'alertdialog'
    dialog.setAttribute('aria-labelledby', `${id}-title`)
    dialog.setAttribute('aria-describedby', `${id}-text`)
    const choices = Object.entries(buttons) as [Answer, string][]
    const leave = [...declining, ...reading].find(each => each in buttons)
    const onlyTells = choices.length === 1 && !!leave
    dialog.onclick = event => {
      if (onlyTells && event.target === dialog && isBeside(dialog, event)) dialog.close()
    }
    dialog.onclose = () => {
      dialog.remove()
      const given = dialog.returnValue || leave
      if (given && given !== unanswered) answer(given as Answer)
    }
    render(
      html`<h2 id="${id}-title">${title}</h2>
        <div class="text" id="${id}-text">${text}</div>
        <div class="buttons">
          ${choices.map(([value, caption]) => html`<button type="button" value=${value} @click=${() => dialog.close(value)}>${caption}</button>`)}
        </div>`,
      dialog,
    )
    dialog.classList.add('waiting')
    document.body.append(dialog)
    if (!typing) openWaiting()
  })
}

/** How long somebody who types may pause between two letters, in milliseconds. */
const pause = 1000
let typing: ReturnType<typeof setTimeout> | undefined

/**
 * A box that comes while somebody types waits until they pause: it would take the letters, and a space would press its
 * button unread. Gives the number of boxes that have waited.
 */
function openWaiting(): number {
  clearTimeout(typing)
  typing = undefined
  const boxes = document.querySelectorAll<HTMLDialogElement>('.messagebox.waiting')
  for (const box of boxes) {
    box.classList.remove('waiting')
    box.showModal()
    // The button has the focus. A long text is read from its beginning all the same.
    box.scrollTop = 0
  }
  return boxes.length
}

// Other inputs than those of texts tell of a plain event.
const hear = (event: Event) => {
  if (!(event instanceof InputEvent)) return
  clearTimeout(typing)
  typing = setTimeout(openWaiting, pause)
}
addEventListener('input', hear, true)

// Whoever taps, or sends a form by the Enter key, types no more. What a box waits to say comes before what they want now.
const hold = (event: Event) => {
  if (!openWaiting()) return
  event.preventDefault()
  event.stopImmediatePropagation()
}
addEventListener('click', hold, true)

/** Browsers take a tap on what is behind a box for one on the box. */
function isBeside(box: Element, { clientX, clientY }: MouseEvent): boolean {
  const { left, right, top, bottom } = box.getBoundingClientRect()
  return clientX < left || clientX > right || clientY < top || clientY > bottom
}

/** What closes a box, unless the caller says otherwise. A page in another language has another word. */
export const usual = { ok: 'OK' }

/** Says something. Done when the user has closed the box. */
export const alert = (title: string, text: Content, ok = usual.ok): Promise<'ok'> =>
  ask({ title, text, buttons: { ok }, cls: 'alert' })

/** The box, sheet or menu that lies above all else. */
export const boxInFront = (): HTMLDialogElement | undefined =>
  [...document.querySelectorAll<HTMLDialogElement>('dialog[open]')].at(-1)

/**
 * Closes what lies above the page, or waits to, unanswered: boxes, sheets and menus, or those of a style. What is
 * `lasting` is none of the page's.
 */
export function closeBoxes(style = ':not(.lasting)'): void {
  for (const box of document.querySelectorAll<HTMLDialogElement>(`dialog:is([open], .waiting)${style}`))
    if (box.open) box.close(unanswered)
    else box.remove()
}

/** Leaves the box or sheet in front for the user, and says whether there was one. */
export function leaveBox(): boolean {
  const box = boxInFront()
  box?.close()
  return !!box
}

// Left to itself, Chromium may close several boxes at one press of the key, some of them unread.
addEventListener('keydown', event => {
  if (event.key !== 'Escape' || !boxInFront()?.matches('.messagebox')) return
  event.preventDefault()
  leaveBox()
})
