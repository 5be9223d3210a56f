import { startPage } from '#core/session/startPages'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { router } from '#framework/router'

/** Goes to the page before. In a tab that began with the present one, that is the start. */
export function goBack(): void {
  if (router.isFirst) goToStart()
  else history.back()
}

/** Goes to the first page of whoever is signed in, or a visitor's sign-in. */
export const goToStart = (): void => router.redirectTo(UserInfoFactory.getWebToken() ? startPage() : 'Login')
