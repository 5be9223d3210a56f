/*
 * Shows when `productList` reuses an answer and when it asks the service again. The replaced
 * `http.send` gives out the replies in order, so the plan codes tell which reply was used, and
 * `asked` counts the questions that really went out.
 */
import { expect, test, vi } from 'vitest'
import { Qevsecureutil } from '#core/services/Qevsecureutil'
import { endWaiting } from '#core/session/endSession'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { productList } from './planServices'

test('a question that was asked ahead has its answer at once, in the same session and when there was one', async () => {
  vi.spyOn(Qevsecureutil.qevpkfe, 'ready', 'get').mockReturnValue(true)
  const replies = [
    { products: [] },
    { products: [{ productCode: '614' }] },
    { products: [{ productCode: '562' }] },
    { products: [{ productCode: '562' }] },
    { products: [{ productCode: '614' }] },
  ]
  let asked = 0
  http.send = async () => ({ status: 200, text: JSON.stringify(replies[asked++]) })
  const screen = { signal: new AbortController().signal }
  const plans = async () =>
    (await productList.answer(screen, { age: 35, gender: 'Female' })).body.products?.map(
      ({ productCode }) => productCode,
    )

  kept.set('securityInfo', 'token')
  // The empty first reply isn't kept, so the second call asks again. The third gets the kept '614'
  // without a request.
  expect([await plans(), await plans(), await plans()]).toEqual([[], ['614'], ['614']])
  endWaiting()
  kept.set('securityInfo', 'another token')
  expect([await plans(), asked]).toEqual([['562'], 3])

  // A visitor who looks at the sign-in before the answer is there, and comes back, is answered all the same.
  endWaiting()
  kept.remove('securityInfo')
  // Uses up the fourth reply, but `endWaiting` makes it void, so the same question goes out once
  // more and gets the fifth.
  void plans()
  endWaiting()
  expect([await plans(), asked]).toEqual([['614'], 5])
})
