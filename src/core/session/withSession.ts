import { goToStart } from '#core/pages/goBack'
import type { Route } from '#framework/router'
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
 * Routes at which work begins or goes on. In a tab in which somebody's session has expired over it, they lead to the
 * sign-in, and from there back to it.
 */
export const withOwnWork = (routes: readonly Route[]): Route[] =>
  only(() => !unfinishedWork.isOthers(), routes)

/** Routes to sign in with. Whoever has done so stays signed in, and arrives at the first page. */
export const withoutSession = (routes: readonly Route[]): Route[] =>
  only(() => !UserInfoFactory.getWebToken(), routes)
