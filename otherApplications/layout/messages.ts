import { Component } from '#framework/Component'
import { alert } from '#framework/MessageBox'
import type { Content } from '#framework/markup'
import { toast } from '#framework/toast'
import { widget } from '#framework/widget'

/** A message that waits to be shown. Code that has something to say at once calls `alert` or `toast` itself. */
class Message extends Component {
  override title = ''
  text: Content = ''
}
export const zv_messagebox = widget(
  'zv_messagebox',
  class extends Message {
    show = () => alert(this.title, this.text)
  },
)
export const zv_toast = widget(
  'zv_toast',
  class extends Message {
    show = () => toast(this.text)
  },
)
