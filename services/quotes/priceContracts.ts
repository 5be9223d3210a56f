import {
  coverageConfiguration,
  coverageInquiry,
  productInquiry,
  productList,
} from '#features/ZOZCommon/serviceTypes/plans'
import {
  coverageBought,
  premiumToCoverage,
  quoteReply,
  quoteRequest,
  variationReply,
  variationRequest,
} from '#features/ZOZCommon/serviceTypes/prices'
import { type Contract, json } from '../contract'

/** Which plans there are, what they offer, and what they cost. Visitors ask for it, too, and have no token. */
export const priceContracts: Record<string, Contract> = {
  'TrevinBFFService/zoz/productList': { headers: json, body: productInquiry, reply: productList },
  'TrevinBFFService/zoz/coverageInfo': {
    headers: json,
    body: coverageInquiry,
    reply: coverageConfiguration,
  },
  'TrevinBFFService/zoz/premiumToCoverage': {
    headers: json,
    body: premiumToCoverage,
    reply: coverageBought,
  },
  'TrevinBFFService/zoz/quote': { headers: json, body: quoteRequest, reply: quoteReply },
  'TrevinBFFService/zoz/quoteCalculate': { headers: json, body: variationRequest, reply: variationReply },
}
