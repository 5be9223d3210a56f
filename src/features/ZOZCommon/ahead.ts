import { maskFor } from '#core/pages/mask'
import type { Reply } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { rowsOf } from '#core/services/rowsOf'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { callQuoteService } from './quoteService'
import type {
  BasicDetails,
  CoverageConfiguration,
  ProductListReply,
  ProductListRequest,
} from './serviceTypes'

/**
 * Questions that one screen asks while the agent is still busy with it, so that the next one has the answer at once.
 * The same question again gets the same answer. A failure isn't kept, nor an answer whose list is empty.
 */
function question<Body extends object, Answer extends object>(address: string, list: keyof Answer) {
  let last: { asked: string; reply: Promise<Reply<Answer>> } | undefined
  const ask = (body: Body) => {
    const asked = `${UserInfoFactory.getWebToken()} ${JSON.stringify(body)}`
    if (last?.asked === asked) return last.reply
    const reply = callQuoteService<Answer>(undefined, address, { body })
    const current = { asked, reply }
    last = current
    reply.then(({ ok, body }) => {
      if (!(ok && rowsOf(body[list] as object[]).length) && last === current) last = undefined
    })
    return reply
  }
  return {
    ask,
    /** Waits for the answer under the busy mask. It is dropped when the screen has gone meanwhile. */
    async answer(screen: { signal: AbortSignal }, body: Body): Promise<Reply<Answer>> {
      const uncover = maskFor(screen)
      const reply = await ask(body)
      uncover()
      return screen.signal.aborted ? new Promise(() => {}) : reply
    },
  }
}

export const productList = question<ProductListRequest, ProductListReply>(
  configUrl.zoz.QNICOMMON_PRODUCT_INQUIRY,
  'products',
)

export const coverageInfo = question<{ productCode: string; age: number }, CoverageConfiguration>(
  configUrl.zoz.QNICOMMON_QUICKQUOTE_COVERAGE,
  'coverageDetail',
)

const genders: Record<string, ProductListRequest['gender']> = { 1: 'Male', 2: 'Female', 3: 'ThirdGender' }

/** Asks for the plans that a person can have. */
export const inquiryFor = ({ age, gender }: Pick<BasicDetails, 'age' | 'gender'>): ProductListRequest => ({
  age,
  gender: genders[gender] ?? gender,
})
