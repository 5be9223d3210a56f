/*
 * Shows a button for each category of a small table, and registers the marketing landing page
 * under a second widget name. Every button opens the same route, so the chosen category isn't
 * passed on.
 */
import childCare from '@material-design-icons/svg/filled/child_care.svg?raw'
import elderly from '@material-design-icons/svg/filled/elderly.svg?raw'
import health from '@material-design-icons/svg/filled/health_and_safety.svg?raw'
import savings from '@material-design-icons/svg/filled/savings.svg?raw'
import trendingUp from '@material-design-icons/svg/filled/trending_up.svg?raw'
import umbrella from '@material-design-icons/svg/filled/umbrella.svg?raw'
import { locale } from '#core/texts/locale'
import { MarketingLanding } from '#features/MarketingPosters/Posters'
import { router } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { Container } from '#widgets/layout/containers'
import { marketinglocale } from '../texts/tables'
import './posters.css'

const text = locale.getConfigs(marketinglocale)
/**
 * Pairs of label and icon, in the order in which the buttons appear. A pair added here becomes a
 * button without further changes.
 */
const categories = [
  [text.HEALTH, health],
  [text.RETIREMENT, elderly],
  [text.PROTECTION, umbrella],
  [text.SAVINGS, savings],
  [text.CHILD_PLANS, childCare],
  [text.INVESTMENT, trendingUp],
]

/** What customers look for. All of it leads to the same posters. */
export const posters = widget(
  'posters',
  class extends Container {
    /**
     * Inside the callback `text` is the category's label and hides the table of texts above. The
     * redirect sits in a function, so it runs at the click and not while the list is built.
     */
    override items = categories.map(([text, icon]) =>
      zv_button({ text, icon, handler: () => router.redirectTo('MarketingPosters/postersdisplay') }),
    )
  },
)

/** Posters and videos, under another name. */
export const marketinglanding1 = widget('marketinglanding1', class extends MarketingLanding {})
