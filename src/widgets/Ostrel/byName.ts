/*
 * Finds the maker of a widget from its type name, loading modules only on demand. A table pairs
 * space-separated type names with the import of the module that exports them; a lookup picks the
 * entry, awaits its import and reads the export of the same name. A type added to a module can be
 * found here only once its name is in the table too.
 */
import type { Component } from '#framework/Component'

type Make = (settings?: object) => Component

/** Where each widget type is at home. */
const modules: [types: string, load: () => Promise<object>][] = [
  [
    'zv_button zv_checkbox zv_container zv_form zv_img zv_label zv_password zv_select zv_text zv_textnumber zv_titlebar',
    () => import('./basics'),
  ],
  [
    'zv_email zv_fieldset zv_mobile zv_number zv_numberWithDecimal zv_radio zv_textarea zv_textareaupper zv_textupper',
    () => import('./fields'),
  ],
  [
    'zv_file zv_hidden zv_picker zv_search zv_segmentedbutton zv_singleslider zv_slider zv_spinner zv_toggle zv_url',
    () => import('./moreFields'),
  ],
  [
    'zv_component zv_image zv_indexbar zv_menu zv_messagebox zv_navigationview zv_toast zv_togglebtn zv_toolbar',
    () => import('./moreWidgets'),
  ],
  ['zv_date zv_datepicker zv_datepickernative', () => import('./dates')],
  ['zv_dataitem zv_dataview zv_list', () => import('./lists')],
  ['zv_cartesian zv_draw zv_polarchart', () => import('./charts')],
  ['zv_actionsheet zv_sheet', () => import('./overlays')],
  ['zv_carousel zv_panel', () => import('./panels')],
  ['zv_nestedlist zv_treelistmodern', () => import('./trees')],
  ['zv_audio zv_video', () => import('./media')],
  ['zv_grid', () => import('./grid')],
  ['zv_tabpanel', () => import('./tabs')],
  ['zv_consentcontainer zv_disclaimercontainer', () => import('./Consent')],
  ['zv_menuIcon zv_mstepper zv_processstepcontainer zv_steplistcontainer', () => import('./Steps')],
  [
    'trackRequestHistoryDataItem trackRequestHistoryDataView trackServiceRequestDataItem trackServiceRequestDataView',
    () => import('./TrackRequest'),
  ],
  ['feedback feedbackTipMenu', () => import('./Feedback')],
  ['leftmenutreelist', () => import('./LeftMenu')],
  ['zv_amountslider', () => import('./AmountSlider')],
  ['zv_appmenuview', () => import('./AppMenuView')],
  ['zv_dashboardwidget', () => import('./DashBoardWidget')],
  ['zv_feedbackform', () => import('./FeedbackForm')],
  ['zv_mobilewithcountrycode', () => import('./MobileWithCountryCode')],
  ['zv_pdfsharebutton', () => import('./PdfShareButton')],
  ['zv_resendotpbutton', () => import('./ResendOTPButton')],
  ['zv_searchwindow', () => import('./SearchWindow')],
  ['qevchoosepaymentgatewayview', () => import('./PaymentGateway')],
]

/**
 * For a widget type that is known only as a text, such as one that a service names: fetches its module, if need be,
 * and gives the function that makes one. Nothing for a type that isn't known.
 */
export async function widgetNamed(type: string): Promise<Make | undefined> {
  // Splitting compares whole names. A search in the plain text would let "zv_feed" match the entry
  // of "zv_feedbackform". The empty text matches nothing, as no entry has two spaces in a row.
  const load = modules.find(([types]) => types.split(' ').includes(type))?.[1]
  // For "zv_label" the first entry matches, `./basics` is imported, and its export `zv_label`
  // comes back. The cast is unchecked: a name that is listed but not exported gives undefined,
  // like an unknown type. A failed import rejects, so callers must tell that from undefined.
  return load && ((await load()) as Record<string, Make>)[type]
}
