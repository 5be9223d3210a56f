import { covered } from '#core/pages/mask'
import type { Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { textsOf } from '#core/services/textsOf'
import { session } from '#core/session/endSession'
import type { Asker } from '#framework/asker'
import { callQuoteService } from './quoteService'
import type {
  BasicDetails,
  CoverageConfiguration,
  Product,
  ProductListReply,
  ProductListRequest,
} from './serviceTypes'

/**
 * A service that one screen asks while the agent is still busy with it, so that the next screen has the answer at
 * once: the same question gets the same answer. One that failed, or whose list is empty, is asked again.
 */
function askedAhead<Body extends object, Answer extends object>(address: string, list: keyof Answer) {
  let last: { question: string; asker: Asker; reply: Promise<Reply<Answer>> } | undefined
  const ask = (body: Body) => {
    const question = JSON.stringify(body)
    if (last?.question === question && !last.asker.signal.aborted) return last.reply
    const asker = session()
    const reply = callQuoteService<Answer>(asker, address, { body })
    const current = { question, asker, reply }
    last = current
    reply.then(({ ok, body }) => {
      const isUseful = ok && rowsOf(body[list] as object[]).length > 0
      if (!isUseful && last === current) last = undefined
    })
    return reply
  }
  return {
    ask,
    /** Waits for the answer under the busy mask. */
    answer: (screen: Asker, body: Body): Promise<Reply<Answer>> =>
      covered(screen, ask(body), { reads: true }),
  }
}

/** The plans that a person can have. */
export const productList = askedAhead<ProductListRequest, ProductListReply>(
  configUrl.zoz.QNICOMMON_PRODUCT_INQUIRY,
  'products',
)

const describesPlan = ['productCode', 'productName', 'planType'] as const

/** The plans in a reply. One without a name or a type could be chosen, but no service would give its price. */
export const plansIn = ({ products }: Partial<ProductListReply>): Product[] =>
  rowsOf(products, describesPlan).map(plan => ({ ...plan, ...textsOf(plan, describesPlan) }))

/** What a plan offers at an age. */
export const coverageInfo = askedAhead<{ productCode: string; age: number }, CoverageConfiguration>(
  configUrl.zoz.QNICOMMON_QUICKQUOTE_COVERAGE,
  'coverageDetail',
)

/** The same as the forms take it, with what they send on as the text that it is for the services. */
export const offerIn = (configuration: Partial<CoverageConfiguration>) => ({
  ...configuration,
  coverageDetail: rowsOf(configuration.coverageDetail).map(coverage => ({
    ...coverage,
    ...textsOf(coverage, ['noofLives', 'sumMultiple']),
  })),
  modeList: rowsOf(configuration.modeList, ['mode']),
  annuityList: rowsOf(configuration.annuityList, ['annuityOption']),
})

const genders: Record<string, ProductListRequest['gender']> = { 1: 'Male', 2: 'Female', 3: 'ThirdGender' }

/** What `productList` is asked for a person. */
export const inquiryFor = ({ age, gender }: Pick<BasicDetails, 'age' | 'gender'>): ProductListRequest => ({
  age,
  gender: genders[gender] ?? gender,
})
