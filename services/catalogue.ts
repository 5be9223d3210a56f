/*
 * Serves the plan types, the products and a small HTML page for each plan. The lists are built
 * once, when the module loads, from the shared plans and product categories, with every entry made
 * in both languages. Links are added at each request, since they start with the caller's origin,
 * and they lead back to the page endpoint here.
 */
import { Products } from '../reference/products'
import { categories, plans } from './plans'
import type { Endpoint } from './server'

/** The content service's plan catalogue, in English and Hindi. */

const hindi: Record<string, string> = {
  'Endowment Plans': 'बंदोबस्ती योजनाएं',
  'Whole Life Plans': 'आजीवन योजनाएं',
  'Term Plans': 'सावधि योजनाएं',
  'Pension Plans': 'पेंशन योजनाएं',
  'Unit Linked Plans': 'यूनिट लिंक्ड योजनाएं',
  'Health Plans': 'स्वास्थ्य योजनाएं',
  'Children Plans': 'बाल योजनाएं',
  'Money Back Plans': 'मनी बैक योजनाएं',
}

/** The numbers are the quotes', so that a plan found here can be quoted. */
const listed = plans
  .map(({ number, name, type, catalogue = number }) => ({
    number: catalogue,
    name,
    category: categories[type],
  }))
  .filter(({ number }) => number)

/**
 * Joins products and plans by category name, so the names in both sources and the keys of the
 * Hindi table must agree to the letter. The plan numbers are joined by commas, and a category
 * without plans gets an empty text.
 */
const planTypes = Products.data.flatMap(({ productName, productDescription }) => {
  const members = listed.filter(({ category }) => category === productName)
  const referenceNumber = members.map(({ number }) => number).join()
  return [
    { title: productName, contentDescription: productDescription, referenceNumber, langCode: 'English' },
    { title: hindi[productName], contentDescription: '', referenceNumber, langCode: 'Hindi' },
  ]
})

/**
 * All English entries come first, then the Hindi ones. Only the category is translated, not the
 * title. The replacement keeps the prefix from standing twice before a name that already has it.
 */
const products = ['English', 'Hindi'].flatMap(langCode =>
  listed.map(({ number, name, category }) => ({
    title: `QEV's ${name}`.replace("QEV's QEV's", "QEV's"),
    headline: number,
    plans: langCode === 'Hindi' ? hindi[category] : category,
    provider: 'QEV',
    langCode,
  })),
)

/**
 * The envelope that both lists share, with the count taken from the data itself.
 */
const list = <Item>(data: Item[]) => ({ totalrecords: data.length, items: { data } })

/**
 * The keys must be the same words as langCode, because the page looks its texts up by the language
 * in its path.
 */
const sections: Record<string, [heading: string, text: string][]> = {
  English: [
    ['Product summary', 'This plan joins protection for the family with savings that grow until maturity.'],
    ['Premium payment modes', 'Yearly, half-yearly, quarterly or monthly.'],
    [
      'Benefits',
      'The sum assured and the bonuses are paid at maturity, or to the nominee on an earlier death.',
    ],
  ],
  Hindi: [
    ['उत्पाद सारांश', 'यह योजना परिवार की सुरक्षा को परिपक्वता तक बढ़ती बचत से जोड़ती है।'],
    ['प्रीमियम भुगतान के तरीके', 'वार्षिक, अर्धवार्षिक, तिमाही या मासिक।'],
    ['लाभ', 'बीमित राशि और बोनस परिपक्वता पर, या पहले मृत्यु होने पर नामित व्यक्ति को दिए जाते हैं।'],
  ],
}

/** The page of a plan: its style rules count inside the region that shows it. */
const page: Endpoint = ({ rest }) => {
  // The path ends in language and number, as htmlFile builds it below: 'Hindi/123' gives 'Hindi'
  // and '123'.
  const [language, number] = rest.split('/')
  const plan = products.find(({ langCode, headline }) => langCode === language && headline === number)
  // Leaving here for an unknown language or number also protects the lookup in sections, which
  // would otherwise be undefined.
  if (!plan) return '<p>There is no such plan.</p>'
  return `<style>.qev-productplancontent h2 { color: #0b4a7a; font-size: 1.1rem }</style>
<div class="qev-productplancontent">
<h1>${plan.title} (${number})</h1>
${sections[language].map(([heading, text]) => `<h2>${heading}</h2>\n<p>${text}</p>`).join('\n')}
</div>`
}

/**
 * The path in htmlFile must match the key of the page endpoint, or the products would link to
 * nothing.
 */
export const catalogueEndpoints: Record<string, Endpoint> = {
  'BFFService/sales/dashboard/plantypes/': () => list(planTypes),
  'BFFService/sales/dashboard/products/': ({ origin }) =>
    list(
      products.map(plan => ({
        ...plan,
        images: `${origin}Varnel/resources/images/qev-logo.png`,
        htmlFile: `${origin}BFFService/sales/dashboard/planpages/${plan.langCode}/${plan.headline}`,
      })),
    ),
  'BFFService/sales/dashboard/planpages/': page,
}
