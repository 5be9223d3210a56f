import { jsonHeader } from '#core/services/call'
import { configUrl } from '#core/services/config'
import { downloadVarnelFile, openDocument } from '#core/services/downloads'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Asker } from '#framework/asker'
import { fieldOf } from '#framework/Form'
import { alert } from '#framework/MessageBox'

/** Files that services make, and files that users send. */

const text = locale.getConfigs({
  IN_En: { TOO_LARGE: 'Upload Doc size should not exceed {0}Kb' },
  IN_Hi: { TOO_LARGE: 'अपलोड किए गए दस्तावेज़ का आकार {0}Kb से अधिक नहीं होना चाहिए' },
})

/** Asks a service to make a statement, and opens it. Call this in the tap itself. */
export const downloadFile = (
  screen: Asker,
  address: string,
  method: 'GET' | 'POST',
  body?: object,
): Promise<void> =>
  openDocument<{ fileKey: string }>(screen, address, {
    method,
    body,
    mask: true,
    signedIn: true,
    headers: jsonHeader,
    name: 'Statement',
    documentOf: ({ fileKey }) => fileKey && statementAddress(encodeURIComponent(fileKey)),
  })

const statementAddress = (key: string) =>
  configUrl.pelvo.PREPAID_STATEMENT_GET_PDF_URL.replace('premPaymtPolicies', key) + key

export const downloadDocument = (address: string): Promise<void> => downloadVarnelFile(address, 'Document')

interface FileField {
  value: File | undefined
}

/** Whether the file that was chosen, if any, has no more than so many kilobytes. */
export const checkFileSize = ({ value }: FileField, limit: number): boolean =>
  Math.round((value?.size ?? 0) / 1024) <= limit

/** The same for the field `uploadfile` of a form. Says so when the file is too large. */
export function validateUplaodForm(
  form: Element,
  limit: number = configUrl.pelvo.QEV_UPLOAD_FILE_SIZE,
): boolean {
  const field = fieldOf(form, 'uploadfile') as FileField | undefined
  if (!field || checkFileSize(field, limit)) return true
  alert(words.ALERT, text.TOO_LARGE.replace('{0}', String(limit)))
  return false
}
