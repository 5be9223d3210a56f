import { locale } from '#core/texts/locale'

/** What the services say in English: states, claims, plan types and the like, for Hindi pages. */
const hindi: Record<string, string> = {
  active: 'चालू',
  inforce: 'चालू',
  lapsed: 'लैप्स',

  yearly: 'वार्षिक',
  'half yearly': 'छमाही',
  'half-yearly': 'छमाही',
  quarterly: 'तिमाही',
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

  'last year': 'पिछला वर्ष',
  'current year': 'चालू वर्ष',

  annuity: 'वार्षिकी',
  'child plan': 'बाल बीमा',
  children: 'बाल बीमा',
  endowment: 'एंडोमेंट',
  health: 'स्वास्थ्य बीमा',
  micro: 'माइक्रो बीमा',
  'money back': 'मनी बैक',
  pension: 'पेंशन',
  'single premium': 'एकल प्रीमियम',
  term: 'टर्म बीमा',
  'term assurance': 'टर्म बीमा',
  'unit linked': 'यूनिट लिंक्ड',
  'whole life': 'आजीवन बीमा',
}

/** A word as the page's language has it. One that isn't known is shown as it came. */
export function word(value: unknown): string {
  const text = String(value ?? '')
  return (locale.getLocale() === 'IN_Hi' && hindi[text.toLowerCase().replace(/ plans$/, '')]) || text
}
