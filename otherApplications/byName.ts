/*
 * Finds the function that makes a widget from the text of its type, and imports the module that
 * holds it only at that moment. A table pairs type names, separated by spaces, with a function
 * that imports their module. The lookup picks a row, awaits its import and takes the export whose
 * name equals the type, so a name in the table must be spelled just as the export is. A new widget
 * needs its name in a row, unless it begins with `KUZ`.
 */
import type { Component } from '#framework/Component'

/**
 * The shape that `widgetNamed` promises by a cast. The compiler therefore does not notice a name
 * in the table that its module does not export; the lookup would give `undefined` at run time.
 */
type Make = (settings?: object) => Component

/** Where each widget type is at home. */
const modules: [types: string, load: () => Promise<object>][] = [
  ['zv_button', () => import('#widgets/content/button')],
  ['zv_togglebtn', () => import('./content/togglebutton')],
  ['zv_img zv_label', () => import('#widgets/content/label')],
  ['zv_indexbar', () => import('./content/indexbar')],
  ['zv_dock', () => import('#widgets/layout/dock')],
  ['zv_container zv_form', () => import('#widgets/layout/containers')],
  ['zv_fieldset', () => import('#widgets/layout/fieldset')],
  ['zv_titlebar', () => import('#widgets/layout/titlebar')],
  ['zv_navigationview', () => import('./layout/navigationview')],
  ['zv_messagebox zv_toast', () => import('./layout/messages')],
  ['zv_email zv_mobile zv_search zv_text zv_textnumber zv_textupper', () => import('#widgets/fields/text')],
  ['zv_password', () => import('#widgets/fields/password')],
  ['zv_textarea', () => import('#widgets/fields/textarea')],
  ['zv_checkbox zv_select', () => import('#widgets/fields/choice')],
  ['zv_toggle', () => import('./fields/toggle')],
  ['zv_radio zv_segmentedbutton', () => import('#widgets/fields/radio')],
  ['zv_number', () => import('#widgets/fields/number')],
  ['zv_slider', () => import('#widgets/fields/slider')],
  ['zv_numberWithDecimal zv_spinner', () => import('./fields/numbers')],
  [
    'zv_audio zv_component zv_date zv_datepickernative zv_draw zv_image zv_menu zv_picker zv_singleslider zv_textareaupper zv_toolbar zv_url',
    () => import('./moreWidgets'),
  ],
  ['zv_file', () => import('./fields/file')],
  ['zv_hidden', () => import('./fields/hidden')],
  ['zv_datepicker', () => import('#widgets/fields/date')],
  ['zv_dataitem zv_dataview zv_list', () => import('#widgets/content/lists')],
  ['zv_cartesian zv_lyingbars zv_polarchart', () => import('#widgets/content/charts')],
  ['zv_actionsheet zv_sheet', () => import('#widgets/layout/overlays')],
  ['zv_carousel zv_panel', () => import('#widgets/layout/panels')],
  ['zv_nestedlist zv_treelistmodern', () => import('./content/trees')],
  ['zv_video', () => import('#widgets/content/media')],
  ['zv_grid', () => import('./content/grid')],
  ['zv_tabpanel', () => import('#widgets/layout/tabs')],
  ['zv_consentcontainer zv_disclaimercontainer', () => import('./layout/Consent')],
  ['zv_menuIcon zv_mstepper zv_processstepcontainer zv_steplistcontainer', () => import('./layout/Steps')],
  [
    'trackRequestHistoryDataItem trackRequestHistoryDataView trackServiceRequestDataItem trackServiceRequestDataView',
    () => import('./content/TrackRequest'),
  ],
  ['feedback feedbackTipMenu', () => import('#widgets/feedback/Feedback')],
  ['leftmenutreelist', () => import('./menus/LeftMenu')],
  ['zv_amountslider', () => import('./fields/AmountSlider')],
  ['zv_appmenuview', () => import('./menus/AppMenuView')],
  ['zv_dashboardwidget', () => import('./layout/DashBoardWidget')],
  ['zv_feedbackform', () => import('#widgets/feedback/FeedbackForm')],
  ['zv_mobilewithcountrycode', () => import('#widgets/fields/MobileWithCountryCode')],
  ['zv_pdfsharebutton', () => import('#widgets/content/PdfShareButton')],
  ['zv_resendotpbutton', () => import('#widgets/content/ResendOTPButton')],
  ['zv_searchwindow', () => import('#widgets/forms/SearchWindow')],
  ['qevchoosepaymentgatewayview', () => import('./payment/PaymentGateway')],
  ['underwriting', () => import('./forms/UnderWriting')],
  ['marketingmenu', () => import('./menus/MarketingMenu')],
  ['qnirecentquotes', () => import('./content/RecentQuotes')],
  ['marketinglanding1 posters', () => import('./menus/posters')],
  ['moderngenericheader', () => import('#widgets/layout/moderngenericheader')],
  [
    'csgenericmodernheader d2cgenericmodernheader loginheader qevgenericmodernheader qevmodernloginheader',
    () => import('./menus/headers'),
  ],
]

/**
 * For a widget type that is known only as a text, such as one that a service names: fetches its module, if need be,
 * and gives the function that makes one. Nothing for a type that isn't known.
 */
export async function widgetNamed(type: string): Promise<Make | undefined> {
  // The names are split so that whole ones are compared. A search within the text would find
  // 'zv_datepicker' inside 'zv_datepickernative', whose row comes earlier, and import the wrong
  // module.
  const home = modules.find(([types]) => types.split(' ').includes(type))?.[1]
  // Types with this prefix have no rows, as they share one module. Whether such a type exists
  // shows only after the import: 'KUZnothing' loads the module and still gives `undefined`.
  const load = type.startsWith('KUZ') ? () => import('./KUZ') : home
  // An unknown type ends at `load` without any import. An import that fails rejects the promise,
  // so callers can tell it from an unknown type.
  return load && ((await load()) as Record<string, Make>)[type]
}
