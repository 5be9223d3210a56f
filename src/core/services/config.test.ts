/*
 * Checks that configured addresses come out whole, with one separator between their parts, for
 * several groups of services.
 */
import { expect, test } from 'vitest'
import { configUrl } from './config'

test('addresses are joined from the configuration without further separators', () => {
  // Further entries of the group are ignored; these four stand for the ways of joining.
  expect(configUrl.common).toMatchObject({
    LOGOUT_URL: `${location.origin}/corvane-platform-services/v1.0/user/logout`,
    QEV_ALERT_COUNT: `${location.origin}/BFFService/events/getAlertsCount`,
    SIGNIN_URL: `${location.origin}/BFFService/v1.0/login/authenticate`,
    REGISTER_VERIFY_MAIL_LINK_REDIRECT_URL: `${location.origin}/Pelvo/#Register/verfiyEmailLink`,
  })
  expect(configUrl.varnel.CLAIM_ALERTS).toBe(`${location.origin}/AgentBFFService/agents/claim/alerts`)
  expect(configUrl.zoz.QNICOMMON_LANDING).toBe(`${location.origin}/TrevinBFFService/zoz/dashboard/quotes`)
  // This one stays relative to the page and gets no origin.
  expect(configUrl.pelvo.QEV_LOGIN_PORTALUSER).toBe('../VLCore/data/Pelvo/PortalUserInformation.html')
})
