/*
 * Builds a block of headings and buttons that leads a visitor to help or to portal feedback. The
 * help button hands over to the shared help function, while the feedback buttons change the route
 * and leave the rest to the router. The texts are picked once, when the module loads, and each
 * call builds new widgets from them.
 */
import './signInHelp.css'
import { getFeedbackHelp } from '#core/content/helpPages'
import { locale } from '#core/texts/locale'
import { router } from '#framework/router'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_container } from '#widgets/layout/containers'
import { signInHelpLocale } from './signInHelpLocale'

const text = locale.getConfigs(signInHelpLocale)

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
