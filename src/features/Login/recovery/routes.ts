/*
 * Maps the addresses of the recovery steps to what the shell shows for each. Panels are handed to
 * showInShell as they are, while message pages are built in a callback with their heading and
 * text. Session values and the role are read when an action runs, not when the table is built.
 * Resetting a password depends on otpData: while it holds nothing, the route leads back to the
 * sign-in.
 */
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { markup } from '#framework/markup'
import { type Route, router } from '#framework/router'
import { showInShell } from '../LoginLandingPage'
import { messageview } from '../shared/MessageView'
import { forgotPasswordConfirmation } from './ForgotPasswordConfirmation'
import { isAgentRole } from './ForgotPasswordForm'
import { otpData } from './otpData'
import { forgotdtlsselectpanel, forgotPasswordPanel, forgotUserIdPanel } from './panels'
import { recoveryLocale } from './recoveryLocale'

const text = locale.getConfigs(recoveryLocale)

/** The routes of a forgotten password or user id. */
export const routes: Route[] = [
  {
    path: 'ForgotPwdOrUserId',
    // The title is chosen at each visit, because the role can differ from the one at load time.
    action: () =>
      showInShell(
        forgotdtlsselectpanel,
        isAgentRole() ? text.ID_ResetPWD_Label_ForgotPWD : text.ID_ResetPWD_Label_ForgotUserAndPWD,
      ),
  },
  { path: 'ForgotPwd', action: () => showInShell(forgotPasswordPanel, text.ID_ResetPWD_Label_ForgotPWD_2) },
  { path: 'ForgotUserId', action: () => showInShell(forgotUserIdPanel, text.ID_ResetPWD_Label_ForgotUSERID) },
  {
    path: 'ForgotUserIdMessage',
    // With nothing kept under forgotUserIdMsg, showUserIdSent falls back to its usual text.
    action: () => showUserIdSent(kept.get('forgotUserIdMsg'), text.ID_ResetPWD_Label_ForgotUSERID),
  },
  {
    path: 'ForgotUserIdMessagevav',
    // This text is fixed, so as long as it isn't empty, isNRI has no say here.
    action: () => showUserIdSent(text.ID_RESETPWD_MOBILE_MESSAGE, text.ID_ResetPWD_Label_ForgotUserAndPWD),
  },
  {
    path: 'ForgotPwdMessage',
    action: () =>
      showInShell(
        () =>
          messageview({
            heading: text.ID_FORGOTPWD_THANKS_LABEL,
            text: markup(text.ID_RESETPWD_OTP_MOBILE_MESSAGE),
            buttonText: text.ID_RESETPWD_OTP_PROCCED_BTN_LABEL,
            route: 'ResetPassword',
          }),
        text.ID_ResetPWD_Label_ForgotUserAndPWD,
      ),
  },
  { path: 'ResetPassword', action: onResetPassword },
  { path: 'resetPassword', action: onResetPassword },
]

/**
 * A text handed in wins; the usual one, by e-mail or by phone, stands in for an empty or missing
 * one.
 */
function showUserIdSent(sent: string, title: string): void {
  // The kept value is text, so it is compared with 'true'. A missing entry counts as not NRI.
  const isNRI = kept.get('isNRI') === 'true'
  const usual = isNRI ? text.ID_RESETPWD_EMAIL_MESSAGE : text.ID_RESETPWD_MOBILE_MESSAGE
  showInShell(() => messageview({ heading: text.ID_FORGOTPWD_THANKS_LABEL, text: sent || usual }), title)
}

/** Without a one-time password under way there is nothing to reset. */
function onResetPassword(): void {
  if (otpData.get()) showInShell(forgotPasswordConfirmation, text.ID_RESET_PWD)
  else router.redirectTo('BackToMLogin')
}
