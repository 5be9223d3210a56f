import { validateForm } from '#core/forms/validateForm'
import { referenceTables } from '#core/reference/referenceTables'
import { configUrl } from '#core/services/config'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { requestOnce } from '#core/services/requestOnce'
import { resultOf } from '#core/services/results'
import { beginSession } from '#core/session/beginSession'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { DuplicateCustomerForm } from '#features/Login/branchManager/DuplicateCustomerForm'
import { say } from '#features/Login/branchManager/service'
import { Login } from '#features/Login/roles/common'
import { personOf, type UserReply } from '#features/Login/signIn'
import { widget } from '#framework/widget'
import { LoginLocaleAll } from '../texts/LoginLocaleAll'

const text = locale.getConfigs(LoginLocaleAll)

const refusals: Record<string, string> = {
  BM00005: text.DUPLICATE_USER_DO_MATCH,
  BM00021: text.DUPLICATE_USER_PWD,
}

interface SignUpReply extends UserReply {
  accesstoken: string
  userRole: string
}

/** Somebody who registers, and has an account already, confirms it and goes on with that. */
export class DuplicateFormView extends DuplicateCustomerForm {
  override itemId = 'duplicateFormViewId'

  /** The registration has left in the session whose account it may be. */
  override connectedCallback(): void {
    super.connectedCallback()
    // A page without the tables of roles has none to offer.
    if (referenceTables.UserRoles) this.offerRoles()
  }

  override async duplicateFormSubmit(): Promise<void> {
    if (!validateForm(this, Login())) return
    const existingPassword = await Qevsecureutil.hideSecret(this, this.password.value)
    if (!existingPassword) return void say(words.NETWORK_ERROR)
    const [userId, userRole] = [this.userId.value, this.userRole.value]
    const { ok, body } = await requestOnce<SignUpReply>(this, configUrl.common.DUPLICATE_FORM_VIEW_URL, {
      mask: true,
      body: {
        userRole,
        existingUserId: userId,
        existingPassword,
        validUsers: kept.get('validUsers'),
        usertype: kept.get('usertype') || 'Class1',
        userData: kept.get('userData'),
      },
    })
    const { accesstoken, lastAccessTime } = body
    const code = resultOf(body)?.resultCode ?? ''
    if (!ok || code !== 'BM00019' || !accesstoken)
      return void say(refusals[code] ?? (ok ? text.DUPLICATE_SUBMIT_COMMON : words.NETWORK_ERROR))
    const person = personOf(body, { userId, userRole: body.userRole ?? userRole })
    beginSession(accesstoken, { ...person, accessToken: accesstoken, lastAccessTime })
    await say(text.CREDENTIALS_VALIDATED)
    location.href = configUrl.common.Landing
  }
}

export const duplicateFormView = widget('duplicateFormView', DuplicateFormView)
