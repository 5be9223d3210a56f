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
      'मेरा खाता लॉक है। अब क्या करूं? 30 मिनट बाद फिर कोशिश करें।',
      'वन-टाइम पासवर्ड नहीं आया। अब क्या करूं? ओटीपी फिर से भेजें दबाएं, और अनचाही मेल में देखें।',
    ],
  },
}

/** The privacy pages are files that hold their text and nothing else. */
const privacy: Record<string, string> = {
  PrivacyPolicy:
    '<h1>Privacy Policy</h1><p>We keep what we need to serve your policies, and share it with nobody else.</p>',
  PrivacyPolicy_Hn:
    '<h1>गोपनीयता नीति</h1><p>हम केवल वही जानकारी रखते हैं जो आपकी पॉलिसियों के लिए ज़रूरी है, और इसे किसी और को नहीं देते।</p>',
}

const listOf =
  (name: keyof typeof pages): Endpoint =>
  ({ origin }) => ({
    totalrecords: 2,
    items: {
      data: Object.keys(pages[name]).map(langCode => ({
        langCode,
        htmlFile: `${origin}BFFService/sales/dashboard/pages/${name}/${langCode}`,
      })),
    },
  })

export const pageEndpoints: Record<string, Endpoint> = {
  ...Object.fromEntries(
    Object.entries(privacy).map(([name, page]) => [`VLCore/data/Pelvo/${name}.json`, () => page]),
  ),
  'BFFService/sales/dashboard/feedback/': listOf('help'),
  'BFFService/sales/dashboard/faq/': listOf('faq'),
  'BFFService/sales/dashboard/pages/': ({ rest }) => {
    const [name, language] = rest.split('/')
    const [title, ...texts] = pages[name]?.[language] ?? ['There is no such page']
    return `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><h1>${title}</h1>${texts.map(text => `<p>${text}</p>`).join('')}`
  },
}
