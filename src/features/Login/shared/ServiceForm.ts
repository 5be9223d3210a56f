import type { Reply } from '#core/services/call'
import { locale } from '#core/texts/locale'
import { Form, fieldOf } from '#framework/Form'
import { alert } from '#framework/MessageBox'
import { type Content, html, markup, type TemplateResult } from '#framework/markup'
import { zv_label } from '#widgets/content/label'
import { LoginLocale } from '../LoginLocale'
import { codeText, type Result, resultOf } from './results'

const text = locale.getConfigs(LoginLocale)

/** What a form does when its service refuses. */
export interface Refusal {
  /** One of our own texts, with its simple markup. What a service says goes into a template, which escapes it. */
  text: string | TemplateResult
  /** Says it in a box; as a rule it stands above the form. */
  inBox?: boolean
  /** Counts only as the sole reason: beside others it says nothing. */
  alone?: boolean
  /** The field, by its name, that the text is about. */
  marks?: string
  /** The field that gets the cursor. */
  focus?: string
}

/**
 * What a service's refusals mean, by their code. `other` stands for all codes without a row, and `failed` for a
 * service that gives no code or can't be reached. Without these the generic text does.
 */
export type Refusals = { [code: string]: Refusal | undefined; other?: Refusal; failed?: Refusal }

/** The code with which a service refuses; empty when it gives none. */
export const refusalCode = ({
  status,
  body,
}: Reply<{ errorCode: unknown; resultInfoList: Result[] }>): string =>
  (status === 400 && codeText(body.errorCode)) || (resultOf(body)?.resultCode ?? '')

/** A form whose service may refuse. What that says stands above the fields, which keep what was typed. */
export class ServiceForm extends Form {
  answer = zv_label({ hidden: true, announced: true })

  override connectedCallback(): void {
    super.connectedCallback()
    if (!this.answer.isConnected) this.body.prepend(this.answer)
  }

  /** Says something above the form, as an error or as a success; the empty text takes it away. */
  tell(message: Content, style: 'C_error' | 'C_success' = 'C_error'): void {
    this.answer.classList.remove('C_error', 'C_success')
    this.answer.set({ text: message, hidden: !message, cls: style })
    // The button may be a screen further down.
    if (message) this.answer.scrollIntoView({ block: 'center' })
  }

  /** Does what a table says of a refusal or failure. */
  refuse(refusals: Refusals, reply: Reply<object>): void {
    const code = refusalCode(reply)
    const rest = code ? refusals.other : refusals.failed
    this.showRefusals([refusals[code] ?? rest ?? { text: text.ID_LOGIN_GENERIC_TEXT }])
  }

  /** Shows one or more reasons at once, a line each. */
  showRefusals(refusals: readonly Refusal[]): void {
    const lines = refusals.filter(({ inBox }) => !inBox)
    this.tell(lines.length ? lines.map(line => html`<div>${shown(line.text)}</div>`) : '')
    for (const { text: reason, inBox, marks } of refusals) {
      if (marks) fieldOf(this, marks)?.set({ message: String(reason) })
      // Whoever has read it goes on where the reasons lead.
      if (inBox) alert(text.ID_SIGNUP_DISCLAIMER_CHECK_ALERT, shown(reason)).then(() => this.lead(refusals))
    }
    this.lead(refusals)
  }

  /** Puts the cursor where the last reason wants it. What a marked field holds is somebody else's, and typed anew. */
  private lead(refusals: readonly Refusal[]): void {
    const { focus, marks } = refusals.findLast(each => each.focus || each.marks) ?? {}
    const name = focus ?? marks
    if (!name || this.isTypedIn) return
    const field = fieldOf(this, name)
    field?.focus()
    if (!focus) field?.querySelector('input')?.select()
  }
}

const shown = (text: Refusal['text']): Content => (typeof text === 'string' ? markup(text) : text)
