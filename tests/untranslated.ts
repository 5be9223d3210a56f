/** What Hindi texts say in Latin letters: names, addresses, and abbreviations that agents know by them. */
const latin =
  /\b(VUZA|MDRT|B?IB|[ST]?FYPI|SYYPI|QFYPI|SMS|OTP|MPIN|PDF|Excel|QEV|QEVMobile|Pelvo|gulmar)\b|\S+@\S+|DD\/MM\/YYYY|<.*?>/g
/** What stands among the texts without being one: colours, names of fields and the like. */
const isCode = (text: string) => /^(#\w+|[a-z]+\d?|[a-z]+[A-Z]\w*)$/.test(text)

/** The texts of a Hindi table that still say something in English. */
export const untranslated = (texts: object) =>
  Object.entries(texts).filter(
    ([, text]) => typeof text === 'string' && !isCode(text) && /[a-z]{2,}/i.test(text.replace(latin, '')),
  )
