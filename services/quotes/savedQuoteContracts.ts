/*
 * Ties each service path for saved quotes to the shapes of its headers, body and reply. All of
 * them share one set of headers, which adds the signed-in ones to those for JSON.
 */
import { z } from 'zod'
import {
  person,
  personKnown,
  personSaved,
  planDetails,
  planDetailsSaved,
  quoteSave,
  quoteSearch,
  savedQuotes,
} from '#features/ZOZCommon/serviceTypes/savedQuotes'
import { type Contract, filled, json, signedIn } from '../contract'

/** The life to be insured, and the quotes that agents have saved. */

const headers = { ...signedIn, ...json }

/**
 * A path with two uses has a list of contracts: basicdetails reads a person with GET and takes one
 * with a body.
 */
export const savedQuoteContracts: Record<string, Contract | Contract[]> = {
  'TrevinBFFService/zoz/dashboard/quotes': { method: 'GET', headers, reply: savedQuotes },
  'TrevinBFFService/zoz/applicationSearch': { headers, body: quoteSearch, reply: savedQuotes },
  'TrevinBFFService/zoz/toEapp/': {
    method: 'GET',
    headers,
    reply: z.object({ applicationNumber: filled }),
  },
  'TrevinBFFService/zoz/basicdetails/': [
    { method: 'GET', headers, reply: personKnown },
    { headers, body: person, reply: personSaved },
  ],
  'TrevinBFFService/application/plandetails': { headers, body: planDetails, reply: planDetailsSaved },
  'TrevinBFFService/zoz/quoteSave': { headers, body: quoteSave },
}
