import { html } from '#framework/markup'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'

export const long = 'पॉलिसीधारक का पूरा नाम, जैसा कि पहचान पत्र में लिखा है'

/** Puts widgets side by side under their types. */
export function stand(title: string, ...items: Node[]) {
  document.body.append(
    zv_container({ cls: 'stand', items: [zv_label({ text: html`<h2>${title}</h2>` }), ...items] }),
  )
}

/** A field empty, filled, in error, disabled and with a long Hindi label. */
export const states = (make: (settings: object) => Node, value: unknown, settings = {}) => [
  make({ label: 'Empty', required: true, ...settings }),
  make({ label: 'Filled', value, ...settings }),
  make({ label: 'In error', message: 'Please enter a valid value', ...settings }),
  make({ label: 'Disabled', disabled: true, value, ...settings }),
  make({ label: long, message: `${long} दर्ज करें`, ...settings }),
]
