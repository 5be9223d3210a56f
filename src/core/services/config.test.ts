import { expect, test } from 'vitest'
import { configUrl } from './config'

test('addresses are joined from the configuration without further separators', () => {
  expect(configUrl.common).toMatchObject({
    LOGOUT_URL: `${location.origin}/corvane-platform-services/v1.0/user/logout`,
    QEV_ALERT_COUNT: `${location.origin}/BFFService/events/getAlertsCount`,
    SIGNIN_URL: `${location.origin}/BFFService/v1.0/login/authenticate`,
    REGISTER_VERIFY_MAIL_LINK_REDIRECT_URL: `${location.origin}/Pelvo/#Register/verfiyEmailLink`,
  })
  expect(configUrl.varnel.CLAIM_ALERTS).toBe(`${location.origin}/AgentBFFService/agents/claim/alerts`)
  expect(configUrl.zoz.QNICOMMON_LANDING).toBe(`${location.origin}/TrevinBFFService/zoz/dashboard/quotes`)
  expect(configUrl.pelvo.QEV_LOGIN_PORTALUSER).toBe('../VLCore/data/Pelvo/PortalUserInformation.html')
})

test('the unread keys complete every section and change no read one', async () => {
  const read = structuredClone(configUrl)
  await import('./configUnread')
  expect(configUrl).toMatchObject(read)

  const counts = Object.entries(configUrl).map(([section, keys]) => `${section} ${Object.keys(keys).length}`)
  expect(counts.join(', ')).toBe(
    'admin 68, feedback 11, corporate 4, branchManager 10, agent 13, varnel 80, VAV 23, DASHBOARD 4, ' +
      'QEV_CIRCULARS 2, FORMS_AND_BROUCHERS 3, common 63, MARKETING_POSTERS_VIDEOS 8, WHATS_NEW 2, pelvo 291, ' +
      'eapp 87, fna 28, zoz 17, png 0, cms 3, dataUrls 3, leadManagement 20, Reconciliation 59',
  )
  expect(Object.values(configUrl).flatMap(Object.values)).not.toContain(undefined)
})
