/*
 * Displays an employee's record, lets the missing numbers be added and sends everything for
 * confirmation. `show` stores the employee, on which `branchManagerDetails` relies for both the
 * record and the person. The reply decides what follows: a token signs the person in, certain
 * codes hand over to the owner through `onDuplicate`, and the rest ends in a message.
 */
import { dobFormatToServer2 } from '#core/formats/dates'
import { getMaskedText } from '#core/formats/identityNumbers'
import { validateForm } from '#core/forms/validateForm'
import { configUrl } from '#core/services/config'
import { requestOnce } from '#core/services/requestOnce'
import { textsOf } from '#core/services/textsOf'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_mobile } from '#widgets/fields/text'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { networkError, reasonOf, resultOf, resultText } from '../shared/results'
import { branchManagerLocale } from './branchManagerLocale'
import { type ConfirmReply, type EmployeeDetails, letIn, type NewEmployee, welcome } from './employee'
import { facts } from './facts'
import { identityfield } from './IdentityField'
import { BranchManagerDetails as model } from './models'
import { genderName, hideNumbers, say } from './service'

const text = locale.getConfigs(branchManagerLocale)

/** What goes back as it stands on record. */
const onRecord = ['empName', 'dob', 'gender', 'emailId', 'countryCode', 'salaryRollNo', 'role'] as const

/** With these codes the services say that the person has other accounts. */
const duplicate = ['00', '01', '02', '09']

/** The insurer's record of an employee who signs in for the first time, to be confirmed and completed. */
export class BranchManagerDetails extends Container {
  /**
   * Receives the whole reply, since the next step needs the users, user data and roles in it.
   */
  onDuplicate = (_reply: Partial<ConfirmReply>): void => {}
  /**
   * Undefined until `show` has run; a submit before that does nothing.
   */
  employee?: NewEmployee

  known = zv_label({ cls: 'card' })
  mobile = zv_mobile({ name: 'mobile', label: text.MOBILE_NUMBER, required: true })
  // These are asked for only when they are not on record.
  panNo = identityfield({ name: 'pan', label: text.PAN })
  /**
   * Neither this field nor the PAN is marked as required, unlike the mobile number.
   */
  passportNo = identityfield({
    name: 'passportNumber',
    label: text.ID_Register_Label_Passport_Number,
  })

  override items = [
    zv_form({
      items: [
        this.known,
        zv_container({
          cls: 'card',
          items: [zv_label({ text: text.VALIDATE_DETAILS }), this.mobile, this.panNo, this.passportNo],
        }),
        zv_dock({
          items: [
            zv_button({
              text: text.SUBMIT,
              submit: true,
              cls: 'main',
              handler: () => void this.branchManagerDetails(),
            }),
          ],
        }),
      ],
    }),
  ]

  show(employee: NewEmployee): void {
    const { record } = employee
    this.employee = employee
    this.known.set({ text: known(record) })
    this.mobile.set({ value: record.mobile })
    // Each number is asked for only if the record has none, null and empty text included. What is
    // known appears masked on the card instead.
    this.panNo.hidden = !!record.pan
    this.passportNo.hidden = !!record.passportNumber
  }

  async branchManagerDetails(): Promise<void> {
    // The check for an employee comes first and also lets the code below use `this.employee`
    // without further tests.
    if (!this.employee || !validateForm(this, model())) return
    const { record, person } = this.employee
    const { value: pan } = this.panNo
    // Record and input go in together, so that a number already on record is encrypted and sent
    // back even though its field is hidden.
    const numbers = await hideNumbers(this, record, { pan, passportNumber: this.passportNo.value })
    // No request goes out unless the numbers could be encrypted.
    if (!numbers) return void say(text.ID_LOGIN_GENERIC_TEXT)
    // The mobile number is taken from the field, so a correction by the employee replaces the one
    // on record. `numbers` comes last and therefore overrides entries of the same name.
    const { ok, body } = await requestOnce<ConfirmReply>(
      this,
      configUrl.branchManager.BRANCH_MANAGER_DETAILS_SUBMIT,
      {
        mask: true,
        body: {
          employeeDetails: {
            ...textsOf(record, onRecord),
            mobile: this.mobile.value,
            ...numbers,
          },
          userRole: person.userRole.toUpperCase(),
        },
      },
    )
    const result = resultOf(body)
    // A reply without a result gives an empty code, which matches none of the cases below and ends
    // in the general reason.
    const code = result?.resultCode ?? ''
    const isIn = code === 'BM00019'
    // The order of the cases matters. Failed calls are sorted out before the codes are compared,
    // so a '00' in a failed reply doesn't open the form for other accounts. BM00019 without a
    // token stops at its own message. Note that '00' means other accounts here, while in the
    // update of an agent's contact it means success.
    if (isIn && body.accesstoken) letIn(body.accesstoken, person)
    else if (!ok) say(networkError)
    // Nobody is in without a token, whatever the services call it.
    else if (isIn) say(text.ID_LOGIN_GENERIC_TEXT)
    else if (duplicate.includes(code)) this.onDuplicate(body)
    else say(code === 'BM00020' ? resultText(code) : reasonOf(result))
  }
}

/**
 * Builds the card with the greeting as its heading. Both identity numbers are masked here, so the
 * plain ones never become part of the card's text.
 */
const known = (employee: EmployeeDetails) =>
  facts(welcome(employee), [
    [text.ROLE_DESIGNATION, employee.role],
    [text.SALARY_ROLL_NUMBER, employee.salaryRollNo],
    [text.DOB, dobFormatToServer2(employee.dob)],
    [text.GENDER, genderName(employee.gender)],
    [text.EMAIL, employee.emailId],
    [text.COUNTRY_CODE, employee.countryCode],
    [text.PAN, getMaskedText(employee.pan)],
    [text.ID_Register_Label_Passport_Number, getMaskedText(employee.passportNumber)],
  ])

export const branchManagerDetails = widget('branchManagerDetails', BranchManagerDetails)
