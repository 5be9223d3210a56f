import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { openDocument, pdfAddress } from '#core/services/downloads'
import { locale } from '#core/texts/locale'
import { qnicommonLocale } from '../qnicommonLocale'
import { isSignedIn, say } from '../quoteService'
import { documentRequest, quoteRecords } from '../requests'
import type { BenefitIllustrationPdfReply } from '../serviceTypes'

const text = locale.getConfigs(qnicommonLocale)

/** Opens the document that a customer takes home, for the price that was chosen. To be called in the tap itself. */
export function openBenefitIllustration(screen: { signal: AbortSignal }): void {
  openDocument<BenefitIllustrationPdfReply>(screen, configUrl.zoz.QNICOMMON_BIILLISTRATION_PDF, {
    body: documentRequest(),
    headers: jsonHeader,
    signedIn: isSignedIn(),
    mask: true,
    reads: true,
    ownStatus: true,
    name: `${quoteRecords().answers.productName} Benefit Illustration`,
    documentOf: ({ base64Str }) => (base64Str ? pdfAddress(base64Str) : undefined),
    onFailure: ({ ok }) => void say(ok ? text.GRID_EMPTY_TEXT : text.NETWORK_ERROR),
  })
}
