/*
 * Connects the addresses of signing in with their screens, most of which are loaded when first
 * needed. Routes for people without a session are kept apart from the one that needs a session.
 * The MPIN routes share the mark ForgotMPIN in the kept values.
 */
import { withScreen } from '#core/pages/pages'
import type { Person } from '#core/session/beginSession'
import { kept } from '#core/session/kept'
import { withoutSession, withSession } from '#core/session/withSession'
import { locale } from '#core/texts/locale'
import { type Route, router } from '#framework/router'
import { showInShell, showNewShell } from './LoginLandingPage'
import { LoginLocale } from './LoginLocale'

const text = locale.getConfigs(LoginLocale)

/** The routes of signing in, once the sign-in shell is on the page. */
export const routes: Route[] = [
  ...withoutSession([
    { path: 'BackToMLogin', action: showNewShell },
    { path: 'Otp', action: onOtp },
    { path: 'MPINLogin', action: onMPINLogin },
    { path: 'MPINToLogin', action: () => returnFromMpin(false) },
    // The next successful sign-in then asks for a new MPIN.
    { path: 'ForgotMPINT', action: () => returnFromMpin(true) },
  ]),
  ...withSession([
    {
      path: 'DisableMPIN',
      action: () =>
        void withScreen(
          () => import('./mpin/disableMPIN'),
          ({ disableMPIN }) => disableMPIN(),
        ),
    },
  ]),
]

/**
 * Needs the person stored under 'entering' by the step before, as after an agent's password is
 * accepted. Whoever opens the address without it is sent to Login.
 */
function onOtp(): void {
  const person = kept.getRecord('entering') as Person | undefined
  if (!person) return router.redirectTo('Login')
  withScreen(
    () => import('./otp/Otp'),
    ({ otp }) => showInShell(() => otp({ person }), text.ID_Register_classic_Header_Otp),
  )
}

function onMPINLogin(): void {
  kept.set('ForgotMPIN', false)
  withScreen(
    () => import('./mpin/MpinLogin'),
    ({ mpinlogin, mpinTitle }) => showInShell(mpinlogin, mpinTitle),
  )
}

/**
 * Writes the mark in both cases, so that a plain return also clears a true left by ForgotMPINT.
 */
function returnFromMpin(forgotten: boolean): void {
  kept.set('ForgotMPIN', forgotten)
  showNewShell()
}
