// Production. To fill in before the first delivery: every address on a .example domain, in this file and in
// common.js, and in common.js the signing text and the keys, as the services hold them.

// The services, the web applications and the platform services. Each address ends in "/".
var SERVER_IP_ADDRESS = 'https://portal.qev.example/'
var UI_SERVER_IP_ADDRESS = SERVER_IP_ADDRESS
var PLATFORM_IP_ADDRESS = SERVER_IP_ADDRESS

// Tells the caller's public address, as JSON with padding.
var IP_INFORMATION_URL = 'https://ip-information.example/'

// The maps service, and the key that it gave for this portal.
var MAPS_IP_ADDRESS = 'https://maps.googleapis.com/'
var MAPS_KEY = ''

// Where the payment forms are posted.
var PAYMENT_PAYNOW_BILLDESK_URL = 'https://billdesk.example/pay'
var PAYMENT_PAYNOW_STANDERDCHART_URL = 'https://standardchartered.example/pay'
var PAYMENT_PAYNOW_AXISBANK_URL = 'https://axisbank.example/pay'

// The application of the suite that this deployment is: Varnel, or one that shares its sign-in (Pelvo, Admin,
// Hestmere, Morrant). It is served under its name, as the links between the applications expect.
var APPLICATION = 'Varnel'
