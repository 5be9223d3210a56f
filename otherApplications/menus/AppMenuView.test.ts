import { readFileSync } from 'node:fs'
import { beforeEach, expect, test, vi } from 'vitest'
import { currentApp } from '#core/session/currentApp'
import { EntitlementsUtil } from '#core/session/EntitlementsUtil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { zv_appmenuview } from './AppMenuView'

const send = vi.spyOn(http, 'send').mockImplementation(async ({ address }) => ({
  status: 200,
  text: readFileSync(`public/Varnel/${address}`, 'utf8'),
}))

async function open(activePkg: string) {
  kept.set('activePkg', activePkg)
  const menu = zv_appmenuview()
  document.body.replaceChildren(menu)
  await new Promise(done => setTimeout(done))
  return [...menu.querySelectorAll<HTMLElement>('.item')]
}

beforeEach(() => {
  sessionStorage.clear()
  send.mockClear()
  location.hash = ''
})

test('a package shows its modules, and a tap opens one', async () => {
  kept.set('securityInfo', 'token')
  expect(await open('OnlinePayments')).toHaveLength(5)
  expect(location.hash).toBe('#MyProfileDigitalKYC')
  expect(send.mock.calls[0][0].headers).toMatchObject({ Authorization: 'token', APP_ID: 'TUZ' })

  const rows = await open('BasicServices')
  expect(send).toHaveBeenCalledOnce()
  const status = rows.find(row => row.textContent?.includes('Policy Status'))
  status?.click()
  expect(location.hash).toBe('#CustomerAllPolicies/All')

  expect(await open('Unknown')).toEqual([])

  // A catalogue of the page's own may name icons of its own.
  kept.setRecord('AppModules', {
    apps: [{ pkgName: 'Own', appModules: [{ moduleName: 'Mine', moduleIconCls: 'fa fa-home' }] }],
  })
  expect((await open('Own'))[0].querySelector('.icon.fa-home')).not.toBeNull()
})

test('customers are told of a service that is switched off, or asks for something first', async () => {
  kept.set('securityInfo', 'token')
  const isOn = (featuredId: string, enabled: unknown) => ({ featuredId, enabled })
  EntitlementsUtil.store([
    isOn('payonlinerenewalpremium', true),
    isOn('PayOnlineTopup', 'N'),
    isOn('LoanInterestRepayment', false),
    isOn('eServicesRegistration', 'Y'),
  ])
  const Pelvo = {
    PayOnlineRenewalPremium: 'payPremium,mPayPremium',
    PayOnlineTopup: 'PayTopUpPremium',
    LoanInterestRepayment: 'loanInterestPremium',
    ChangePassword: 'ChangePassword',
    eServicesRegistration: 'OnlineLoanRequest,PremierServiceRegistration',
  }
  vi.stubGlobal('entitlement', { Pelvo })
  currentApp.name = 'Pelvo'
  const tap = async (route: string) => {
    document.body.replaceChildren()
    location.hash = ''
    zv_appmenuview().moveTOModule({ moduleName: '', moduleIconCls: '', moduleRouteId: route })
    return document.querySelector('dialog .text')?.textContent ?? location.hash
  }
  expect(await tap('payPremium/0')).toBe('#payPremium/0')
  expect(await tap('DashBoard')).toBe('#DashBoard')
  for (const route of ['PayTopUpPremium', 'loanInterestPremium', 'ChangePassword', 'unknown'])
    expect(await tap(route)).toBe('This feature is currently unavailable!')

  expect(await tap('PremierServiceRegistration')).toBe('#PremierServiceRegistration')
  kept.set('validationStatus', 'R')
  expect(await tap('PremierServiceRegistration')).toContain('Verification of Mobile Number and Email ID')
  kept.set('premierServiceTag', 'N')
  expect(await tap('OnlineLoanRequest')).toContain('Premier Services Registration is mandatory')
  currentApp.name = 'Varnel'
  expect(await tap('PayTopUpPremium')).toBe('#PayTopUpPremium')
})

test('without a session the menu leads to the sign-in', async () => {
  expect(await open('BasicServices')).toEqual([])
  expect([location.hash, send.mock.calls]).toEqual(['#offlineAccess', []])
})

test('a failed fetch leaves the menu empty, and the next one asks again', async () => {
  kept.set('securityInfo', 'token')
  send.mockResolvedValueOnce({ status: 503, text: 'Busy' })
  expect(await open('Grievance')).toEqual([])
  expect(kept.get('AppModules')).toBe('')
  expect(await open('Grievance')).toHaveLength(2)
})
