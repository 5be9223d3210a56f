import { beforeAll, describe, expect, test, vi } from 'vitest'

type Texts = Record<string, unknown>

/** All text tables as a page in this language reads them. */
async function textsIn(language: string) {
  vi.resetModules()
  sessionStorage.setItem('yuqLocaleValue', language)
  const { locale } = await import('#core/QEVcommon/locale')
  const tables = await Promise.all([
    import('#features/Login/LoginLocaleAll').then(module => module.LoginLocale),
    import('#widgets/Ostrel/ostrelLocale').then(module => module.ostrelLocale),
    import('#core/Header/HeaderLocale').then(module => module.HeaderLocale),
    import('#packages/AgentDashboard/agentdashboardlocale').then(module => module.agentdashboardlocale),
  ])
  const [login, ostrel, header, dashboard] = tables.map(table => locale.getConfigs<unknown>(table) as Texts)
  const { LoginLocale } = await import('#features/Login/LoginLocale')
  return { login, ostrel, header, dashboard, signIn: locale.getConfigs(LoginLocale) as Texts }
}

const sizes = (tables: Record<string, Texts>) =>
  Object.fromEntries(Object.entries(tables).map(([name, texts]) => [name, Object.keys(texts).length]))

describe('English', () => {
  let texts: Awaited<ReturnType<typeof textsIn>>
  beforeAll(async () => {
    texts = await textsIn('IN_En')
  })

  test('every table is complete, and the sign-in texts are part of one table with the others', () => {
    expect(sizes(texts)).toEqual({ login: 861, ostrel: 86, header: 40, dashboard: 229, signIn: 861 })
  })

  test('texts keep the blanks with which screens join them', () => {
    const { login, header } = texts
    expect(`${login.INVALID_GROUP_ANNUITY_NUMBER}7${login.INVALID_GROUP_ANNUITY_NUMBER1}`).toBe(
      'The Annuity 7 can not be registered.',
    )
    expect(login.ID_THREE_UNSUCCESSFUL_ATTEMPT).toContain('Password.  In case')
    expect(login.QEV_ROLE_LOGIN_BM00011).toBe('Email link Validated  OTP has been sent')
    expect(header.QEV_HEADER_LAST_LOGIN_TXT).toBe('Last Log in: ')
  })

  test('the support addresses come from the configuration', () => {
    expect(texts.login.portal_support).toBe(PORTAL_SUPPORT_MAIL)
    expect(texts.login.ID_REGISTER_ERROR_CODE_17).toContain(`contact ${PORTAL_SUPPORT_MAIL} for help`)
    expect(texts.login.ID_AgentLogin_Label_SupportMail_Mail_ID_Text).toBe(AGENT_SUPPORT_MAIL)
  })
})

describe('Hindi', () => {
  let texts: Awaited<ReturnType<typeof textsIn>>
  beforeAll(async () => {
    texts = await textsIn('IN_Hi')
  })

  test('every table has its own keys, fewer than in English', () => {
    expect(sizes(texts)).toEqual({ login: 575, ostrel: 76, header: 38, dashboard: 210, signIn: 575 })
  })

  test('a key without a Hindi text gives none, not the English one', () => {
    const { login, ostrel, header, dashboard } = texts
    expect([
      login.LOGOUTTITLE,
      login.QEV_ROLE_LOGIN_30507,
      login.QEV_CZROLE_LOGIN_3003,
      ostrel.PAYPREMIUM_TOPUP_PAYNOW,
      header.ID_PAYMENT_LANDING_TITLE,
      dashboard.Portfolio_Disclaimer_Text,
    ]).toEqual(Array(6).fill(undefined))
  })

  test('some texts say something else than in English', () => {
    expect(texts.login.QEV_ROLE_LOGIN_30501).toBe('UserID Disabled')
    expect(texts.login.ID_SIX_UNSUCCESSFUL_ATTEMPT).toMatch(/^ आपका खाता लॉक है।/)
    expect(texts.dashboard.COLOR1).toBe('#FAB1BC')
  })
})

test('a page in no known language has no texts', async () => {
  expect(sizes(await textsIn('IN_Fr'))).toEqual({ login: 0, ostrel: 0, header: 0, dashboard: 0, signIn: 0 })
})
