import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { type Asker, never } from '#framework/asker'
import { alert } from '#framework/MessageBox'
import { type Call, hasNoAnswer, type Reply, request } from './call'

const { noAnswer } = locale.getConfigs({
  IN_En: {
    noAnswer:
      'No answer came. It may have been done all the same: please try to sign in. If that doesn’t work, submit it again.',
  },
  IN_Hi: {
    noAnswer:
      'कोई जवाब नहीं मिला। हो सकता है कि काम फिर भी हो गया हो: कृपया साइन इन करके देखें। अगर साइन इन न हो, तो इसे फिर से सबमिट करें।',
  },
})

/**
 * As `request`, for what the services do only once, such as a password that is set with a one-time password: a second
 * attempt would be refused, though the first one went well. So a user who gets no answer is told what may have happened,
 * and the caller doesn't go on.
 */
export async function requestOnce<Body extends object>(
  screen: Asker,
  address: string,
  options: Call,
): Promise<Reply<Body>> {
  const reply = await request<Body>(screen, address, options)
  if (!hasNoAnswer(reply)) return reply
  alert(words.ALERT, noAnswer)
  return never()
}
