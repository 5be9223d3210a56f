/**
 * Holds the texts of the sign-in help block in English and Hindi, under the same keys, because the
 * block reads them by key in either language.
 */
export const signInHelpLocale = {
  IN_En: {
    Feedback_Need_Help_Title: 'Need help logging in?',
    Feedback_Need_Help: 'Help',
    Feedback_GET_IN_TOUCH: 'Get in Touch',
    Feedback_Register: 'Register Portal Feedback',
    Feedback_Track: 'Track Portal Feedback',
  },
  IN_Hi: {
    Feedback_Need_Help_Title: 'लॉगिन करने में सहायता चाहिए?',
    Feedback_Need_Help: 'सहायता',
    Feedback_GET_IN_TOUCH: 'संपर्क करें',
    Feedback_Register: 'पोर्टल फ़ीडबैक दर्ज करें',
    Feedback_Track: 'पोर्टल फ़ीडबैक ट्रैक करें',
  },
}
