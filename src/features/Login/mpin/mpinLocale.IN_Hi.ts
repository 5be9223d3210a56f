// biome-ignore-all format: one line a text
import type english from './mpinLocale.IN_En'

/**
 * The keys must be those of the English table: `satisfies` makes a missing or an additional one a
 * type error, while `unknown` leaves the texts themselves unchecked. Their order is free. The
 * endings 30634 and 30637 are error codes of the service, which `disableMPIN` appends to
 * `MSG_MPIN_DISABLE_FAILURE_` to find its text. A key of that form does more than supply words: a
 * match also lets `disableMPIN` remove the user's own MPIN record from the phone, so rename or add
 * one with care.
 */
export default {
  ID_SESSION_EXPIRED_MSG_Title: 'चेतावनी',
  MPIN_LABEL: 'एमपीआईएन',
  MPIN_REGISTER_LINK_LABEL: 'आपका एमपीआईएन बंद कर दिया गया है, कृपया यूज़र नाम और पासवर्ड से लॉगिन करें',
  MPIN_NORMAL_LOGIN_LINK_LABEL: 'यूज़र नाम और पासवर्ड से लॉगिन करें',
  MPIN_REGISTER_LINK_LABEL1: 'यदि आपने अभी तक एमपीआईएन नहीं बनाया है, तो कृपया यूज़र नाम और पासवर्ड से लॉगिन करके एमपीआईएन बनाएं (एमपीआईएन -> नए एमपीआईएन का अनुरोध)',
  ID_REMEMBER_ME: 'मुझे याद रखें',
  ID_FORGOT_MPIN: 'एमपीआईएन भूल गए',
  MSG_INVALID_MPIN: 'एमपीआईएन सही नहीं है। आगे बढ़ने के लिए कृपया सही एमपीआईएन दर्ज करें।',
  MSG_MPIN_MOBILE_NUMBER_CHANGED: 'आपका पंजीकृत मोबाइल नंबर बदल गया है, इसलिए इस एमपीआईएन से आगे नहीं बढ़ा जा सकता। कृपया नया एमपीआईएन बनाएं।',
  MSG_MPIN_DECYPT_FAIL_MSG: 'बेहतर सुरक्षा के लिए आपका मौजूदा एमपीआईएन अमान्य कर दिया गया है। कृपया यूज़र आईडी से लॉगिन करें और एमपीआईएन रीसेट करें।',
  MSG_MPIN_DISABLED: 'आपका एमपीआईएन बंद कर दिया गया है, कृपया नए एमपीआईएन के लिए अनुरोध करें',
  MSG_MPIN_PASSWORD_CHANGE: 'आपका पंजीकृत पासवर्ड बदल गया है, उसकी अवधि समाप्त हो गई है या आपका मोबाइल नंबर बदल गया है, इसलिए इस एमपीआईएन से आगे नहीं बढ़ा जा सकता। कृपया नया एमपीआईएन बनाएं।',
  MSG_MPIN_DISABLED_CONFIRMATION: 'क्या आप एमपीआईएन बंद करना चाहते हैं?',
  MSG_MPIN_DISABLE: 'एमपीआईएन बंद करें',
  MSG_MPIN_DISABLE_SUCCESS: 'आपका एमपीआईएन बंद कर दिया गया है',
  MSG_MPIN_DISABLE_FAILURE_30634: 'इस उपयोगकर्ता का कोई एमपीआईएन पंजीकृत नहीं है',
  MSG_MPIN_DISABLE_FAILURE_30637: 'आप अपना एमपीआईएन पहले ही बंद कर चुके हैं',
  MSG_MPIN_EXISTS: 'इस ऐप और डिवाइस पर एमपीआईएन पहले से है। नई प्रोफ़ाइल का एमपीआईएन बनाने के लिए कृपया मौजूदा एमपीआईएन बंद करें',
} satisfies Record<keyof typeof english, unknown>
