import type { Component, Settings } from '#framework/Component'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'
import { zv_select } from '#widgets/fields/choice'
import { zv_number } from '#widgets/fields/number'
import { zv_password } from '#widgets/fields/password'
import { Carousel } from '#widgets/layout/panels'
import './KUZ.css'

/** The second family of widgets, in whose names some of the older screens are written. Most are those of the first. */
export { zv_button as KUZbutton } from '#widgets/content/button'
export { zv_cartesian as KUZcartesian } from '#widgets/content/charts'
export { zv_img as KUZimg, zv_label as KUZlabel } from '#widgets/content/label'
export {
  zv_dataitem as KUZdataitem,
  zv_dataview as KUZdataview,
  zv_list as KUZlist,
} from '#widgets/content/lists'
export { zv_video as KUZvideo } from '#widgets/content/media'
export { zv_checkbox as KUZcheckboxfield } from '#widgets/fields/choice'
export { zv_datepicker as KUZdatepicker, zv_datepicker as KUZdatepickerfield } from '#widgets/fields/date'
export { zv_radio as KUZradiofield, zv_segmentedbutton as KUZsegmentedbutton } from '#widgets/fields/radio'
export { zv_slider as KUZsliderfield } from '#widgets/fields/slider'
export { zv_email as KUZemailfield, zv_search as KUZsearchfield } from '#widgets/fields/text'
export { zv_textarea as KUZtextareafield } from '#widgets/fields/textarea'
export { zv_container as KUZcontainer, zv_form as KUZformpanel } from '#widgets/layout/containers'
export { zv_fieldset as KUZfieldset } from '#widgets/layout/fieldset'
export { zv_actionsheet as KUZactionsheet, zv_sheet as KUZsheet } from '#widgets/layout/overlays'
export { zv_panel as KUZpanel } from '#widgets/layout/panels'
export { zv_tabpanel as KUZtabpanel } from '#widgets/layout/tabs'
export { zv_grid as KUZgrid } from './content/grid'
export { zv_indexbar as KUZindexbardataview } from './content/indexbar'
export { zv_nestedlist as KUZnestedlist } from './content/trees'
export { zv_file as KUZfilefield } from './fields/file'
export { zv_hidden as KUZhiddenfield } from './fields/hidden'
export { zv_spinner as KUZspinnerfield } from './fields/numbers'
export { zv_toggle as KUZtogglefield } from './fields/toggle'
export { zv_messagebox as KUZmessagebox, zv_toast as KUZtoast } from './layout/messages'
export { zv_navigationview as KUZnavigationview } from './layout/navigationview'
export {
  zv_audio as KUZaudio,
  zv_component as KUZComponent,
  zv_datepickernative as KUZdatepickernativefield,
  zv_menu as KUZmenu,
  zv_picker as KUZpicker,
  zv_singleslider as KUZsinglesliderfield,
  zv_toolbar as KUZtoolbar,
  zv_url as KUZurlfield,
} from './moreWidgets'

/** A carousel that also turns without being told how fast. */
export const KUZcarousel = widget(
  'KUZcarousel',
  class extends Carousel {
    override delay = 1000
  },
)

/** A text field that loses the blanks around its text when the user leaves it. */
class TrimmedTextField extends TextField {
  constructor() {
    super()
    this.addEventListener('focusout', () => {
      this.value = this.value.trim()
      this.draw()
    })
  }
}
export const KUZtextfield = widget('KUZtextfield', TrimmedTextField)

/** The label of such a field may stand beside it, as "userId_Label" for "userId". It stands out while the user is there. */
const withLabelBeside =
  <C extends Component>(make: (settings?: Settings<C>) => C) =>
  (settings?: Settings<C>): C => {
    const field = make(settings)
    for (const event of ['focusin', 'focusout'])
      field.addEventListener(event, () => {
        const label = field.parentElement?.querySelector(`[id="${CSS.escape(field.itemId)}_Label"]`)
        label?.classList.add('qev-modern-material-form-label')
        label?.classList.toggle('qev-modern-material-form-inactive-label', event === 'focusout')
      })
    return field
  }

export const KUZnumberfield = withLabelBeside(zv_number)
export const KUZpasswordfield = withLabelBeside(zv_password)
export const KUZselectfield = withLabelBeside(zv_select)
