import './signInHelp.css'
import { getFeedbackHelp } from '#core/content/helpPages'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'

const text = locale.getConfigs({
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
})

/** Stands in place of the support's address where a deployment wants it. */
export const signInHelp = () =>
  zv_container({
    cls: 'signinhelp',
    items: [
      zv_label({ text: text.Feedback_Need_Help_Title, cls: 'heading' }),
      zv_button({ text: text.Feedback_Need_Help, cls: 'line', handler: getFeedbackHelp }),
      zv_label({ text: text.Feedback_GET_IN_TOUCH, cls: 'heading' }),
      zv_button({
        text: text.Feedback_Register,
        cls: 'line',
        handler: () => router.redirectTo('portalFeedback/register'),
      }),
      zv_button({
        text: text.Feedback_Track,
        cls: 'line',
        handler: () => router.redirectTo('portalFeedback/track'),
      }),
    ],
  })
