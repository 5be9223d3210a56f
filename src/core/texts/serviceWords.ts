import { locale } from '#core/texts/locale'

/** What the services say in English: states, claims, plan types and the like, for Hindi pages. */
const hindi: Record<string, string> = {
  active: 'चालू',
  inforce: 'चालू',
  lapsed: 'लैप्स',

  yearly: 'वार्षिक',
  'half yearly': 'अर्धवार्षिक',
  quarterly: 'त्रैमासिक',
  monthly: 'मासिक',
  single: 'एकल',

  'single life': 'एक व्यक्ति',
  'joint life': 'संयुक्त जीवन',
  'multi life': 'एक से अधिक व्यक्ति',

  maturity: 'परिपक्वता',
  death: 'मृत्यु',
  'hospital cash benefit': 'हॉस्पिटल कैश बेनिफिट',
  'survival & benefits': 'उत्तरजीविता लाभ',
  recycle: 'रीसाइकल',

  'level sum assured': 'स्थिर बीमा राशि',
  'increasing sum assured': 'बढ़ती बीमा राशि',
  'pension for life': 'जीवन भर पेंशन',
  'pension for 5 years certain, then for life': '5 वर्ष निश्चित, फिर जीवन भर पेंशन',
  'pension for 10 years certain, then for life': '10 वर्ष निश्चित, फिर जीवन भर पेंशन',
  'pension for 15 years certain, then for life': '15 वर्ष निश्चित, फिर जीवन भर पेंशन',
  'pension for 20 years certain, then for life': '20 वर्ष निश्चित, फिर जीवन भर पेंशन',
  'pension for life, purchase price returned on death': 'जीवन भर पेंशन, मृत्यु पर खरीद मूल्य वापस',
  'pension for life, rising by 3 % a year': 'जीवन भर पेंशन, हर वर्ष 3 % की बढ़त के साथ',
  'pension for two lives, half of it for the second': 'दो व्यक्तियों के लिए पेंशन, दूसरे को आधी',
  'pension for two lives, all of it for the second': 'दो व्यक्तियों के लिए पेंशन, दूसरे को पूरी',
  'pension for two lives, purchase price returned on the last death':
    'दो व्यक्तियों के लिए पेंशन, दोनों की मृत्यु पर खरीद मूल्य वापस',
  'deferred pension for life': 'स्थगित पेंशन, जीवन भर',
  'deferred pension for two lives': 'स्थगित पेंशन, दो व्यक्तियों के लिए',

  'last year': 'पिछला वर्ष',
  'current year': 'चालू वर्ष',

  annuity: 'वार्षिकी',
  'child plan': 'बाल बीमा',
  children: 'बाल बीमा',
  endowment: 'बंदोबस्ती',
  health: 'स्वास्थ्य बीमा',
  micro: 'माइक्रो बीमा',
  'money back': 'मनी बैक',
  pension: 'पेंशन',
  'single premium': 'एकल प्रीमियम',
  term: 'सावधि बीमा',
  'term assurance': 'सावधि बीमा',
  'unit linked': 'यूनिट लिंक्ड',
  'whole life': 'आजीवन बीमा',
}

/** How often somebody pays. The services have other names for some of these, and several spellings. */
const frequencies = ['Yearly', 'Half Yearly', 'Quarterly', 'Monthly', 'Single']
const otherNames: Record<string, string | undefined> = {
  annual: 'Yearly',
  annually: 'Yearly',
  semiannual: 'Half Yearly',
}

/** What services agree on when they write a word: "Half-Yearly" is "half_yearly", too. */
const letters = (word: unknown) =>
  String(word ?? '')
    .toLowerCase()
    .replace(/[^a-z\d]/g, '')

/** A payment frequency by the one name by which it can be compared. Any other word stays as it is. */
export function frequencyOf(name: unknown): string {
  const written = letters(name)
  const known = otherNames[written] ?? frequencies.find(each => letters(each) === written)
  return known ?? String(name ?? '')
}

/** Whether two services mean the same payment frequency, whatever each calls it. */
export const isSameFrequency = (one: unknown, other: unknown): boolean =>
  frequencyOf(one) === frequencyOf(other)

const hindiByLetters = new Map(Object.entries(hindi).map(([word, text]) => [letters(word), text]))

/** A word as the page's language has it. One that isn't known is shown as it came. */
export function word(value: unknown): string {
  const text = String(value ?? '')
  if (locale.getLocale() !== 'IN_Hi') return text.replaceAll('_', ' ')
  const written = letters(frequencyOf(text))
  return hindiByLetters.get(written) ?? hindiByLetters.get(written.replace(/plans?$/, '')) ?? text
}
