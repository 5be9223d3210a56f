/*
 * Runs four quote routes through the router with bare screens in place of the real ones, and looks
 * at what is then on the page, in the address and in `loads`. Before a test the page is emptied
 * and quote ZOZ1 is begun and saved; `go` then runs a route and lists the screens it finds. `form`
 * stays under `family` and `member`, while `price` depends on an answer.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_container } from '#widgets/layout/containers'
import { QuoteScreen } from './QuoteScreen'
import { quoteRoute } from './quoteService'
import { records } from './records'
import { routesTo } from './routesTo'

/**
 * Entries read like 'price ZOZ1 asked for'. The screens write into this very array, so it is
 * emptied in place and not replaced.
 */
const loads: string[] = []
const screen = (itemId: string) =>
  widget(
    `test-${itemId}`,
    class extends QuoteScreen {
      override itemId = itemId
      /**
       * open sets quoteNumber and isAskedFor before it calls load, so an entry shows what the
       * route has handed over.
       */
      override load = () =>
        void loads.push(`${itemId} ${this.quoteNumber}${this.isAskedFor ? ' asked for' : ''}`)
    },
  )
const [form, family, member, price] = ['form', 'family', 'member', 'price'].map(screen)
const load = async () => undefined

router.add('quotes', [
  ...routesTo({ path: 'form(/:id)', needs: 'QNIQUOTE', stays: 'form', load, make: () => form() }),
  ...routesTo({ path: 'family(/:id)', needs: 'QNIQUOTE', over: 'form', load, make: () => family() }),
  ...routesTo({ path: 'member/:id', needs: 'QNIQUOTE', over: 'form', load, make: () => member() }),
  ...routesTo({ path: 'price(/:id)', needs: ({ sumAssured }) => sumAssured, load, make: () => price() }),
])

async function go(path: string, number?: string) {
  router.run(quoteRoute(path, number))
  // The first route of a quote asks the services for it.
  for (let at = 0; at < 5; at++) await new Promise(done => setTimeout(done))
  return [...document.querySelectorAll<HTMLElement>('.quotescreen')].map(({ id, hidden }) =>
    hidden ? `(${id})` : id,
  )
}

const begin = (quoteNumber: string) => {
  const userInfo = {
    firstName: 'Asha',
    lastName: 'Rao',
    gender: '2',
    dob: '1990-01-01',
    age: 37,
    quoteNumber,
  }
  records.QNIQUOTE = {
    quoteActivity: 'quickQuote',
    userInfo,
    isProductFirst: '',
    isSameProduct: '',
    modeOfPayment: '',
    quoteDetailsFromId: false,
  }
  records.save('QNIQUOTE')
}

beforeEach(() => {
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  loads.length = 0
  kept.set('securityInfo', 'token')
  http.send = async () => ({ status: 0, text: '' })
  document.body.replaceChildren(zv_container({ itemId: 'main' }))
  begin('ZOZ1')
})

test('a form keeps its answers under the screens that lie over it, one at a time', async () => {
  expect(await go('form')).toEqual(['form'])
  const before = document.getElementById('form')
  expect(await go('family')).toEqual(['(form)', 'family'])
  expect(await go('member')).toEqual(['(form)', 'member'])
  // The form is found with ZOZ1 still on it, so showAgain uncovers the same element and nothing is
  // loaded a second time.
  expect(await go('form')).toEqual(['form'])
  expect(document.getElementById('form')).toBe(before)
  expect(loads).toEqual(['form ZOZ1', 'family ZOZ1', 'member ZOZ1'])
})

test('a route without a number means the quote under way, and one of another quote begins anew', async () => {
  await go('form', '')
  expect(loads).toEqual(['form ZOZ1'])
  // ZOZ2 isn't the ZOZ1 under way, so isUnderWay says no and the route gives way before a screen
  // is made.
  await go('family', 'ZOZ2')
  expect(loads).toHaveLength(1)
  expect(router.hash).toBe(quoteRoute('zoz/basicinfo', 'ZOZ2'))
  // With no record there is no number to fall back on either, so the address ends without one.
  records.clear('QNIQUOTE')
  await go('form', '')
  expect(router.hash).toBe('zoz/basicinfo')
})

test('a screen whose answers are those of another plan makes room for the list of plans', async () => {
  const plan = { planType: 'Endowment', productName: 'Galdric', productCode: '614' }
  for (const [answers, shown] of [
    [plan, []],
    [{ ...plan, sumAssured: '700000' }, ['price']],
  ] as const) {
    records.QUOTEREQ = answers
    records.save('QUOTEREQ')
    expect(await go('price')).toEqual(shown)
    // The second round leaves the address alone: price is on the page while the hash is still that
    // of the first round.
    expect(router.hash).toBe(quoteRoute('zoz/products'))
  }
})

test('a tap asks for one screen, and a second tap on the way there for no other', async () => {
  records.QUOTEREQ = { planType: '', productName: '', productCode: '614', sumAssured: '700000' }
  records.save('QUOTEREQ')
  const follow = async () => {
    router.follow()
    for (let at = 0; at < 5; at++) await new Promise(done => setTimeout(done))
  }
  await go('form')
  // The second round asks for the screen that is already there: it loads nothing, and leaves no
  // mark on a later way to it.
  for (const _ of [1, 2]) {
    router.askFor(quoteRoute('price'))
    await follow()
  }
  location.hash = quoteRoute('form')
  await follow()
  // The same address as the tap's, but reached by the hash alone, so the entry lacks 'asked for'.
  location.hash = quoteRoute('price')
  await follow()
  expect(loads).toEqual(['form ZOZ1', 'price ZOZ1 asked for', 'form ZOZ1', 'price ZOZ1'])
})
