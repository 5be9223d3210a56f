// biome-ignore-all format: one line a text
import type english from './ostrelLocale.IN_En'

export default {
  SEARCH_LANDING_APPLY: 'खोजें',
  SEARCH_LANDING_RESET: 'रीसेट करें',
  SEARCH_LANDING_SEARCH_CRITERIA: 'किससे खोजना है',
  SEARCH_LANDING_CLEARALLFILTERS: 'खोज हटाएं',
  SEARCH_LANDING_ENTER: '{0} दर्ज करें',
  SEARCH_BY_FROM_DATE: 'इस तारीख से',
  SEARCH_BY_TO_DATE: 'इस तारीख तक',
  Need_Help: 'सहायता चाहिए',
  Register_Feedback: 'पोर्टल फ़ीडबैक दर्ज करें',
  Track_Feedback: 'पोर्टल फ़ीडबैक ट्रैक करें',
  resend_message: 'ओटीपी दोबारा भेजने का लिंक {0} सेकंड में खुलेगा',
  ID_DASHBOARD_LEFTMENU_OFFICELOCATOR: 'कार्यालय खोजें',
  ID_DASHBOARD_LEFTMENU_KNOWYOURPRODUCTS: 'हमारे उत्पादों को जानें',
  ID_DASHBOARD_HOME_LABEL: 'होम',
} satisfies Record<keyof typeof english, unknown> & Record<string, unknown>
