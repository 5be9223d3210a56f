/*
 * Offers the widgets of the first family under a second set of names. Most makers here just call
 * the one they are given and then set their own name as `cls`. The carousel and the text field
 * behave differently and so have classes of their own, passed to `widget`. Number, password and
 * select fields are wrapped once more, to mark a label next to them as the focus comes and goes.
 */
import type { Component, Settings } from '#framework/Component'
import { TextField } from '#framework/TextField'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_cartesian } from '#widgets/content/charts'
import { zv_img, zv_label } from '#widgets/content/label'
import { zv_dataitem, zv_dataview, zv_list } from '#widgets/content/lists'
import { zv_video } from '#widgets/content/media'
import { zv_checkbox, zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_number } from '#widgets/fields/number'
import { zv_password } from '#widgets/fields/password'
import { zv_radio, zv_segmentedbutton } from '#widgets/fields/radio'
import { zv_slider } from '#widgets/fields/slider'
import { zv_email, zv_search } from '#widgets/fields/text'
import { zv_textarea } from '#widgets/fields/textarea'
import { zv_container, zv_form } from '#widgets/layout/containers'
import { zv_fieldset } from '#widgets/layout/fieldset'
import { zv_actionsheet, zv_sheet } from '#widgets/layout/overlays'
import { Carousel, type zv_carousel, zv_panel } from '#widgets/layout/panels'
import { zv_tabpanel } from '#widgets/layout/tabs'
import { zv_grid } from './content/grid'
import { zv_indexbar } from './content/indexbar'
import { zv_nestedlist } from './content/trees'
import { zv_file } from './fields/file'
import { zv_hidden } from './fields/hidden'
import { zv_spinner } from './fields/numbers'
import { zv_toggle } from './fields/toggle'
import { zv_messagebox, zv_toast } from './layout/messages'
import { zv_navigationview } from './layout/navigationview'
import {
  zv_audio,
  zv_component,
  zv_datepickernative,
  zv_menu,
  zv_picker,
  zv_singleslider,
  zv_toolbar,
  zv_url,
} from './moreWidgets'
import './KUZ.css'

/**
 * The second family of widgets, in whose names some of the older screens are written. Most are those of the first, and are
 * found by either name.
 */
const named = <Make extends (settings?: never) => Component>(type: string, make: Make): Make =>
  ((settings?: never) => make(settings).set({ cls: type })) as Make

/**
 * From here to KUZvideo, settings go unchanged to the maker of the first family, and `cls` is set
 * on the finished component afterwards. A change to one of those makers therefore shows under both
 * names. The text is given separately from the constant's name, so the two have to be kept alike
 * by hand.
 */
export const KUZactionsheet = named('KUZactionsheet', zv_actionsheet)
export const KUZaudio = named('KUZaudio', zv_audio)
export const KUZbutton = named('KUZbutton', zv_button)
export const KUZcartesian = named('KUZcartesian', zv_cartesian)
export const KUZcheckboxfield = named('KUZcheckboxfield', zv_checkbox)
export const KUZComponent = named('KUZComponent', zv_component)
export const KUZcontainer = named('KUZcontainer', zv_container)
export const KUZdataitem = named('KUZdataitem', zv_dataitem)
export const KUZdataview = named('KUZdataview', zv_dataview)
export const KUZdatepicker = named('KUZdatepicker', zv_datepicker)
/**
 * Made by the same maker as KUZdatepicker; the two differ in `cls` alone.
 */
export const KUZdatepickerfield = named('KUZdatepickerfield', zv_datepicker)
export const KUZdatepickernativefield = named('KUZdatepickernativefield', zv_datepickernative)
export const KUZemailfield = named('KUZemailfield', zv_email)
export const KUZfieldset = named('KUZfieldset', zv_fieldset)
export const KUZfilefield = named('KUZfilefield', zv_file)
export const KUZformpanel = named('KUZformpanel', zv_form)
export const KUZgrid = named('KUZgrid', zv_grid)
export const KUZhiddenfield = named('KUZhiddenfield', zv_hidden)
export const KUZimg = named('KUZimg', zv_img)
export const KUZindexbardataview = named('KUZindexbardataview', zv_indexbar)
/**
 * `withLabelBeside` finds a label by its id, so one meant for the field "city" needs the `itemId`
 * "city_Label".
 */
export const KUZlabel = named('KUZlabel', zv_label)
export const KUZlist = named('KUZlist', zv_list)
export const KUZmenu = named('KUZmenu', zv_menu)
export const KUZmessagebox = named('KUZmessagebox', zv_messagebox)
export const KUZnavigationview = named('KUZnavigationview', zv_navigationview)
export const KUZnestedlist = named('KUZnestedlist', zv_nestedlist)
export const KUZpanel = named('KUZpanel', zv_panel)
export const KUZpicker = named('KUZpicker', zv_picker)
export const KUZradiofield = named('KUZradiofield', zv_radio)
export const KUZsearchfield = named('KUZsearchfield', zv_search)
export const KUZsegmentedbutton = named('KUZsegmentedbutton', zv_segmentedbutton)
export const KUZsheet = named('KUZsheet', zv_sheet)
export const KUZsinglesliderfield = named('KUZsinglesliderfield', zv_singleslider)
export const KUZsliderfield = named('KUZsliderfield', zv_slider)
export const KUZspinnerfield = named('KUZspinnerfield', zv_spinner)
export const KUZtabpanel = named('KUZtabpanel', zv_tabpanel)
export const KUZtextareafield = named('KUZtextareafield', zv_textarea)
export const KUZtoast = named('KUZtoast', zv_toast)
export const KUZtogglefield = named('KUZtogglefield', zv_toggle)
export const KUZtoolbar = named('KUZtoolbar', zv_toolbar)
export const KUZurlfield = named('KUZurlfield', zv_url)
export const KUZvideo = named('KUZvideo', zv_video)

/** A carousel that also turns without being told how fast. */
export const KUZcarousel = widget(
  'KUZcarousel',
  class extends Carousel {
    /**
     * A field of a subclass is set after the constructor of its base has run, so this value
     * replaces the one from Carousel, but code in that constructor wouldn't see it yet.
     */
    override delay = 1000
  },
) as typeof zv_carousel

/** A text field that loses the blanks around its text when the user leaves it. */
class TrimmedTextField extends TextField {
  /**
   * The listener sits on the field itself, not on its input. That works with "focusout", which
   * bubbles, and wouldn't with "blur". Being added in the constructor, it is there once for each
   * field, however often the field is drawn or moved.
   */
  constructor() {
    super()
    this.addEventListener('focusout', () => {
      // A record may have had nothing for it.
      const trimmed = String(this.value ?? '').trim()
      // Text that is already trimmed ends here, so merely passing through a field reports no
      // change. The comparison is strict on purpose of the empty case: null becomes "", which
      // differs from null, and so a record that had nothing holds "" afterwards. "  Asha Verma "
      // goes on as "Asha Verma", and blanks alone as "".
      if (trimmed === this.value) return
      // As if the user had typed it so: whatever keeps the text hears of it.
      this.take(trimmed)
      // Comes after `take`, so that the input shows the trimmed text and no longer what was typed.
      this.draw()
    })
  }
}
/**
 * Trimming belongs to this maker alone; the other text-like fields here, such as KUZemailfield and
 * KUZtextareafield, don't use TrimmedTextField.
 */
export const KUZtextfield = widget('KUZtextfield', TrimmedTextField)

/** The label of such a field may stand beside it, as "userId_Label" for "userId". It stands out while the user is there. */
const withLabelBeside =
  <C extends Component>(make: (settings?: Settings<C>) => C) =>
  (settings?: Settings<C>): C => {
    // The field is made first and handed back as it is, only with two listeners more, so callers
    // can use the wrapped maker like the plain one.
    const field = make(settings)
    for (const event of ['focusin', 'focusout'])
      field.addEventListener(event, () => {
        // Looked up at each event, because a field that was just made has no parent yet and its
        // label may be added later. The search covers everything inside the parent, not only
        // direct neighbours, and takes the first match. `CSS.escape` keeps an `itemId` with quotes
        // or backslashes from breaking the selector. Without a parent or a label, nothing happens.
        const label = field.parentElement?.querySelector(`[id="${CSS.escape(field.itemId)}_Label"]`)
        label?.classList.add('qev-modern-material-form-label')
        // The second argument sets the class instead of flipping it: entering takes it off,
        // leaving puts it on, even if an event comes twice. The class added above is never removed
        // here, so after the first visit a left label has both, and before it neither.
        label?.classList.toggle('qev-modern-material-form-inactive-label', event === 'focusout')
      })
    return field
  }

/**
 * `named` goes inside and the label outside, so the listeners are put on a component that already
 * has its `cls`. A further field gets the same behaviour by being wrapped like these.
 */
export const KUZnumberfield = withLabelBeside(named('KUZnumberfield', zv_number))
export const KUZpasswordfield = withLabelBeside(named('KUZpasswordfield', zv_password))
export const KUZselectfield = withLabelBeside(named('KUZselectfield', zv_select))
