import { locale } from '#core/texts/locale'
import { marketinglocale } from './marketinglocale'

const text = locale.getConfigs(marketinglocale)

/** What agents send greetings for. */
export const occasions = [
  {
    type: 'birthday',
    name: text.BIRTHDAY_GREETINGS,
    /** How the cards' `plans` begins. */
    plans: 'birthday',
    /** A first message to the customer. */
    message: 'Wish you a happy birthday!',
  },
  {
    type: 'weddinganiversary',
    name: text.ANNIVERSARY_GREETINGS,
    plans: 'anniversary',
    message: 'Wish you a happy wedding anniversary!',
  },
]
