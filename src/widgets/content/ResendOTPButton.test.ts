/*
 * Puts the resend button into a small screen of its own and presses it under fake timers, so that
 * half a minute passes at once. The screen's `onResendOTP` and the router's `redirectTo` are
 * mocks, and what they were called with shows which way a press went. Both are shared by all tests
 * here, so their calls are cleared after each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import { zv_resendotpbutton } from './ResendOTPButton'

const onResendOTP = vi.fn()
const redirect = vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
const screen = widget(
  'test-otp',
  class extends Container {
    onResendOTP = onResendOTP
  },
)

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.clearAllMocks()
  document.body.replaceChildren()
})

/**
 * The control has to stand in the document inside the screen before the click, because it looks
 * upwards for the screen at that moment.
 */
function press(settings: object) {
  const control = zv_resendotpbutton({ btnLabel: 'Resend OTP', viewName: 'test-otp', ...settings })
  document.body.append(screen({ items: [control] }))
  control.querySelector('button')?.click()
  return control
}

test('asks once, at the press, and can be pressed again after 32 seconds', () => {
  const { button, resendOtpLabel } = press({})
  expect(onResendOTP).toHaveBeenCalledExactlyOnceWith()
  // The steps add up: the states are taken at 0, 1, 31 and 32 seconds after the press.
  const seen = [0, 1, 30, 1].map(seconds => {
    vi.advanceTimersByTime(seconds * 1000)
    return [button.hidden, resendOtpLabel.hidden, resendOtpLabel.text]
  })
  expect(seen).toEqual([
    [true, true, ''],
    [true, false, 'Resend OTP link will Enable in 30 seconds'],
    [true, false, 'Resend OTP link will Enable in 0 seconds'],
    [false, true, ''],
  ])
  expect(onResendOTP).toHaveBeenCalledOnce()
})

test('the seconds pass while the phone has put the page away', () => {
  const { button } = press({})
  vi.advanceTimersByTime(2000)
  // Moves the clock without running a timer, so the next tick, at the third second, finds the 30
  // seconds long over.
  vi.setSystemTime(Date.now() + 60_000)
  expect(button.hidden).toBe(true)
  vi.advanceTimersByTime(1000)
  expect(button.hidden).toBe(false)
})

test.each([
  ['a route is opened in place of asking', { asLink: true, routeId: 'ForgotMpin' }, [['ForgotMpin']]],
  ['nobody is asked outside the named screen', { viewName: 'elsewhere' }, []],
])('%s, and the countdown runs', (_, settings, routes) => {
  const { button } = press(settings)
  expect(onResendOTP).not.toHaveBeenCalled()
  expect(redirect.mock.calls).toEqual(routes)
  expect(button.hidden).toBe(true)
})
