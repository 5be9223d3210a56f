import { cleanMarkup } from '#core/content/cleanMarkup'
import { goBack } from '#core/pages/goBack'
import { covered } from '#core/pages/mask'
import { configUrl } from '#core/services/config'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { http } from '#framework/http'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { Container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { rolesLocale } from './rolesLocale'

const text = locale.getConfigs(rolesLocale)

/** How the insurer treats what it knows of its customers, for everybody to read. */
export class PrivacyPolicy extends Container {
  page = zv_label({ cls: 'region' })

  override items = [moderngenericheader({ title: text.PRIVACY_POLICY }), this.page]

  constructor() {
    super()
    this.load()
  }

  /** The usual way back would end the session. */
  onTapBack(): void {
    goBack()
  }

  private async load(): Promise<void> {
    const { QEV_LOGIN_PRIVACYPOLICY, QEV_LOGIN_PRIVACYPOLICY_HN } = configUrl.pelvo
    const isEnglish = UserInfoFactory.getUserLocale() === 'IN_En'
    const address = isEnglish ? QEV_LOGIN_PRIVACYPOLICY : QEV_LOGIN_PRIVACYPOLICY_HN
    const sent = http.send({ method: 'GET', address, headers: {} })
    const { status, text: page } = await covered(this, sent, { reads: true })
    this.page.set({
      text:
        status === 200 && page
          ? html`<div class="prose">${cleanMarkup(page)}</div>`
          : text.ID_LOGIN_GENERIC_TEXT,
    })
  }
}

export const privacyPolicy = widget('privacypolicy', PrivacyPolicy)
