/*
 * Turns the catalogue's two tables, plan types and plans, into the categories that the landing
 * page lists, and gives each category an icon and a colour. The joining works on plan numbers, the
 * looks on words in the category's name, in English or Hindi.
 */
import infinite from '@material-design-icons/svg/filled/all_inclusive.svg?raw'
import childCare from '@material-design-icons/svg/filled/child_care.svg?raw'
import rupee from '@material-design-icons/svg/filled/currency_rupee.svg?raw'
import elderly from '@material-design-icons/svg/filled/elderly.svg?raw'
import health from '@material-design-icons/svg/filled/health_and_safety.svg?raw'
import savings from '@material-design-icons/svg/filled/savings.svg?raw'
import trendingUp from '@material-design-icons/svg/filled/trending_up.svg?raw'
import umbrella from '@material-design-icons/svg/filled/umbrella.svg?raw'
import type { CatalogueRow } from '#core/content/planCatalogue'

export type Plan = CatalogueRow<'products'>

export interface Category {
  name: string
  plans: Plan[]
}

/** The types of plans with the plans that each one names, in the order of the catalogue; `first` goes before all. */
export function categoriesOf(
  types: readonly CatalogueRow<'plan_types'>[],
  plans: readonly Plan[],
  first: string,
): Category[] {
  // A plan that two types name is in both categories, one without a number is in none, and a type
  // without matching plans stays with an empty list. The sort works on the new array from map, and
  // as it is stable, the other categories keep their order.
  return types
    .map(({ planType, planNumbers }) => ({
      name: planType,
      plans: plans.filter(({ planNumber }) => planNumber && planNumbers.includes(planNumber)),
    }))
    .sort((one, other) => Number(other.name === first) - Number(one.name === first))
}

interface Look {
  icon: string
  colour: string
}

/** How a category looks, by a word of its name. */
const looks: [word: RegExp, look: Look][] = [
  [/health|स्वास्थ्य/i, { icon: health, colour: 'green' }],
  [/whole life|आजीवन/i, { icon: infinite, colour: 'violet' }],
  [/term|सावधि/i, { icon: umbrella, colour: 'red' }],
  [/pension|पेंशन/i, { icon: elderly, colour: 'amber' }],
  [/linked|लिंक्ड/i, { icon: trendingUp, colour: 'green' }],
  [/child|बाल/i, { icon: childCare, colour: 'violet' }],
  [/money|मनी/i, { icon: rupee, colour: 'amber' }],
]

/**
 * The first match wins, so the order of looks counts: a name with both "pension" and "linked" gets
 * the amber look of pensions. A name that matches nothing gets the savings icon and no colour.
 */
export const lookOf = ({ name }: Category): Look =>
  looks.find(([word]) => word.test(name))?.[1] ?? { icon: savings, colour: '' }
