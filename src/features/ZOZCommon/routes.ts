import type { Route } from '#framework/router'
import { step } from './base'

/** The roads of a quote, from the life to be insured to the illustration. */
export const routes: Route[] = [
  ...step({
    path: 'zoz/basicinfo(/:id)',
    load: () => import('./basicinfo/BasicInfo'),
    make: ({ qnibasicinfo }) => qnibasicinfo(),
  }),
  ...step({
    path: 'zoz/products(/:id)',
    needs: 'QNIQUOTE',
    load: () => import('./products/Products'),
    make: ({ qniproducts }) => qniproducts(),
  }),
  ...step({
    path: 'zoz/quotecoverage(/:id)',
    needs: 'QUOTEREQ',
    stays: 'quickquotecoverage',
    load: () => import('./quoteform/QuickQuoteCoverage'),
    make: ({ quickquotecoverage }) => quickquotecoverage(),
  }),
]
