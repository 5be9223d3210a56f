// biome-ignore-all format: one line a text
import type english from './otpLocale.IN_En'

/**
 * Typed against the English table, so a key missing here or unknown there fails the type check;
 * the order may differ, as `ENTER_OTP` shows. `OTP_INFORMATION` and `OTP_MAY_BE_USED` quote the
 * label of the resend button word for word, so a change to `ID_ResetPWD_Label_resend_Otp` has to
 * be made in all three, or users are sent to a button they cannot find.
 */
export default {
  OTP_INFORMATION_TITLE: 'महत्वपूर्ण जानकारी:',
  OTP_INFORMATION: 'आपका ओटीपी 15 मिनट या 1 सफल प्रयास तक मान्य है। यदि आपने 15 मिनट के भीतर इस ओटीपी से लॉगिन नहीं किया है, तो कृपया "ओटीपी दोबारा भेजें" पर क्लिक करें।',
  OTP_INFORMATION_2: 'सुरक्षा कारणों से, ओटीपी केवल ईमेल द्वारा भेजा जाएगा। कृपया अपना ईमेल जांचें और ओटीपी दर्ज करें।',
  OTP_MISSING: 'कृपया ओटीपी भरें',
  OTP_MAY_BE_USED: 'कोई जवाब नहीं मिला, इसलिए हो सकता है कि आपका ओटीपी इस्तेमाल हो चुका हो। अगर यह अब स्वीकार न हो, तो कृपया "ओटीपी दोबारा भेजें" पर क्लिक करें।',
  ENTER_OTP: 'ओटीपी दर्ज करें',
  SUBMIT: 'सबमिट करें',
  ID_ResetPWD_Label_resend_Otp: 'ओटीपी दोबारा भेजें',
  ID_Register_Label_Already_Account: 'पहले से खाता है?',
  ID_Register_ConfirmPwd_Label: 'नए पासवर्ड की पुष्टि करें',
  ID_Register_Error_Pwd_Format: 'पासवर्ड 6 से 16 अक्षरों का होना चाहिए और इसमें </br>कम से कम एक बड़ा अक्षर, एक छोटा अक्षर, एक अंक और एक विशेष चिह्न होना चाहिए।',
  ID_Register_PWD_mismatch: 'नया पासवर्ड और पुष्टि के लिए दर्ज पासवर्ड मेल नहीं खाते!',
  ID_Registration_AccessInfo_CPWD_EmptyText: 'पासवर्ड की पुष्टि करें',
  ID_invalid_msg_otp: 'कृपया सही ओटीपी दर्ज करें',
  ID_Register_Otp_blank_text: 'ओटीपी अनिवार्य है',
} satisfies Record<keyof typeof english, unknown>
