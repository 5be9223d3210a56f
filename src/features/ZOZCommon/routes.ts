import type { Route } from '#framework/router'
import { step } from './base'
import { beginFromNeedsAnalysis } from './needsAnalysis'
import { isSignedIn, numberIn } from './quoteService'

/** The roads of a quote, from the life to be insured to the illustration. */
export const routes: Route[] = [
  ...step({
    path: 'Home/zoz/landing',
    load: () => import('./landing/Landing'),
    make: ({ qnilanding }) => qnilanding(),
  }),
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
  // A price is to be changed: the form begins anew with the answers that were priced.
  ...step({
    path: 'zoz/quotecoverage(/:id)/quote',
    needs: 'QUOTEREQ',
    load: () => import('./quoteform/QuickQuoteCoverage'),
    make: ({ quickquotecoverage }) => quickquotecoverage(),
  }),
  ...step({
    path: 'zoz/quotecoverage/fna/:id',
    before: ({ id }) => beginFromNeedsAnalysis(id),
    needs: 'QUOTEREQ',
    load: () => import('./quoteform/QuickQuoteCoverage'),
    make: ({ quickquotecoverage }) => quickquotecoverage(),
  }),

  // The same step with the form that a data file describes.
  ...['zoz/quotecoverage/:id/:newQF/:type', 'zoz/quotecoverage/:id/quote/SF/QF'].flatMap(path =>
    step({
      path,
      needs: 'QUOTEREQ',
      load: () => import('./quoteform/QuoteForm'),
      make: ({ quoteform }) => quoteform(),
    }),
  ),
  ...step({
    path: 'zoz/quotecoverage/fna/:id/ab/cd/ef',
    before: ({ id }) => beginFromNeedsAnalysis(id),
    needs: 'QUOTEREQ',
    load: () => import('./quoteform/QuoteForm'),
    make: ({ quoteform }) => quoteform(),
  }),

  ...step({
    path: 'zoz/quote(/:id)',
    needs: 'QUOTEREQ',
    load: () => import('./quotepage/Quote'),
    make: ({ qniquote }) => qniquote(),
  }),
  ...step({
    path: 'zoz/viewvariation(/:id)',
    needs: 'QUOTEREQ',
    load: () => import('./quotepage/ViewVariation'),
    make: ({ viewvariation }) => viewvariation(),
  }),
  ...step({
    path: 'zoz/illustration/:type/:id',
    needs: 'QUOTEREQ',
    load: () => import('./illustration/Illustration'),
    make: ({ illustration }, { type }) => illustration().set({ prevPage: type }),
  }),

  // The same two steps for several plans. The second path changes the answers of a comparison.
  ...['zoz/comparequotecoverage(/:id)', 'zoz/comparequotecoverage/cq/:id'].flatMap(path =>
    step({
      path,
      needs: 'QUOTEREQ',
      load: () => import('./comparequote/CompareQuoteCoverage'),
      make: ({ comparequotecoverage }) => comparequotecoverage(),
    }),
  ),
  ...step({
    path: 'zoz/comparequote(/:id)',
    needs: 'QUOTEREQ',
    load: () => import('./comparequote/CompareQuote'),
    make: ({ qnicomparequote }) => qnicomparequote(),
  }),

  // The family of the health plan. Its screens lie over the form, which keeps what was typed.
  ...step({
    path: 'zoz/familydetails(/:id)',
    needs: 'QUOTEREQ',
    over: 'quickquotecoverage',
    load: () => import('./family/CompareQuoteFamilyDetails'),
    make: ({ comparequotefamilydetails }) => comparequotefamilydetails(),
  }),
  // Before the sign-in there is no quote's number: what follows then is the member.
  ...['zoz/addfamily(/:id)', 'zoz/addfamily/:id/:partyId'].flatMap(path =>
    step({
      path,
      needs: 'QUOTEREQ',
      over: 'quickquotecoverage',
      load: () => import('./family/CompareQuoteAddFamily'),
      make: ({ comparequoteaddfamily }, { id = '', partyId = '' }) =>
        comparequoteaddfamily({ partyId: isSignedIn() ? numberIn(partyId) : id }),
    }),
  ),
]
