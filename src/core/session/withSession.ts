import { goToStart } from '#core/pages/goBack'
import type { Route } from '#framework/router'
import { currentApp } from './currentApp'
import { type StartPage, startPage } from './startPages'
import { UserInfoFactory } from './UserInfoFactory'
import { unfinishedWork } from './unfinishedWork'

const only = (mayEnter: () => boolean, routes: readonly Route[]): Route[] =>
  routes.map(route => ({
    ...route,
    before(resume, ...parts) {
      if (!mayEnter()) goToStart()
      else if (route.before) route.before(resume, ...parts)
      else resume()
    },
  }))

/**
 * Routes for those who are signed in, or of them for those alone who begin at one page. Anybody else, also by the
 * browser's way back, arrives where they begin themselves.
 */
export const withSession = (routes: readonly Route[], beginning?: StartPage): Route[] =>
  only(() => !!UserInfoFactory.getWebToken() && (!beginning || beginning === startPage()), routes)

/**
 * Routes at which work begins or goes on. As long as some waits for its agent, they lead to the sign-in. In the customers'
 * applications, others at the same device may want to see prices, too: there, only what waits in the tab counts.
 */
export const withOwnWork = (routes: readonly Route[]): Route[] => {
  const inTabAlone = currentApp.startRole !== 'Agent'
  return only(() => !!UserInfoFactory.getWebToken() || !unfinishedWork.waitsFor({ inTabAlone }), routes)
}

/** Routes to sign in with. Whoever has done so stays signed in, and arrives at the first page. */
export const withoutSession = (routes: readonly Route[]): Route[] =>
  only(() => !UserInfoFactory.getWebToken(), routes)
