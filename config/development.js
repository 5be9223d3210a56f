// Development. The stand-in services answer at the address that served the page; for a page opened from a
// file, as the phone shell opens it, at their usual port.
var SERVER_IP_ADDRESS = location.protocol.startsWith('http')
  ? `${location.origin}/`
  : 'http://127.0.0.1:8080/'
var UI_SERVER_IP_ADDRESS = SERVER_IP_ADDRESS
var PLATFORM_IP_ADDRESS = SERVER_IP_ADDRESS

var PAYMENT_PAYNOW_BILLDESK_URL = `${SERVER_IP_ADDRESS}gateways/billdesk`
var PAYMENT_PAYNOW_STANDERDCHART_URL = `${SERVER_IP_ADDRESS}gateways/standardchartered`
var PAYMENT_PAYNOW_AXISBANK_URL = `${SERVER_IP_ADDRESS}gateways/axisbank`

var IP_INFORMATION_URL = `${SERVER_IP_ADDRESS}ipinformation`
var MAPS_IP_ADDRESS = SERVER_IP_ADDRESS
var MAPS_KEY = 'stand-in'
var MPIN_REGISTER_URL = `${SERVER_IP_ADDRESS}BFFService/mpin/registermpin`
