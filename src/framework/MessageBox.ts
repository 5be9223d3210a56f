import './MessageBox.css'
import { type Content, html, render } from './markup'

interface Box<Answer extends string> {
  title: string
  text: Content
  /** The buttons by the answer that each gives, in their order, with their texts. */
  buttons: { readonly [answer in Answer]?: string }
  /** The answer of whoever leaves the box without a button, by the Escape key or a tap beside it. */
  leave?: Answer
  cls?: string
}

let count = 0

/**
 * Asks something in a box that, as a rule, only its buttons close, and gives the answer. Nothing waits for it unless
 * the caller does. A box that the page itself closes never answers.
 */
export function ask<Answer extends string>({
  title,
  text,
  buttons,
  leave,
  cls,
}: Box<Answer>): Promise<Answer> {
  return new Promise(answer => {
    const dialog = document.createElement('dialog')
    const id = `box-${++count}`
    dialog.className = `messagebox ${cls ?? ''}`
    // Screen readers say both before the button that has the focus.
    dialog.role = 'alertdialog'
    dialog.setAttribute('aria-labelledby', `${id}-title`)
    dialog.setAttribute('aria-describedby', `${id}-text`)
    if (!leave) dialog.setAttribute('closedby', 'none')
    dialog.oncancel = event => {
      event.preventDefault()
      if (leave) dialog.close(leave)
    }
    dialog.onclick = event => {
      if (leave && event.target === dialog && isBeside(dialog, event)) dialog.close(leave)
    }
    dialog.onclose = () => {
      dialog.remove()
      if (dialog.returnValue) answer(dialog.returnValue as Answer)
    }
    const choices = Object.entries(buttons) as [Answer, string][]
    render(
      html`<h2 id="${id}-title">${title}</h2>
        <div class="text" id="${id}-text">${text}</div>
        <div class="buttons">
          ${choices.map(([value, caption]) => html`<button type="button" value=${value} @click=${() => dialog.close(value)}>${caption}</button>`)}
        </div>`,
      dialog,
    )
    document.body.append(dialog)
    dialog.showModal()
    // The button has the focus. A long text is read from its beginning all the same.
    dialog.scrollTop = 0
  })
}

/** Browsers take a tap on what is behind a box for one on the box. */
function isBeside(box: Element, { clientX, clientY }: MouseEvent): boolean {
  const { left, right, top, bottom } = box.getBoundingClientRect()
  return clientX < left || clientX > right || clientY < top || clientY > bottom
}

/** What closes a box, unless the caller says otherwise. A page in another language has another word. */
export const usual = { ok: 'OK' }

/** Says something. Done when the user has closed the box. */
export const alert = (title: string, text: Content, ok = usual.ok): Promise<'ok'> =>
  ask({ title, text, buttons: { ok }, leave: 'ok', cls: 'alert' })

/** The box, sheet or menu that lies above all else. */
export const boxInFront = (): HTMLDialogElement | undefined =>
  [...document.querySelectorAll<HTMLDialogElement>('dialog[open]')].at(-1)

/** Closes what a page has asked or said, unanswered. A box of the style `lasting` is none of the page's. */
export function closeBoxes(): void {
  for (const box of document.querySelectorAll<HTMLDialogElement>('.messagebox[open]:not(.lasting)'))
    box.close('')
}

/** The answers that decline what is asked, wherever their button stands, and those that have read what is said. */
const leaving = [
  ['no', 'cancel', 'skip'],
  ['ok', 'close'],
]

/**
 * Leaves the box or sheet in front for the user, and says whether there was one. What is asked is declined. A box whose
 * buttons all lead somewhere closes unanswered.
 */
export function leaveBox(): boolean {
  const box = boxInFront()
  const button = leaving
    .map(answers => answers.map(answer => `:scope > .buttons > [value=${answer}]`).join())
    .map(selector => box?.querySelector<HTMLElement>(selector))
    .find(Boolean)
  if (button) button.click()
  else box?.close('')
  return !!box
}
