import { changeView, loadPackage } from '#core/pages/pages'
import { kept } from '#core/session/kept'
import { type Route, router } from '#framework/router'
import { productplandetails } from './ProductPlanDetails'
import { productslandingpage } from './ProductsLandingPage'

export const routes: Route[] = [
  { path: 'productplans', action: onProductsPlans },
  { path: 'productPlans', action: onProductsPlans },
  { path: 'filterProducts', action: () => changeView(productslandingpage({ showsAllPlans: true })) },
  // The quotes for visitors are another team's package, which has the route that follows.
  {
    path: 'prd/:planNumber',
    before: resume =>
      void loadPackage({ packageName: 'ZOZLite', mainViewClass: 'ZOZLite.view.common.QIMainView', resume }),
    action: planNumber => router.redirectTo(`ZOZLite/${planNumber}`),
  },
]

/** The plan that the agent has tapped. Without one, there is only the way to all of them. */
function onProductsPlans(): void {
  if (kept.get('productPlanNumber')) changeView(productplandetails())
  else router.replace('Products')
}
