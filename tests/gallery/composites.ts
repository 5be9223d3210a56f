/*
 * Fills the gallery with stands for the widgets that are put together from simpler ones: sliders,
 * forms, docks, steps, lists, and windows that open on a click. Many appear twice, once with
 * ordinary values and once with the shared long text or other options, so that both can be
 * compared. Most samples are built while the module loads; menus, boxes, toasts and further pages
 * are made by the handlers of buttons.
 */
import more from '@material-design-icons/svg/filled/more_vert.svg?raw'
import policy from '@material-design-icons/svg/filled/policy.svg?raw'
import { toast } from '#framework/toast'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_list } from '#widgets/content/lists'
import { zv_video } from '#widgets/content/media'
import { zv_pdfsharebutton } from '#widgets/content/PdfShareButton'
import { zv_resendotpbutton } from '#widgets/content/ResendOTPButton'
import { zv_feedbackform } from '#widgets/feedback/FeedbackForm'
import { zv_mobilewithcountrycode } from '#widgets/fields/MobileWithCountryCode'
import { zv_searchwindow } from '#widgets/forms/SearchWindow'
import { zv_container } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { zv_indexbar } from '../../otherApplications/content/indexbar'
import {
  trackRequestHistoryDataView,
  trackServiceRequestDataView,
} from '../../otherApplications/content/TrackRequest'
import { zv_togglebtn } from '../../otherApplications/content/togglebutton'
import { zv_amountslider } from '../../otherApplications/fields/AmountSlider'
import { zv_consentcontainer, zv_disclaimercontainer } from '../../otherApplications/layout/Consent'
import { zv_dashboardwidget } from '../../otherApplications/layout/DashBoardWidget'
import { zv_messagebox, zv_toast } from '../../otherApplications/layout/messages'
import { zv_navigationview } from '../../otherApplications/layout/navigationview'
import {
  zv_menuIcon,
  zv_mstepper,
  zv_processstepcontainer,
  zv_steplistcontainer,
} from '../../otherApplications/layout/Steps'
import { zv_audio, zv_component, zv_menu, zv_toolbar } from '../../otherApplications/moreWidgets'
import { long, stand } from './stand'

// The second slider starts at 500, far below its minimum of 1000000, to show what becomes of a
// value outside the range.
stand(
  'zv_amountslider',
  zv_amountslider({
    sliderLabel: 'Type the amount',
    minValue: 1000000,
    maxValue: 50000000,
    increment: 100000,
  }),
  zv_amountslider({
    sliderLabel: long,
    minValue: 1000000,
    maxValue: 50000000,
    increment: 100000,
    value: 500,
  }),
)
// The preset code is the value of one of the rows, India, not its text.
stand(
  'zv_mobilewithcountrycode',
  zv_mobilewithcountrycode({
    countryCodeLabel: 'Country Code',
    countryCodeVal: '+91',
    mobileFieldLabel: 'Mobile Number',
    required: true,
    rows: [
      { text: 'India', value: '+91' },
      { text: 'Norway', value: '+47' },
    ],
  }),
)
// One consent is given beforehand and the other has no value at all. The disclaimer nests texts
// within a text, next to a plain one.
stand(
  'zv_consentcontainer, zv_disclaimercontainer, zv_pdfsharebutton',
  zv_consentcontainer({
    customerConsentNote: 'Please agree',
    consentData: [{ text: long, value: true }, { text: 'B' }],
  }),
  zv_disclaimercontainer({
    disclaimerData: [{ text: long, subTextList: [{ data: [{ text: 'A' }, { text: long }] }] }, { text: 'B' }],
  }),
  zv_pdfsharebutton({ text: 'Illustration' }),
)
stand(
  'zv_feedbackform',
  zv_feedbackform({ feedbackTxnArray: [{ question: 'Was it easy?' }] }),
  zv_feedbackform({ questionObj: false, sliderObj: false, feedbackTxnArray: [{ question: long }] }),
)
stand(
  'zv_resendotpbutton',
  zv_resendotpbutton({ btnLabel: 'Resend OTP' }),
  zv_resendotpbutton({ btnLabel: long, asLink: true }),
)
// Each dock gets a container with the class screen to itself, so the two don't share one place.
// The second has a label and two buttons competing for the width.
stand(
  'zv_dock',
  zv_container({
    cls: 'screen',
    items: [zv_dock({ items: [zv_button({ text: 'Next', cls: 'main' })] })],
  }),
  zv_container({
    cls: 'screen',
    items: [
      zv_dock({
        items: [
          zv_label({ text: long }),
          zv_button({ text: 'Back', cls: 'second' }),
          zv_button({ text: long, cls: 'main' }),
        ],
      }),
    ],
  }),
)
/**
 * Shared by two of the widgets below; the long text stands in the middle, between two short
 * neighbours.
 */
const steps = [
  { text: 'Basic details', fontAwesomeicon: policy, colorCode: '#d6e6f2' },
  { text: long, fontAwesomeicon: policy, colorCode: '#fdf0cf' },
  { text: 'Quote', fontAwesomeicon: more, colorCode: '#dcefe3' },
]
// The stepper takes its icons and texts as parallel lists, so each needs as many entries as
// numberOfSteps says, four here.
stand(
  'zv_steplistcontainer, zv_processstepcontainer, zv_mstepper, zv_menuIcon, zv_dashboardwidget',
  zv_steplistcontainer({ stepList: steps }),
  zv_processstepcontainer({ processData: steps }),
  zv_mstepper({
    numberOfSteps: 4,
    activeStep: 2,
    stepIcons: [policy, more, policy, more],
    stepText: ['Basics', 'Product', long, 'Quote'],
  }),
  zv_menuIcon({ menuIcon: policy, stepNo: 1, stepText: 'New quote' }),
  zv_dashboardwidget({ packageName: 'Quotes', backColor: '#d6e6f2' }),
  zv_dashboardwidget({
    packageName: 'Quotes',
    isSubScribe: true,
    hideSubScribe: true,
    needCarousel: true,
    modules: [zv_label({ text: 'Compare' }), zv_label({ text: 'Illustrate' })],
  }),
)
// The two views get their dates in different forms, year first in one and day first in the other.
stand(
  'trackServiceRequestDataView, trackRequestHistoryDataView',
  trackServiceRequestDataView({
    rows: [{ serviceRequestDate: '2026-11-30', serviceRequestId: 'SR1', actionStatusDesc: long }],
    // The handler receives the row that was chosen, and the toast shows its id.
    viewHandler: request => toast(`You want to see ${request.serviceRequestId}`),
  }),
  trackRequestHistoryDataView({ rows: [{ enteredDate: '30/11/2026', historyStatusDesc: 'Received' }] }),
)

/**
 * Thirteen letters with a hundred rows each make 1300 rows, enough for jumping by letter to be
 * seen. The list has a name of its own because the index bar has to be given the very list that
 * stands beside it.
 */
const letters = zv_list({
  cls: 'long',
  // A hundred rows for each.
  rows: [...'ABCDEFGHIJKLM'].flatMap(letter => Array<string>(100).fill(letter)),
  template: letter => `${letter} ${long}`,
})
stand(
  'zv_indexbar, zv_navigationview, zv_toolbar, zv_togglebtn, zv_component',
  zv_container({
    cls: 'besides',
    items: [letters, zv_indexbar({ letters: 'ABCDEFGHIJKLM', list: letters })],
  }),
  navigation(),
  zv_toolbar({ items: [zv_button({ text: 'One' }), zv_button({ icon: more, tooltip: 'More' })] }),
  zv_togglebtn({ text: 'Notify me' }),
  zv_togglebtn({ text: 'Notify me', pressed: true }),
  zv_component({ text: long }),
)

/**
 * Builds a view that starts with page 1, where the button of each page adds the next. A further
 * page is made on the click and not before, as the chain would otherwise never end. The handler
 * may use view although next(1) runs while view is still being assigned, because it reads it
 * later; next itself must not touch view directly.
 */
function navigation() {
  const view = zv_navigationview({ items: [next(1)] })
  function next(number: number): Node {
    return zv_button({ text: `Page ${number}: next`, handler: () => view.add(next(number + 1)) })
  }
  return view
}

// The search button refers to a constant declared further down. That works because its handler
// reads it on the click, when the whole module has run.
stand(
  'zv_menu, zv_messagebox, zv_toast, zv_searchwindow',
  zv_button({
    text: 'Menu',
    handler: () => void zv_menu({ items: [zv_button({ text: 'One' })] }).show(),
  }),
  zv_button({
    text: 'Box',
    handler: () => void zv_messagebox({ title: 'Title', text: long }).show(),
  }),
  zv_button({ text: 'Toast', handler: () => zv_toast({ text: long }).show() }),
  zv_button({ text: 'Search', handler: () => void search.show() }),
)
/**
 * Made once and shown again on each click, whereas the menu, the box and the toast are made anew
 * every time.
 */
const search = zv_searchwindow({
  searchStore: [
    { value: 'ZOZApplicationID', displayvalue: 'Quote Number' },
    { value: 'Date', displayvalue: 'Date' },
  ],
})
// The window is no part of a stand, so it has to be put into the page here.
document.body.append(search)

stand('zv_audio, zv_video', zv_audio({ src: 'none.mp3' }), zv_video({ src: 'none.mp4' }))
