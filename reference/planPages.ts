/*
 * Turns the table of plans into finished HTML documents, kept as strings under their file names.
 * `planPages` asks `pageOf` for the name of a plan's page, leaves out a plan that has none, and
 * calls `page` once for each language. `page` takes the list of payments from `benefits` and the
 * table of conditions from `facts`. Both return every text in both languages, and `page` picks one
 * only when it writes the markup. The lookup from plan number to page name is built once, when the
 * module loads.
 */
import { type Plan, plans, ridersWith, unlimited } from '../services/plans'
import { riders } from '../src/features/ZOZCommon/riders'
import { Products } from './products'

/**
 * The pages that tell what a plan is for, what it pays and who can have it, in English and Hindi. The catalogue shows
 * them, and so does a comparison of quotes. One template writes them all from the table of plans.
 */

type Language = 'English' | 'Hindi'
type Words = Record<Language, string>

/**
 * A product row can hold several plan numbers with as many page names, matched by place: numbers
 * `601,602` with names `a,b` give 601 the page `a` and 602 the page `b`. Nothing is trimmed, so a
 * space after a comma would become part of the number or name. If a number comes up twice, the
 * later row wins.
 */
const names = new Map(
  Products.data.flatMap(({ PlanNumber, PlanName }) => {
    const pages = PlanName.split(',')
    return PlanNumber.split(',').map((number, at) => [number, pages[at]] as const)
  }),
)

/** The name of a plan's page. Some numbers begin with 6 in the reference table, and with 5 everywhere else. */
export const pageOf = ({ number }: Plan): string | undefined =>
  names.get(number) ?? names.get(number.replace(/^5/, '6'))

/** Every page, by the name of its file. */
export function planPages(): Record<string, string> {
  const pages = plans.flatMap(plan => {
    const name = pageOf(plan)
    // `pageOf` tries the number as it stands and then with a leading 5 turned into 6, so 512 is
    // also sought as 612. A plan found under neither number gets no page.
    if (!name) return []
    return [
      [`${name}.html`, page(plan, 'English')],
      [`${name}_Hi.html`, page(plan, 'Hindi')],
    ]
  })
  // If two plans lead to the same file name, the later one in `plans` replaces the earlier.
  return Object.fromEntries(pages)
}

/** What the plans of a type are for, and what they pay. */
const types: Record<Plan['type'], { purpose: Words; pays?: Words }> = {
  Endowment: {
    purpose: {
      English: 'Life cover and savings in one plan.',
      Hindi: 'एक ही योजना में जीवन बीमा और बचत।',
    },
  },
  Micro: {
    purpose: {
      English: 'A small cover that everyone can afford, with savings.',
      Hindi: 'छोटी राशि का बीमा, जो हर किसी के बजट में है, और साथ में बचत।',
    },
  },
  'Whole Life': {
    purpose: { English: 'Cover for the whole of life.', Hindi: 'जीवन भर के लिए बीमा सुरक्षा।' },
  },
  Term: {
    purpose: {
      English: 'A large cover for the family at a small premium.',
      Hindi: 'कम प्रीमियम में परिवार के लिए बड़ी सुरक्षा।',
    },
  },
  Pension: {
    purpose: {
      English: 'A steady income for the years after work.',
      Hindi: 'सेवानिवृत्ति के बाद के वर्षों के लिए नियमित आय।',
    },
    pays: {
      English: 'The pension is paid regularly, in the way that is chosen at the start.',
      Hindi: 'पेंशन नियमित रूप से, शुरुआत में चुने गए तरीके से मिलती है।',
    },
  },
  'Unit Linked': {
    purpose: {
      English: 'Life cover, with savings that follow the market.',
      Hindi: 'जीवन बीमा, और बाज़ार से जुड़ी बचत।',
    },
    pays: {
      English: 'The savings are invested in the fund of your choice. Their value can rise and fall.',
      Hindi: 'बचत आपके चुने हुए फंड में निवेश होती है। उसका मूल्य घट-बढ़ सकता है।',
    },
  },
  Health: {
    purpose: {
      English: 'Money when it is needed most: in illness.',
      Hindi: 'बीमारी में, जब सबसे ज़्यादा ज़रूरत हो, तब आर्थिक सहारा।',
    },
  },
  'Child Plan': {
    purpose: {
      English: "Savings for a child's education and start in life.",
      Hindi: 'बच्चे की पढ़ाई और भविष्य के लिए बचत।',
    },
  },
  'Money Back': {
    purpose: {
      English: 'Life cover that pays part of the money back on the way.',
      Hindi: 'ऐसा जीवन बीमा, जिसमें बीच-बीच में पैसा वापस मिलता है।',
    },
  },
}

/** What is paid, as far as it follows from the plan's figures. */
function benefits(plan: Plan): Words[] {
  const { type, returns, survival, coverage, variants = [] } = plan
  // A type without a text of its own gives `[[]].flat()`, an empty list; `Pension` gives a list
  // with its one text. Either way the array is new, so the pushes below do not add to `types`.
  const pays = [types[type].pays ?? []].flat()
  if (coverage === 'Hospital Cash Benefit')
    pays.push({
      English: 'A fixed amount for every day in hospital, for each member of the family.',
      Hindi: 'परिवार के हर सदस्य के लिए, अस्पताल में बिताए हर दिन की एक तय राशि।',
    })
  if (coverage === 'Health')
    pays.push({
      English: 'The sum assured is paid when a specified cancer is found.',
      Hindi: 'निर्दिष्ट कैंसर का पता चलने पर बीमा राशि मिलती है।',
    })
  // Unit linked and pension plans are left out because `types` already says what they pay.
  if (returns && type !== 'Unit Linked' && type !== 'Pension')
    pays.push({
      English: 'At maturity, the sum assured is paid with its bonuses.',
      Hindi: 'परिपक्वता पर बीमा राशि बोनस के साथ मिलती है।',
    })
  // `survival` is a fraction: 0.2 is written as 20%. Zero or no value leaves the sentence out.
  if (survival)
    pays.push({
      English: `Every five years, ${survival * 100}% of the sum assured is paid out.`,
      Hindi: `हर पाँच वर्ष में बीमा राशि का ${survival * 100}% मिलता है।`,
    })
  // Only the first entry of the first variant is looked at. A plan may lack variants or the list,
  // but a list that is there must not be empty.
  if (variants[0]?.survivalBenefitList?.[0].maturityBenefitPercentage)
    pays.push({
      English: 'If you wish, part of the sum assured is paid every five years.',
      Hindi: 'चाहें तो बीमा राशि का एक हिस्सा हर पाँच वर्ष में मिल सकता है।',
    })
  // The second condition brings in plans that pay on death but return nothing at maturity.
  if (returns || coverage === 'Death')
    pays.push({
      English: 'On death during the policy term, the nominee is paid.',
      Hindi: 'पॉलिसी अवधि में मृत्यु होने पर नामित व्यक्ति को राशि मिलती है।',
    })
  for (const name of ridersWith(plan))
    pays.push({
      English: `Can be added: ${riders[name].label.IN_En}.`,
      Hindi: `जोड़ सकते हैं: ${riders[name].label.IN_Hi}।`,
    })
  return pays
}

/**
 * Indian grouping puts commas after the thousands and then every two digits: 2500000 becomes
 * ₹25,00,000.
 */
const rupees = (amount: number) => `₹${amount.toLocaleString('en-IN')}`

/** Terms as `services/quotes/terms.ts` reads them, in words. */
function years(terms: string): Words {
  // The order of the tests matters: `age` and `policyTerm` are looked for before `..`, so a text
  // with either word is never read as a plain range. Every form needs at least one number.
  const numbers = terms.match(/\d+/g) ?? []
  const [first, last] = numbers
  if (terms.includes('age')) return { English: `Up to the age of ${first}`, Hindi: `${first} वर्ष की आयु तक` }
  if (terms.includes('policyTerm'))
    return { English: `${first} years less than the policy term`, Hindi: `पॉलिसी अवधि से ${first} वर्ष कम` }
  if (terms.includes('..')) return { English: `${first} to ${last} years`, Hindi: `${first} से ${last} वर्ष` }
  // What remains is a list: `15,20,25` becomes "15, 20 or 25 years". For a single number `before`
  // is empty, and the template then writes "10 years" without an "or".
  const before = numbers.slice(0, -1).join(', ')
  return {
    English: `${before && `${before} or `}${numbers.at(-1)} years`,
    Hindi: `${before && `${before} या `}${numbers.at(-1)} वर्ष`,
  }
}

function facts(plan: Plan): [caption: Words, fact: Words][] {
  const { ages, terms, pays, amounts, single, forWomen, coverage } = plan
  const [least, most] = amounts.map(rupees)
  // An open upper end is marked by the constant `unlimited`. `most` has been formatted by then,
  // but it is used only when there is a limit.
  const hasLimit = amounts[1] !== unlimited
  const isAnnuity = coverage === 'Annuity'
  // A fact that is `false` marks a row to be left out. The `!!` turns a missing or empty value
  // into `false`, which the row type allows. `single` is tested before `pays`, so a plan paid once
  // says so even if it has paying terms, and it shows no payment frequency.
  const rows: [caption: Words, fact: Words | false][] = [
    [
      { English: 'Age at entry', Hindi: 'प्रवेश के समय आयु' },
      { English: `${ages[0]} to ${ages[1]} years`, Hindi: `${ages[0]} से ${ages[1]} वर्ष` },
    ],
    [{ English: 'For', Hindi: 'किसके लिए' }, !!forWomen && { English: 'Women', Hindi: 'महिलाएँ' }],
    [{ English: 'Policy term', Hindi: 'पॉलिसी अवधि' }, !!terms && years(terms)],
    [
      { English: 'Premium paying term', Hindi: 'प्रीमियम भुगतान की अवधि' },
      single
        ? { English: 'Paid once, at the start', Hindi: 'एक बार, शुरुआत में' }
        : pays
          ? years(pays)
          : { English: 'The whole policy term', Hindi: 'पूरी पॉलिसी अवधि' },
    ],
    [
      isAnnuity
        ? { English: 'Purchase price', Hindi: 'खरीद मूल्य' }
        : { English: 'Sum assured', Hindi: 'बीमा राशि' },
      coverage !== 'Hospital Cash Benefit' && {
        English: hasLimit ? `${least} to ${most}` : `${least} and above`,
        Hindi: hasLimit ? `${least} से ${most}` : `${least} और अधिक`,
      },
    ],
    [
      { English: 'Premium payment', Hindi: 'भुगतान की आवृत्ति' },
      !single && {
        English: 'Yearly, half-yearly, quarterly or monthly',
        Hindi: 'वार्षिक, अर्धवार्षिक, त्रैमासिक या मासिक',
      },
    ],
  ]
  // Dropping rows with `flatMap` also removes `false` from the type, which a plain `filter` on
  // truthiness might not do.
  return rows.flatMap(([caption, fact]) => (fact ? [[caption, fact]] : []))
}

function page(plan: Plan, language: Language): string {
  const read = (words: Words) => words[language]
  const row = ([caption, fact]: [Words, Words]) => `<tr><th>${read(caption)}</th><td>${read(fact)}</td></tr>`
  // The title and heading show `plan.name` in both languages; `planPages.test.ts` looks for
  // exactly that heading. The styles are written into the page, so it needs no stylesheet beside
  // it.
  return `<!doctype html>
<html lang="${language === 'Hindi' ? 'hi' : 'en'}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${plan.name}</title>
<style>
body { margin: 0; padding: 16px; font: 16px/1.5 system-ui, "Noto Sans", "Noto Sans Devanagari", sans-serif; color: #1c2733 }
.qev-productplancontent { max-width: 720px; margin: 0 auto }
.qev-productplancontent h1 { margin: 0; font-size: 1.5rem; line-height: 1.3; color: #0b4a7a }
.qev-productplancontent h2 { margin: 24px 0 4px; font-size: 1.1rem; color: #0b4a7a }
.qev-productplancontent ul { margin: 0; padding-left: 20px }
.qev-productplancontent table { width: 100%; border-collapse: collapse }
.qev-productplancontent :is(th, td) { padding: 10px 0; border-bottom: 1px solid #dfe6ec; text-align: left; vertical-align: top }
.qev-productplancontent th { width: 45%; padding-right: 12px; font-weight: 400; color: #566575; background: none }
.qev-productplancontent td { font-weight: 600 }
</style>
</head>
<body>
<div class="qev-productplancontent">
<h1>${plan.name}</h1>
<p>${read(types[plan.type].purpose)}</p>
<h2>${read({ English: 'Benefits', Hindi: 'लाभ' })}</h2>
<ul>
${benefits(plan)
  .map(benefit => `<li>${read(benefit)}</li>`)
  .join('\n')}
</ul>
<h2>${read({ English: 'Conditions', Hindi: 'शर्तें' })}</h2>
<table>
${facts(plan).map(row).join('\n')}
</table>
</div>
</body>
</html>
`
}
