import article from '@material-design-icons/svg/filled/article.svg?raw'
import badge from '@material-design-icons/svg/filled/badge.svg?raw'
import bookmarks from '@material-design-icons/svg/filled/bookmarks.svg?raw'
import cake from '@material-design-icons/svg/filled/cake.svg?raw'
import calculate from '@material-design-icons/svg/filled/calculate.svg?raw'
import description from '@material-design-icons/svg/filled/description.svg?raw'
import insights from '@material-design-icons/svg/filled/insights.svg?raw'
import inventory from '@material-design-icons/svg/filled/inventory_2.svg?raw'
import place from '@material-design-icons/svg/filled/location_on.svg?raw'
import doctor from '@material-design-icons/svg/filled/medical_services.svg?raw'
import news from '@material-design-icons/svg/filled/new_releases.svg?raw'
import video from '@material-design-icons/svg/filled/smart_display.svg?raw'
import support from '@material-design-icons/svg/filled/support_agent.svg?raw'
import type { agentlandinglocale } from './agentlandinglocale'
import { firstpremium } from './FirstPremium'

/** A way from home: its name in the texts, and the route that it opens. */
export interface Entry {
  group: Group
  name: keyof typeof agentlandinglocale.IN_En
  route: string
  icon: string
  /** What it tells before it is opened. */
  more?: () => Node
}

/** DAILY stands first, and under the thumb on a phone. The others have their name as a title. */
export type Group = 'DAILY' | 'CUSTOMERS' | 'FIND' | 'SUPPORT'

/** Where the agent can go from home, in the order of the page. */
export const entries: readonly Entry[] = [
  { group: 'DAILY', name: 'DASHBOARD', route: 'AgentDashboard', icon: insights, more: firstpremium },
  { group: 'DAILY', name: 'NEW_QUOTE', route: 'zoz/basicinfo', icon: calculate },
  { group: 'DAILY', name: 'SAVED_QUOTES', route: 'Home/zoz/landing', icon: bookmarks },
  { group: 'DAILY', name: 'PRODUCTS', route: 'Products', icon: inventory },

  { group: 'CUSTOMERS', name: 'POSTERS', route: 'MarketingPosters/marketingposters', icon: video },
  { group: 'CUSTOMERS', name: 'GREETINGS', route: 'MarketingPosters/greetings', icon: cake },
  { group: 'CUSTOMERS', name: 'CIRCULARS', route: 'MarketingPosters/qevcirculars', icon: article },
  { group: 'CUSTOMERS', name: 'NEWS', route: 'MarketingPosters/whatsnew', icon: news },
  { group: 'CUSTOMERS', name: 'FORMS', route: 'MarketingPosters/formbrochures', icon: description },

  { group: 'FIND', name: 'AGENTS', route: 'LoginAgentLocator/AgentLanding', icon: badge },
  { group: 'FIND', name: 'DOCTORS', route: 'LoginDoctorLocator/AgentLanding', icon: doctor },
  { group: 'FIND', name: 'OFFICES', route: 'LoginOfficeLocator/AgentLanding', icon: place },

  { group: 'SUPPORT', name: 'GRIEVANCE', route: 'MarketingPosters/grievanceredressal', icon: support },
]
