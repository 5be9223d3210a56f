import { router } from '#framework/router'
import { session } from '#platform/session'

/**
 * What a visitor has typed or been sent on the way to an account or to a new password, by the routes that go on with
 * it. There it outlives a reload: phones drop a page whose user looks for the one-time password. Any other route drops
 * it, so that nobody finds it who comes later.
 */
const routesOf = {
  typedUserId: /^(M|EMP)?Login$/,
  typedSignUp: /^((GoTOM)?Register|RegisterVerification)$/,
  openedLink: /^\w+\/verfiyEmailLink\//,
  otpData: /^(ForgotPwdMessage|[Rr]esetPassword)$/,
  otpSentMsg: /^[Rr]esetPassword$/,
  forgotUserIdMsg: /^ForgotUserIdMessage$/,
}

/** Looks after these records from now on. The areas that keep them may not be loaded when somebody else comes. */
export function watchVisitorRecords(): void {
  dropOthers()
  addEventListener('hashchange', dropOthers)
}

function dropOthers(): void {
  for (const [name, routes] of Object.entries(routesOf)) if (!routes.test(router.hash)) session.remove(name)
}
