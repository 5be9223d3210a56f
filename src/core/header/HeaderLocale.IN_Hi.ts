// biome-ignore-all format: one line a text
import type english from './HeaderLocale.IN_En'

/**
 * Holds the Hindi texts of the header, its notifications and its dialogs under the same keys as
 * the English ones. The satisfies clause makes the compiler refuse a key that is missing here or
 * unknown there, so both tables must change together. Placeholders are matched by number and not
 * by position, which lets {2} stand before {1} where Hindi word order asks for it.
 */
export default {
  HELP: 'सहायता',
  CONFIRM: 'पुष्टि करें',
  CANCEL: 'रद्द करें',
  OK: 'ठीक है',
  QEV_HEADER_SWITCH_ROLE: 'भूमिका स्विच करें',
  ID_Login_Label_PremiumCalculator: 'प्रीमियम कैलकुलेटर',
  LOGOUTTITLE: 'चेतावनी',
  LOGOUTMESSAGE: 'क्या आप लॉग आउट करना चाहते हैं?',
  SWITCHROLE_ALERT: 'क्या आप वाकई {0} पर जाना चाहते हैं?',
  VALIDATION_ERROR_MESSAGE: 'सत्यापन इन विवरणों के लिए एक और भूमिका पर लंबित है',
  QEV_HEADER_LAST_LOGIN_TXT: 'अंतिम लॉगिन: ',
  FAQ: 'सामान्य प्रश्न',
  CP_MATURITY_POLICY: 'पॉलिसी {0} (योजना {2}) की परिपक्वता {1} को है',
  CP_LAPSE_POLICY: 'पॉलिसी {0} (योजना {2}) {1} को लैप्स हो गई है',
  CP_ESERVICE_STATUS: 'ग्राहक क्षेत्र से सेवा अनुरोध {0} की स्थिति: {1}',
  CP_PROFILE_VERIFICATION: 'आपके मोबाइल {0} और ईमेल {1} का सत्यापन बाकी है।',
  ID_NOTIFICATIONS: 'सूचनाएं',
  ID_USER_NOTIFICATIONS: 'उपयोगकर्ता सूचनाएं',
  ID_EMPTY_NOTIFICATIONS_MSG: 'कोई सूचना नहीं है',
  ID_MARKASREAD_NOTIFICATION: 'पढ़ा हुआ चिह्नित करें',
  AG_RENEWAL_POLICY: 'पॉलिसी {0} (योजना {2}) का नवीकरण {1} को है',
  AG_LAPSE_POLICY: 'पॉलिसी {0} (योजना {2}) {1} को लैप्स हो गई',
  AG_MATURITY_POLICY: 'पॉलिसी {0} (योजना {2}) की परिपक्वता {1} को है',
  ID_DASHBOARD_LEFTMENU_KNOWYOURPRODUCTS: 'उत्पाद',
} satisfies Record<keyof typeof english, unknown>
