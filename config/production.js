// Production. To fill in before the first delivery: whatever the build lists. What isn't here yet is copied from
// defaults.js or common.js; the value here counts.

// The services, the folder that holds the web applications, and the platform services. Each address ends in "/".
var SERVER_IP_ADDRESS = 'https://portal.qev.example/'
var UI_SERVER_IP_ADDRESS = SERVER_IP_ADDRESS
var PLATFORM_IP_ADDRESS = SERVER_IP_ADDRESS
