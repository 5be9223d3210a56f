/*
 * Serves short help and question pages as HTML, with a list for each that says where its pages
 * lie. A list builds one address per language from the keys of the table, and the pages address
 * splits such an address again to find the title and the paragraphs. The keys are therefore part
 * of the addresses, and renaming one changes both ends together.
 */
import type { Endpoint } from '../server'

/** Pages that the content service keeps for everyone, in English and Hindi. */
const pages: Record<string, Record<string, [title: string, ...texts: string[]]>> = {
  help: {
    English: [
      'Help',
      'Sign in with your user code and password, then type the one-time password from your e-mail.',
      'My Business shows your policies, commissions and claims.',
    ],
    Hindi: [
      'सहायता',
      'अपने यूज़र कोड और पासवर्ड से साइन इन करें, फिर ई-मेल में आया वन-टाइम पासवर्ड डालें।',
      'मेरा व्यवसाय में आपकी पॉलिसियां, कमीशन और दावे दिखते हैं।',
    ],
  },
  faq: {
    English: [
      'Frequently asked questions',
      'My account is locked. What now? Try again after 30 minutes.',
      'No one-time password has come. What now? Press Resend OTP, and look among your unwanted mail.',
    ],
    Hindi: [
      'अक्सर पूछे जाने वाले प्रश्न',
      'मेरा खाता लॉक है। अब क्या करूं? 30 मिनट बाद फिर से प्रयास करें।',
      'वन-टाइम पासवर्ड नहीं आया। अब क्या करूं? ओटीपी फिर से भेजें दबाएं, और अनचाही मेल में देखें।',
    ],
  },
}

/**
 * The total is written out and not counted, so it has to follow when a page gains a language.
 */
const listOf =
  (name: keyof typeof pages): Endpoint =>
  ({ content }) => ({
    totalrecords: 2,
    items: {
      data: Object.keys(pages[name]).map(langCode => ({
        langCode,
        htmlFile: `${content}BFFService/sales/dashboard/pages/${name}/${langCode}`,
      })),
    },
  })

export const pageEndpoints: Record<string, Endpoint> = {
  'BFFService/sales/dashboard/feedback/': listOf('help'),
  'BFFService/sales/dashboard/faq/': listOf('faq'),
  'BFFService/sales/dashboard/pages/': ({ rest }) => {
    const [name, language] = rest.split('/')
    // The rest faq/Hindi finds the Hindi questions. An unknown name or language falls back to a
    // title without paragraphs, so the answer is still a page and not a refusal.
    const [title, ...texts] = pages[name]?.[language] ?? ['There is no such page']
    const page = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><h1>${title}</h1>${texts.map(text => `<p>${text}</p>`).join('')}`
    return new Blob([page], { type: 'text/html; charset=utf-8' })
  },
}
