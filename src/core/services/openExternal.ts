import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { alert } from '#framework/MessageBox'
import { newWindow } from '#platform/newWindow'
import { phone } from '#platform/phone'
import { safeAddress } from '#platform/safeAddress'

const { notOpened } = locale.getConfigs({
  IN_En: { notOpened: 'The phone could not open this. Please try again.' },
  IN_Hi: { notOpened: 'फ़ोन इसे खोल नहीं सका। कृपया फिर से प्रयास करें।' },
})

/** Opens an address that came from outside, if it is safe to. */
export async function openExternal(
  address: unknown,
  target: '_system' | '_blank' = '_blank',
  phoneOptions?: string,
): Promise<void> {
  const safe = safeAddress(address)
  if (!safe) return
  const { browser } = phone()
  if (!browser) return void newWindow(safe)
  try {
    // Some phones only say later that they can't.
    await browser.open(safe, target, phoneOptions)
  } catch {
    alert(words.ALERT, notOpened)
  }
}
