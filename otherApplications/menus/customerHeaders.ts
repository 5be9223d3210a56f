/*
 * Gives header bars their styling and the operations that their buttons name. Three classes extend
 * `Header`, and most of their methods choose a destination from the session: the web token, the
 * kept `previousPage` or the current hash. Routes inside the application go through `router`,
 * while the dashboard is reached by setting `location.href` to a full address.
 */
import { withScreen } from '#core/pages/pages'
import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import type { Button } from '#framework/Button'
import { packages } from '#framework/packages'
import { router } from '#framework/router'
import { Container } from '#widgets/layout/containers'

import './customerHeaders.css'
import '../../src/widgets/layout/titlebar.css'

/**
 * What the headers of the customers' application do. A header extends the class that serves it, and its buttons
 * name the operations.
 */

/** It looks like the portal's own title bar. */
export class Header extends Container {
  constructor() {
    super()
    this.classList.add('header', 'zv_titlebar')
  }
}

/**
 * Keys are the `itemId`s of menu buttons. An id that isn't listed gives no route, and
 * `menuButtonClick` then does nothing.
 */
const menuRoutes: Record<string, string> = {
  allpoliciesmenuitemid: 'CustomerAllPolicies',
  paidstatementmenuitemid: 'PaidStatement',
  payPremium: 'PayPremium',
}

const toDashBoard = () => {
  location.href = `${configUrl.common.Pelvo}#DashBoard`
}

export class CustomerGenericHeaderViewController extends Header {
  logout(): void {
    router.redirectTo('signout')
  }

  onBackClick(): void {
    const previousPage = kept.get('previousPage')
    if (router.hash.startsWith('payPremium')) history.back()
    else if (previousPage) {
      // Emptied before leaving, so the way back is used once: with 'login' kept, the first click
      // goes to 'login' and the next one to the dashboard. On the payPremium pages the browser's
      // history decides, and the kept page stays untouched.
      kept.set('previousPage', '')
      router.redirectTo(previousPage)
    } else toDashBoard()
  }

  navigateToProfilePage(): void {
    if (UserInfoFactory.getWebToken()) router.redirectTo('CustomerProfile')
  }

  navigateToDashBoard(): void {
    if (UserInfoFactory.getWebToken()) toDashBoard()
    else router.redirectTo('Login')
  }

  menuButtonClick({ itemId }: Button): void {
    const route = menuRoutes[itemId]
    if (route) router.redirectTo(route)
  }
}

export class CustomerModernHeaderViewController extends Header {
  logout(): void {
    kept.remove('yuqLocaleValue')
    router.redirectTo('signout')
  }

  onHeaderprofilepicClick(): void {
    router.redirectTo('CustomerProfile')
  }
}

export class GenericHeaderViewController extends Header {
  /** Opens the search, which is a package of its own, below the button. */
  searchwindow(button: Button): void {
    withScreen(
      () => packages.load('search'),
      ({ views }) => {
        const search = views['search.view.common.AgentCustomerSearchWindow']()
        const { left, top } = button.getBoundingClientRect()
        // `getBoundingClientRect` measures from the viewport, as `fixed` does, so the two agree
        // however far the page is scrolled. A button at left 400 and top 10 puts the window at
        // 110px and 50px.
        Object.assign(search.style, { position: 'fixed', left: `${left - 290}px`, top: `${top + 40}px` })
        document.body.append(search)
      },
    )
  }
}
