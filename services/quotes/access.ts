/*
 * Turns an answer function into an endpoint. The authorization header is looked up among the
 * tokens, and the account it stands for, or undefined for an admitted visitor, reaches the answer
 * with the body and the call.
 */
import type { Call, Endpoint } from '../server'
import type { Account } from '../state'

type Answer<Who> = (body: never, call: Call, account: Who) => object | Promise<object>

const endpoint =
  (answer: Answer<never>, openToAll: boolean): Endpoint =>
  async call => {
    const token = String(call.headers.authorization ?? '')
    const account = call.state.tokens.get(token)
    if (!account && (token || !openToAll)) return { status: 401 }
    // The answer is spread last, so a status of its own, such as '3409', replaces the 200.
    return { status: 200, ...(await answer(call.body as never, call, account as never)) }
  }

/** Customers ask for prices before they sign in. Whoever sends a token needs a good one. */
export const forAll = (answer: Answer<Account | undefined>) => endpoint(answer as Answer<never>, true)

export const forAgents = (answer: Answer<Account>) => endpoint(answer as Answer<never>, false)

export const result = (resultCode: string) => ({ resultInfoList: [{ resultCode }] })
