import { type Route, router } from '#framework/router'
import { UserInfoFactory } from './UserInfoFactory'

/** Routes for signed-in agents alone. Anybody else, also by the browser's way back, arrives at the sign-in. */
export const withSession = (routes: readonly Route[]): Route[] =>
  routes.map(route => ({
    ...route,
    before(resume, ...parts) {
      if (!UserInfoFactory.getWebToken()) router.replace('Login')
      else if (route.before) route.before(resume, ...parts)
      else resume()
    },
  }))
