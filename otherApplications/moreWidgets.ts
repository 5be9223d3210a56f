import { Component } from '#framework/Component'
import { Draw } from '#framework/Draw'
import { Img } from '#framework/Img'
import { Label } from '#framework/Label'
import { html, render } from '#framework/markup'
import { Select } from '#framework/Select'
import { Slider } from '#framework/Slider'
import { TextArea } from '#framework/TextArea'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'
import { DateField } from '#widgets/fields/date'
import { Container } from '#widgets/layout/containers'
import { Sheet } from '#widgets/layout/overlays'
import '../src/widgets/fields/fields.css'
import '../src/widgets/fields/slider.css'
import './moreWidgets.css'

/** Types that differ little from those of the portal, or only in their names. */

export const zv_component = widget('zv_component', class extends Label {})
export const zv_image = widget('zv_image', class extends Img {})
export const zv_draw = widget('zv_draw', class extends Draw {})
export const zv_toolbar = widget('zv_toolbar', class extends Container {})

export const zv_picker = widget('zv_picker', class extends Select {})
export const zv_date = widget('zv_date', class extends DateField {})
export const zv_datepickernative = widget('zv_datepickernative', class extends DateField {})
export const zv_singleslider = widget('zv_singleslider', class extends Slider {})

export const zv_url = widget(
  'zv_url',
  class extends TextField {
    override inputType: TextField['inputType'] = 'url'
  },
)

/** Shows what is typed in capitals. The value keeps the letters as they were typed. */
export const zv_textareaupper = widget(
  'zv_textareaupper',
  class extends TextArea {
    override capitals = 'characters' as const
  },
)

/** A sheet of buttons from the left edge. */
export const zv_menu = widget(
  'zv_menu',
  class extends Sheet {
    override side = 'left' as const
  },
)

/** Nothing is fetched before the user presses play. */
export const zv_audio = widget(
  'zv_audio',
  class extends Component {
    src = ''

    override draw(): void {
      render(html`<audio src=${this.src} preload="none" controls></audio>`, this)
    }
  },
)
