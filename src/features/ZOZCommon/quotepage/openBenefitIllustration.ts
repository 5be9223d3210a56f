/*
 * Asks for the benefit illustration of the current quote and has openQuoteDocument open the PDF
 * that the reply carries as base64 text.
 */
import { configUrl } from '#core/services/config'
import { pdfAddress } from '#core/services/downloads'
import type { Asker } from '#framework/asker'
import { openQuoteDocument } from '../openQuoteDocument'
import { documentRequest } from '../requests'
import type { BenefitIllustrationPdfReply } from '../serviceTypes'

/** Opens the illustration of the price that was chosen. */
export const openBenefitIllustration = (screen: Asker): Promise<void> =>
  openQuoteDocument<BenefitIllustrationPdfReply>(screen, configUrl.zoz.QNICOMMON_BIILLISTRATION_PDF, {
    body: documentRequest(),
    // Empty or absent text gives undefined, so pdfAddress gets only text with content.
    documentOf: ({ base64Str }) => (base64Str ? pdfAddress(base64Str) : undefined),
  })
