import { dobFormatToServer2 } from '#core/formats/dates'
import { validateForm } from '#core/forms/validateForm'
import { plainHeaders, request } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { session } from '#platform/session'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { zv_text } from '#widgets/fields/text'
import { Container, zv_container, zv_form } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { reasonOf, resultOf, resultText } from '../shared/results'
import { branchManagerLocale } from './branchManagerLocale'
import { type ConfirmReply, type EmployeeDetails, letIn, welcome } from './employee'
import { facts } from './facts'
import { identityfield } from './IdentityField'
import { BranchManagerDetails as model } from './models'
import { genderName, hideNumbers, say, tenDigits } from './service'

const text = locale.getConfigs(branchManagerLocale)

/** With these codes the services say that the person has other accounts. */
const duplicate = ['00', '01', '02', '09']

/** The insurer's record of an employee who signs in for the first time, to be confirmed and completed. */
export class BranchManagerDetails extends Container {
  onDuplicate = (_reply: Partial<ConfirmReply>): void => {}
  employee = session.getRecord<EmployeeDetails>('employeeDetails')

  mobile = zv_text({
    name: 'mobile',
    label: text.MOBILE_NUMBER,
    required: true,
    maxLength: 10,
    inputType: 'tel',
    value: tenDigits(this.employee?.mobile),
  })
  panNo = identityfield({ name: 'pan', label: text.PAN, hidden: !!this.employee?.pan })
  passportNo = identityfield({
    name: 'passportNumber',
    label: text.ID_Register_Label_Passport_Number,
    hidden: !!this.employee?.passportNumber,
  })

  override items = [
    zv_form({
      items: [
        zv_label({ cls: 'card', text: this.employee && known(this.employee) }),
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

  async branchManagerDetails(): Promise<void> {
    if (!this.employee || !validateForm(this, model())) return
    const typed = await hideNumbers({ pan: this.panNo.value, passportNumber: this.passportNo.value })
    if (!typed) return void say(text.ID_LOGIN_GENERIC_TEXT)
    const { empName, dob, gender, emailId, countryCode, salaryRollNo, role } = this.employee
    const { ok, body } = await request<ConfirmReply>(
      this,
      configUrl.branchManager.BRANCH_MANAGER_DETAILS_SUBMIT,
      {
        mask: true,
        headers: { ...plainHeaders(), Authorization: UserInfoFactory.getWebToken() ?? '' },
        body: {
          employeeDetails: {
            empName,
            dob,
            gender,
            emailId,
            countryCode,
            mobile: this.mobile.value,
            salaryRollNo,
            role,
            ...typed,
          },
          userRole: session.get('userRole').toUpperCase(),
        },
      },
    )
    const result = resultOf(body)
    const code = String(result?.resultCode)
    const isIn = code === 'BM00019'
    if (isIn && body.accesstoken) letIn(body.accesstoken, session.get('userRole'))
    // Nobody is in without a token, whatever the services call it.
    else if (!ok || isIn) say(text.ID_LOGIN_GENERIC_TEXT)
    else if (duplicate.includes(code)) this.onDuplicate(body)
    else say(code === 'BM00020' ? resultText(code) : reasonOf(result))
  }
}

const known = (employee: EmployeeDetails) =>
  facts(welcome(employee), [
    [text.ROLE_DESIGNATION, employee.role],
    [text.SALARY_ROLL_NUMBER, employee.salaryRollNo],
    [text.DOB, dobFormatToServer2(employee.dob)],
    [text.GENDER, genderName(employee.gender)],
    [text.EMAIL, employee.emailId],
    [text.COUNTRY_CODE, employee.countryCode],
    [text.PAN, employee.pan],
    [text.ID_Register_Label_Passport_Number, employee.passportNumber],
  ])

export const branchManagerDetails = widget('branchManagerDetails', BranchManagerDetails)
