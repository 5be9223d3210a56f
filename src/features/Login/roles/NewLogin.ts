import './roles.css'
import { configUrl } from '#core/services/config'
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { zv_select } from '#widgets/fields/choice'
import { type Entry, type LoginReply, type Outcome, SignInForm, type Way } from '../SignInForm'
import * as common from './common'
import { rolesOf } from './offerRoles'
import { roleRows } from './roleRows'
import { rolesLocale } from './rolesLocale'

const text = locale.getConfigs(rolesLocale)

const { CONNECTS } = locale.getConfigs({
  IN_En: {
    CONNECTS:
      'Signing in here connects your QEV account with the chat service at {0}, which then knows who you are.',
  },
  IN_Hi: {
    CONNECTS: 'यहां साइन इन करने पर आपका QEV खाता {0} की चैट सेवा से जुड़ जाएगा, और वह सेवा जान जाएगी कि आप कौन हैं।',
  },
})

/** Links an account to a chat service outside, which sends the user here and is told who that is. */
export class NewLogin extends SignInForm {
  /** What the chat service wants back, so that it knows its own user. */
  state = ''

  override way: Way = {
    userId: text.ID_Login_Label_UserID,
    fields: () => [common.dateOfBirth()],
    model: common.Login,
    identity: ({ userId }) => String(userId).trim(),
    address: configUrl.pelvo.LOGIN_URL,
    body: ({ userId, password, userRole, dob }: Entry) => ({ userId, password, userRole, dob }),
    enter: reply => this.linkAccount(reply),
  }
  override items = [
    zv_label({
      cls: 'connects',
      text: CONNECTS.replace('{0}', new URL(configUrl.pelvo.CHATBOT_REDIRECTURL, location.href).host),
    }),
    zv_select({
      name: 'userRole',
      label: text.ID_Login_Label_LoginAs,
      required: true,
      rows: roleRows(rolesOf('Pelvo')),
      value: 'Customer',
    }),
  ]

  protected override failure = (): Outcome => ({ text: text.AUTHENTICATION_FAILED, inBox: true })

  private linkAccount({ idamId }: Partial<LoginReply>): Outcome | undefined {
    if (!idamId) return this.failure()
    const answer = new URLSearchParams({ access_token: idamId, token_type: 'bearer', state: this.state })
    location.href = `${configUrl.pelvo.CHATBOT_REDIRECTURL}#${answer}`
  }
}

export const newlogin = widget('newlogin', NewLogin)
