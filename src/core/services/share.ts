import { covered } from '#core/pages/mask'
import { loadAgentDetails } from '#core/session/agentDetails'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { type Asker, answerFor } from '#framework/asker'
import { toast } from '#framework/toast'
import { phone, type Shared } from '#platform/phone'

const text = locale.getConfigs({
  IN_En: {
    cannotShare: 'Sharing is not possible on this phone.',
    notShared: 'The phone could not share this. Please try again.',
  },
  IN_Hi: {
    cannotShare: 'इस फ़ोन पर शेयर करना संभव नहीं है।',
    notShared: 'फ़ोन इसे शेयर नहीं कर सका। कृपया फिर से प्रयास करें।',
  },
})

interface SharedDocument {
  /** What the customer finds it under, such as "Kesprin brochure". */
  name: string
  address: string
  /** As a link at the end of the message, not as a file beside it. */
  asLink?: boolean
  /** What is said of it after its name. */
  thanks?: string
}

/** Lets the agent send a customer a document, in the agent's own name, unless the screen that offers it has gone. */
export async function shareDocument(
  asker: Asker,
  { name, address, asLink, thanks = 'from QEV India, Thank you,' }: SharedDocument,
): Promise<void> {
  // The agent's contact data may still have to be asked for.
  const from = await covered(asker, sender())
  const message = [`Dear Customer, Please find ${name} ${thanks}`, ...from].join('\n')
  const content = asLink ? { files: [], url: address } : { files: [address] }
  await share(asker, { subject: name, message, ...content })
}

/** How customers reach the agent, each on a line of its own: a phone makes what stands there ready to be tapped. */
async function sender(): Promise<string[]> {
  const { mobileNumber, emailId } = await loadAgentDetails()
  return [kept.get('profileUserName'), dialled(mobileNumber), emailId].filter(Boolean)
}

/** A number as it can be dialled. The services have it with the country's code, but without the sign for one. */
const dialled = (number: string | number): string => String(number).replace(/^(?=91\d{10}$)/, '+')

/** How long the page stays covered for a share sheet of which nothing is heard. */
const patience = 30_000

/**
 * Opens the phone's share sheet, and covers the page until that is closed. Some phones never say so: the page then comes
 * back with the application, or after a while. Says whether something was sent.
 */
export async function share(asker: Asker, { message, ...content }: Shared): Promise<boolean> {
  if (!phone().share) {
    toast(text.cannotShare)
    return false
  }
  try {
    // The phone puts a link behind the message.
    const shared = { message: content.url ? `${message}\nUrl:` : message, ...content }
    const sheet = Promise.resolve(phone().share?.(shared))
    covered(asker, Promise.race([sheet, pageIsBack()])).catch(() => {})
    const outcome = await answerFor(asker, sheet)
    return outcome?.completed !== false
  } catch (error) {
    console.warn('Sharing failed with message:', error)
    toast(text.notShared)
    return false
  }
}

/** The application is in front again, or nothing has been heard of the sheet for a while. */
const pageIsBack = () =>
  new Promise<undefined>(isBack => {
    const look = () => document.hidden || isBack(undefined)
    document.addEventListener('visibilitychange', look)
    setTimeout(() => {
      document.removeEventListener('visibilitychange', look)
      isBack(undefined)
    }, patience)
  })
