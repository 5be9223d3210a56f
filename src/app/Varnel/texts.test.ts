import { expect, test } from 'vitest'
import headerEnglish from '#core/header/HeaderLocale.IN_En'
import headerHindi from '#core/header/HeaderLocale.IN_Hi'
import signInEnglish from '#features/Login/LoginLocale.IN_En'
import signInHindi from '#features/Login/LoginLocale.IN_Hi'
import othersEnglish from '#features/Login/LoginLocaleAll.IN_En'
import othersHindi from '#features/Login/LoginLocaleAll.IN_Hi'
import dashboardEnglish from '#packages/AgentDashboard/agentdashboardlocale.IN_En'
import dashboardHindi from '#packages/AgentDashboard/agentdashboardlocale.IN_Hi'
import widgetsEnglish from '#widgets/ostrelLocale.IN_En'
import widgetsHindi from '#widgets/ostrelLocale.IN_Hi'

const english = { ...signInEnglish, ...othersEnglish }
const hindi = { ...signInHindi, ...othersHindi }

test.each([
  ['sign-in', english, hindi, 861, 575],
  ['widgets', widgetsEnglish, widgetsHindi, 86, 76],
  ['header', headerEnglish, headerHindi, 40, 38],
  ['dashboard', dashboardEnglish, dashboardHindi, 229, 210],
])('the %s texts are complete in both languages', (_, english, hindi, inEnglish, inHindi) => {
  expect([Object.keys(english).length, Object.keys(hindi).length]).toEqual([inEnglish, inHindi])
})

test('some texts have no Hindi form, and a page in Hindi shows none', () => {
  const absent = ['LOGOUTTITLE', 'QEV_ROLE_LOGIN_30507', 'QEV_CZROLE_LOGIN_3003']
  expect(absent.filter(key => key in english)).toEqual(absent)
  expect(absent.filter(key => key in hindi)).toEqual([])
  expect(widgetsHindi).not.toHaveProperty('PAYPREMIUM_TOPUP_PAYNOW')
  expect(headerHindi).not.toHaveProperty('ID_PAYMENT_LANDING_TITLE')
  expect(dashboardHindi).not.toHaveProperty('Portfolio_Disclaimer_Text')
})

test('texts keep the blanks that stand in them or join them to a value', () => {
  expect(`${english.INVALID_GROUP_ANNUITY_NUMBER}7${english.INVALID_GROUP_ANNUITY_NUMBER1}`).toBe(
    'The Annuity 7 can not be registered.',
  )
  expect(english.ID_THREE_UNSUCCESSFUL_ATTEMPT).toContain('Password.  In case')
  expect(english.QEV_ROLE_LOGIN_BM00011).toBe('Email link Validated  OTP has been sent')
  expect(hindi.ID_SIX_UNSUCCESSFUL_ATTEMPT).toMatch(/^ आपका खाता लॉक है।/)
  expect(headerEnglish.QEV_HEADER_LAST_LOGIN_TXT).toBe('Last Log in: ')
})

test('the support addresses come from the configuration', () => {
  expect(english.portal_support).toBe(PORTAL_SUPPORT_MAIL)
  expect(english.ID_REGISTER_ERROR_CODE_17).toContain(`contact ${PORTAL_SUPPORT_MAIL} for help`)
  expect(hindi.ID_AgentLogin_Label_SupportMail_Mail_ID_Text).toBe(AGENT_SUPPORT_MAIL)
})
