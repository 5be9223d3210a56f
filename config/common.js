// For every environment whose own file says nothing else. Each of these names has to be there, for this application or
// for others of the suite that read the same script.

// Services
var bff_context = 'BFFService'
var Agent_bff_context = 'AgentBFFService'
var sales_bff_context = 'TrevinBFFService'
var ARX_DOMAIN = 'arx.qev.example:8080'
var ARX_IP_ADDRESS = 'http://arx.qev.example:8080/'
var CCMS_IP_ADDRESS = 'http://ccms.qev.example/'
var DMS_IP_ADDRESS = ''
var CMS_SITE_MAINTENANCE_URL = 'https://cms.qev.example/site-maintenance'

// Folders, seen from the page
var dataPath = '../VLCore'
var CDN_RESOURCES_PATH = '../CDNResources/'
var UI_Images_Path = '../../VLCore'

// The services' public key
var PUBLIC_KEY_FOR_ENCRYPTION =
  'MIGfMA0GCSqGSIb3DQEBAQUAA4GNADCBiQKBgQCQzt824eTDEpWqCDs4xT1PZP5i90dnEH1ir/6KtbYoWCIyWL6nxf2Q3eYMeAEaZPAWw6OsFv+6F58e9JJ7wt/R0XQGAsq5S6Ww8p3FudC71UEoXK9doLYZDjdMiceA+YvjltMJLfY8V1UEFR5lVdI8Pb/yoTaN2/MKdfiq+YiyZwIDAQAB'

// Payment: where its forms are posted
var PAYMENT_PAYNOW_BILLDESK_URL = 'https://billdesk.example/pay'
var PAYMENT_PAYNOW_STANDERDCHART_URL = 'https://standardchartered.example/pay'
var PAYMENT_PAYNOW_AXISBANK_URL = 'https://axisbank.example/pay'
var QEV_AXIS_STANDERD_PAYMENT_GATEWAY_HIDDEN = true

// Session. A sign-in sent sooner than REMOTE_ACCESS_TIME_IN_SEC after its form opened is reported as a robot's.
var UI_SESSION_TIMEOUT_TIME_IN_MINUTES = 5
var UI_SESSION_TIMEOUT_RUNNER_INTERVAL_IN_SECONDS = 10
var TREVIN_UI_SESSION_TIMEOUT = 600000
var REMOTE_ACCESS_TIME_IN_SEC = 5

// Sign-in
var mpin_func_key = true
var isEmployeePortal = true
var ShowBuildVersion = false

// Feedback. feedbackManiFest keeps the feedback after sign-in to one layout, "classic" or "modern".
var showFeedbackContainer = false
var preloginFeedbackComponent = false
var preloginclassicFeedbackComponent = false
var postAgentLoginFeedback = false
var postloginFeedback = false
var feedbackManiFest = ''
var postTrevinLoginFeedback = false
var postFennickLoginFeedback = false
var showLeftMenuFeedback = false
var hideOldFeedback = false
var feedbackEnableFlag = false
var commentsLength = 2000

// Entries on a page of a list
var AG_POLICY_ALERT_PAGE_LIMIT = 10
var AG_REMINDER_PAGE_LIMIT = 5
var AG_POLICY_SEARCH_PAGE_LIMIT = 10
var CP_NOTIFICATIONS_PAGE_LIMIT = 10
var CP_REMINDER_PAGE_LIMIT = 10

// Other applications of the suite
var disableClaims = true
var disableAnalyticsReports = true
var disablePreferences = true
var showReconFlag = true
var WEB_APPLICATION_VERSION = '6.6.0.0.0'
