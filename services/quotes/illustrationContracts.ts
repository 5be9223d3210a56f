import {
  comparison,
  comparisonReply,
  document,
  documentKey,
  documentRequest,
  illustrated,
  illustrationRequest,
} from '#features/ZOZCommon/serviceTypes/illustrations'
import { type Contract, json } from '../contract'

/** What plans are worth beside each other and year by year, and the documents of it. Visitors ask for it, too. */
export const illustrationContracts: Record<string, Contract> = {
  'TrevinBFFService/zoz/quoteCompare': { headers: json, body: comparison, reply: comparisonReply },
  'TrevinBFFService/quickquote/illustrationDetails': {
    headers: json,
    body: illustrationRequest,
    reply: illustrated.partial(),
  },
  'TrevinBFFService/quickquote/illustrationPDFkey': { headers: json, body: illustrated, reply: documentKey },
  'TrevinBFFService/quickquote/biillustrationDetails': {
    headers: json,
    body: documentRequest,
    reply: document,
  },
}
