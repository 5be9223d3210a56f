/*
 * Loads the models of the sign-in forms with the Hindi tables in place of the English ones, and
 * lists the rules that lack a Hindi text. Vitest hoists the mocks above the imports, but the
 * language settings are made inside the test, so the models are imported after them.
 */
import { expect, test, vi } from 'vitest'

// What the build for Hindi does.
vi.mock('./LoginLocale.IN_En', () => import('./LoginLocale.IN_Hi'))
vi.mock('./registration/registrationLocale.IN_En', () => import('./registration/registrationLocale.IN_Hi'))
vi.mock('./mpin/mpinLocale.IN_En', () => import('./mpin/mpinLocale.IN_Hi'))
vi.mock('./otp/otpLocale.IN_En', () => import('./otp/otpLocale.IN_Hi'))
vi.mock('./recovery/recoveryLocale.IN_En', () => import('./recovery/recoveryLocale.IN_Hi'))
vi.mock(
  './branchManager/branchManagerLocale.IN_En',
  () => import('./branchManager/branchManagerLocale.IN_Hi'),
)
vi.mock('./roles/rolesLocale.IN_En', () => import('./roles/rolesLocale.IN_Hi'))
vi.mock('#core/texts/constants.IN_En', () => import('#core/texts/constants.IN_Hi'))

test('on a Hindi page every rule has its text: without one it would let everything pass', async () => {
  vi.stubEnv('LANGUAGE', 'IN_Hi')
  sessionStorage.setItem('yuqLocaleValue', 'IN_Hi')
  // A static import would run before the two settings above, and models take their texts while
  // they load.
  const { AgentLogin } = await import('./AgentLoginView')
  const { ResetPassword, ResetPasswordOTP, ResetUser, ResetGroupUser } = await import('./recovery/models')
  const forms = {
    AgentLogin,
    ...(await import('./otp/models')),
    ...(await import('./mpin/models')),
    ResetPassword,
    ResetPasswordOTP,
    ResetUser,
    ResetGroupUser,
    ...(await import('./branchManager/models')),
    ...(await import('./registration/models')),
  }
  // Names each rule at fault, as in 'AgentDetailsNew.pan: format', so a failure tells where to
  // look.
  const untold = Object.entries(forms).flatMap(([form, model]) =>
    Object.entries(model()).flatMap(([field, rules]) =>
      rules
        .filter(({ type }) => ['presence', 'format', 'length', 'range', 'email'].includes(type))
        .filter(({ message, bothMessage, minOnlyMessage, maxOnlyMessage, max }) => {
          // Counts only for a rule without a message of its own. A length with min 4 and no max
          // needs minOnlyMessage alone; with a max it needs bothMessage, or else a text for either
          // bound.
          const texts = bothMessage
            ? [bothMessage]
            : max
              ? [minOnlyMessage, maxOnlyMessage]
              : [minOnlyMessage]
          // One Devanagari letter is enough, so a Hindi text may still contain 'OTP' or digits. A
          // missing text is tested as an empty one and fails.
          return !(message ? [message] : texts).every(text => /[\u0900-\u097f]/.test(text ?? ''))
        })
        .map(({ type }) => `${form}.${field}: ${type}`),
    ),
  )
  expect(untold).toEqual([])
})
