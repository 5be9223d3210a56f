/*
 * Submits forms whose request gets no answer, and checks that the user is told to try to sign in
 * instead of reading that the step failed. Each entry of steps puts its screen into the page,
 * fills in what it needs and starts the submission. The session data and the faked encryption come
 * from beforeEach, and the test replaces http.send before it runs the step.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { branchManagerDetails } from './branchManager/BranchManagerDetails'
import { duplicateCustomerForm } from './branchManager/DuplicateCustomerForm'
import type { NewEmployee } from './branchManager/employee'
import { forgotPasswordConfirmation } from './recovery/ForgotPasswordConfirmation'
import { otpandpassword } from './registration/OtpAndPassword'
import { verifiyuser } from './registration/PolicyTransfer'
import { validateOTPView } from './registration/ValidateOTPView'
import { verifyotpview } from './registration/VerifyOTPView'

/**
 * The screen has to be in the document, or the search for a visible .C_error at the end would miss
 * it and prove nothing.
 */
const shown = <Screen extends HTMLElement>(screen: Screen): Screen => {
  document.body.append(screen)
  return screen
}

/** What the services do only once: a second attempt is refused. */
const steps: Record<string, () => Promise<void>> = {
  'a forgotten password': () => shown(forgotPasswordConfirmation()).onForgotPasswordSubmit(),
  'a first password of an agent': () => shown(otpandpassword()).onSubmitOTPPassword(),
  'a first password of a customer': () => shown(validateOTPView()).onClickSubmit(),
  'a confirmed contact': () => shown(verifyotpview()).onClickSubmit(),
  'a transfer of policies'() {
    const form = shown(verifiyuser({ validUsers: 'CU7' }))
    form.validUserId.set({ value: 'CU7' })
    return form.onClickMigratedPolicies()
  },
  'a record of the staff'() {
    const form = shown(branchManagerDetails())
    // Only part of a record: the cast keeps the compiler from asking for the other fields of
    // EmployeeDetails.
    form.show({
      record: { empName: 'Somebody', mobile: '919840012345' },
      person: { userRole: 'Employee' },
    } as NewEmployee)
    return form.branchManagerDetails()
  },
  'an account that is confirmed'() {
    const form = shown(duplicateCustomerForm())
    form.show({ roles: 'CUSTOMER' })
    form.userId.set({ value: 'CU7' })
    form.password.set({ value: 'Lotus#27' })
    return form.duplicateFormSubmit()
  },
}

beforeEach(() => {
  document.body.replaceChildren()
  sessionStorage.clear()
  // Stored after clear(), which would remove it.
  sessionStorage.otpData = JSON.stringify({ otpRef: 'ref', userId: 'AG1001', dob: null, idamId: '1' })
  // An empty result would count as a failed encryption: hideNumbers, for one, then returns
  // undefined and there is nothing to send.
  vi.spyOn(Qevsecureutil, 'hideSecret').mockResolvedValue('hidden')
  vi.spyOn(router, 'redirectTo').mockImplementation(() => {})
})

test.each(Object.keys(steps))(
  '%s that gets no answer isn’t called failed: it may have been done',
  async name => {
    http.send = async () => ({ status: 0, text: '' })
    // Not awaited, since a step may stay pending until its dialog is closed, and nobody closes it
    // here.
    void steps[name]()
    await vi.waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain('try to sign in'))
    // The wait above looks at the first dialog only; this makes sure that no second message
    // follows it into the page.
    expect(document.querySelectorAll('dialog')).toHaveLength(1)
    expect(document.querySelector('.C_error:not([hidden])')).toBeNull()
  },
)
