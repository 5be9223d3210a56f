// What a deployment may leave out of its settings: the application has these values built in.

// The outside service that tells the caller's public address, as JSON with padding. Without one, reports of suspected
// robots do without it.
var IP_INFORMATION_URL = ''

// The maps service, and the key that it gave for this portal. Without a key there are no maps.
var MAPS_IP_ADDRESS = 'https://maps.googleapis.com/'
var MAPS_KEY = ''

// Where an agent's new MPIN is registered. Without an address, nobody is offered to set one.
var MPIN_REGISTER_URL = ''

// Stands in the signature of every sign-in request. The services hold the same text.
var SIGNATURE_TEXT = 'varnel/agent/signin/'
var CAPTCHA_SITE_KEY = ''

// What the agents' services call somebody who asks for his or her own figures.
var AGENT_USER_TYPE = 'AGENT'

// Mailboxes
var PORTAL_SUPPORT_MAIL = 'portal.support@qev.example'
var AGENT_SUPPORT_MAIL = 'agent.support@qev.example'

// Staff sign in with the first part of their mail address; these follow it.
var STAFF_MAIL_TAILS = ['@qev.example']

// App stores. The installed package's name is appended to the Android address, an application's number to the
// iOS one. The first iOS page serves every application that has none of its own.
var ANDROID_STORE_URL = 'https://play.google.com/store/apps/details?id='
var IOS_STORE_URL = 'https://apps.apple.com/app/id'
/** @type {Record<string, string>} */
var IOS_STORE_PAGES = { AG: 'https://ios-store.example/agents' }

// Pages of other sites, by their key in the address registry
var OUTSIDE_PAGES = {
  BENEFITILLUSTRATOR: 'https://illustration.qev.example/',
  CHATBOT_REDIRECTURL: 'https://chatbot.example/account-linking',
  ID_URL_FOR_PLAN_INDEX: 'https://plans.qev.example/login',
  ID_URL_FOR_CORBELIN: 'https://plans.qev.example/corbelin',
  ID_URL_FOR_POMERAD: 'https://plans.qev.example/pomerad',
  ID_URL_FOR_AMBRISEL: 'https://plans.qev.example/ambrisel',
  ID_URL_FOR_QUORVIK: 'https://plans.qev.example/quorvik',
  ID_URL_FOR_CHELMORIA: 'https://plans.qev.example/chelmoria',
  ID_URL_FOR_TRUVESK: 'https://plans.qev.example/truvesk',
  QEV_BUYPLAN: 'https://www.qev.example/buy-a-plan',
  LOGIN_VAV_CP_IPP_QEV_EXISTING_PORTAL_URL: 'https://policyholders.qev.example/login',
  LOGIN_DIRECT_PAY_QEV_EXISTING_PORTAL_URL: 'https://policyholders.qev.example/pay',
  LOGIN_GRIVANCE_POLICY_QEV_EXISTING_PORTAL_URL: 'https://www.qev.example/grievance-redressal',
  LOGIN_DOWNLOAD_FORMS_QEV_EXISTING_PORTAL_URL: 'https://www.qev.example/download-forms',
}
