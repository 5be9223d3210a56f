// Production. To fill in before the first delivery: whatever the build lists. What isn't here yet is copied from
// defaults.js or common.js; the value here counts.

// The services, the folder that holds the web applications, and the platform services. Each address ends in "/".
var SERVER_IP_ADDRESS = 'https://portal.qev.example/'
var UI_SERVER_IP_ADDRESS = SERVER_IP_ADDRESS
var PLATFORM_IP_ADDRESS = SERVER_IP_ADDRESS

// Where the payment forms are posted.
var PAYMENT_PAYNOW_BILLDESK_URL = 'https://billdesk.example/pay'
var PAYMENT_PAYNOW_STANDERDCHART_URL = 'https://standardchartered.example/pay'
var PAYMENT_PAYNOW_AXISBANK_URL = 'https://axisbank.example/pay'
