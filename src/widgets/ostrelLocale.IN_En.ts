// biome-ignore-all format: one line a text
export default {
  SEARCH_LANDING_APPLY: 'SEARCH',
  SEARCH_LANDING_CLEARALLFILTERS: 'CLEAR',
  /** {0} is the criterion. */
  SEARCH_LANDING_ENTER: 'Enter {0}',
  SEARCH_LANDING_RESET: 'RESET',
  SEARCH_LANDING_SEARCH_CRITERIA: 'Search By',
  SEARCH_BY_FROM_DATE: 'From Date',
  SEARCH_BY_TO_DATE: 'To Date',
  Need_Help: 'Need Help',
  Register_Feedback: 'Register Portal Feedback',
  Track_Feedback: 'Track Portal Feedback',
  resend_message: 'Resend OTP link will Enable in {0} seconds',
  ID_DASHBOARD_LEFTMENU_OFFICELOCATOR: 'Office Locator',
  ID_DASHBOARD_LEFTMENU_KNOWYOURPRODUCTS: 'Know Our Products',
}
