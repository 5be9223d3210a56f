import { withOwnWork, withSession } from '#core/session/withSession'
import { type Route, router } from '#framework/router'
import { beginFromNeedsAnalysis } from './needsAnalysis'
import { isLinked, planOf } from './plans'
import { isSignedIn, numberIn } from './quoteService'
import type { QuoteReq } from './records'
import { routesTo } from './routesTo'

// What the screens stand on, besides the life to be insured.

const hasPlan = ({ productCode }: QuoteReq) => productCode
const insuresFamily = ({ productCode }: QuoteReq) => planOf(productCode).insuresFamily
/** The family's plan has no amount. */
const isAnswered = ({ sumAssured, hcbvalue }: QuoteReq) => sumAssured !== undefined || hcbvalue
const wasCompared = ({ productCode, compareProductList }: QuoteReq) =>
  compareProductList?.some(plan => plan.productCode === productCode)

/** The roads of a quote, from the life to be insured to the illustration. */
const quote: Route[] = [
  ...routesTo({
    path: 'zoz/basicinfo(/:id)',
    load: () => import('./basicinfo/BasicInfo'),
    make: ({ qnibasicinfo }) => qnibasicinfo(),
  }),
  // What the insurer's other applications call it.
  { path: 'zoz/basicInfoFromAgent', action: () => router.replace('zoz/basicinfo') },
  ...routesTo({
    path: 'zoz/products(/:id)',
    needs: 'QNIQUOTE',
    asksAnew: true,
    load: () => import('./products/Products'),
    make: ({ qniproducts }) => qniproducts(),
  }),
  ...routesTo({
    path: 'zoz/quotecoverage(/:id)',
    stays: 'quickquotecoverage',
    needs: hasPlan,
    load: () => import('./quoteform/QuickQuoteCoverage'),
    make: ({ quickquotecoverage }) => quickquotecoverage(),
  }),
  // A price is to be changed: the form begins anew with the answers that were priced.
  ...routesTo({
    path: 'zoz/quotecoverage(/:id)/quote',
    needs: hasPlan,
    load: () => import('./quoteform/QuickQuoteCoverage'),
    make: ({ quickquotecoverage }) => quickquotecoverage(),
  }),
  ...routesTo({
    path: 'zoz/quotecoverage/fna/:id',
    before: ({ id }) => beginFromNeedsAnalysis(id),
    needs: hasPlan,
    load: () => import('./quoteform/QuickQuoteCoverage'),
    make: ({ quickquotecoverage }) => quickquotecoverage(),
  }),

  // The same step with the form that a data file describes.
  ...['zoz/quotecoverage/:id/:newQF/:type', 'zoz/quotecoverage/:id/quote/SF/QF'].flatMap(path =>
    routesTo({
      path,
      needs: hasPlan,
      load: () => import('./quoteform/QuoteForm'),
      make: ({ quoteform }) => quoteform(),
    }),
  ),
  ...routesTo({
    path: 'zoz/quotecoverage/fna/:id/ab/cd/ef',
    before: ({ id }) => beginFromNeedsAnalysis(id),
    needs: hasPlan,
    load: () => import('./quoteform/QuoteForm'),
    make: ({ quoteform }) => quoteform(),
  }),

  ...routesTo({
    path: 'zoz/quote(/:id)',
    needs: answers => isAnswered(answers) && !isLinked(answers.productCode),
    marksChoice: true,
    load: () => import('./quotepage/Quote'),
    make: ({ qniquote }) => qniquote(),
  }),
  ...routesTo({
    path: 'zoz/viewvariation(/:id)',
    needs: ({ productCode, sumAssured, modeOfPayment }) =>
      sumAssured && modeOfPayment && !planOf(productCode).noVariation,
    marksChoice: true,
    load: () => import('./quotepage/ViewVariation'),
    make: ({ viewvariation }) => viewvariation(),
  }),
  ...routesTo({
    path: 'zoz/illustration/:type/:id',
    needs: (answers, { type }) =>
      type === 'comparequote'
        ? wasCompared(answers)
        : isAnswered(answers) && isLinked(answers.productCode) === (type === 'ulip'),
    marksChoice: true,
    load: () => import('./illustration/Illustration'),
    make: ({ illustration }, { type }) => illustration().set({ prevPage: type }),
  }),

  // The same two steps for several plans. The second path changes the answers of a comparison.
  ...['zoz/comparequotecoverage(/:id)', 'zoz/comparequotecoverage/cq/:id'].flatMap(path =>
    routesTo({
      path,
      needs: ({ products }) => products?.length,
      load: () => import('./comparequote/CompareQuoteCoverage'),
      make: ({ comparequotecoverage }) => comparequotecoverage(),
    }),
  ),
  ...routesTo({
    path: 'zoz/comparequote(/:id)',
    needs: ({ compareProductList }) => compareProductList,
    load: () => import('./comparequote/CompareQuote'),
    make: ({ qnicomparequote }) => qnicomparequote(),
  }),

  // The family of the health plan. Its screens lie over the form, which keeps what was typed.
  ...routesTo({
    path: 'zoz/familydetails(/:id)',
    over: 'quickquotecoverage',
    needs: insuresFamily,
    load: () => import('./family/CompareQuoteFamilyDetails'),
    make: ({ comparequotefamilydetails }) => comparequotefamilydetails(),
  }),
  // Before the sign-in there is no quote's number: what follows then is the member.
  ...['zoz/addfamily(/:id)', 'zoz/addfamily/:id/:partyId'].flatMap(path =>
    routesTo({
      path,
      over: 'quickquotecoverage',
      needs: insuresFamily,
      load: () => import('./family/CompareQuoteAddFamily'),
      make: ({ comparequoteaddfamily }, { id = '', partyId = '' }) =>
        comparequoteaddfamily({ partyId: isSignedIn() ? numberIn(partyId) : id }),
    }),
  ),
]

export const routes: Route[] = [
  ...withSession(
    routesTo({
      path: 'Home/zoz/landing',
      load: () => import('./landing/Landing'),
      make: ({ qnilanding }) => qnilanding(),
    }),
  ),
  ...withOwnWork(quote),
]
