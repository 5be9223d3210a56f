import { boxInFront } from './MessageBox'
import { type Content, show } from './markup'
import './toast.css'

let current: HTMLElement | undefined

/** Says something in passing: a short text that goes by itself, or makes room for the next. */
export function toast(text: Content): void {
  current?.remove()
  const message = document.createElement('div')
  current = message
  message.className = 'toast'
  message.role = 'status'
  // A box covers all that isn't in it.
  ;(boxInFront() ?? document.body).append(message)
  show(text, message)
  setTimeout(() => message.remove(), 4000)
}
