import feedback from '@material-design-icons/svg/filled/rate_review.svg?raw'
import { changeView } from '#core/pages/pages'
import { type StartPage, startPages } from '#core/session/startPages'
import { withSession } from '#core/session/withSession'
import { locale } from '#core/texts/locale'
import type { Route } from '#framework/router'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { Container, zv_container } from '#widgets/layout/containers'
import { zv_titlebar } from '#widgets/layout/titlebar'
import { signOutButton } from '#widgets/menus/signOutButton'
import { type Entry, entries } from './entries'
import { greeting } from './greeting'
import { group } from './links'
import './Landing.css'

const text = locale.getConfigs({
  IN_En: { MISSING: 'This area is not part of this portal yet.', HERE: 'What you can use already' },
  IN_Hi: { MISSING: 'यह क्षेत्र अभी इस पोर्टल का हिस्सा नहीं है।', HERE: 'आप अभी क्या उपयोग कर सकते हैं' },
})

/** Where customers, staff and group schemes go on: applications of their own, which other teams build. */
const homes = locale.getConfigs({
  IN_En: {
    DashBoard: 'Dashboard',
    widgets: 'Dashboard',
    PersonalProfile: 'My Profile',
    HestmereLanding: 'Group Schemes',
    'ProfileManagement/MyProfile': 'My Profile',
    ProfileManagement: 'My Profile',
    VAVProfileManagement: 'My Profile',
    Landing: 'Administration',
  },
  IN_Hi: {
    DashBoard: 'डैशबोर्ड',
    widgets: 'डैशबोर्ड',
    PersonalProfile: 'मेरी प्रोफ़ाइल',
    HestmereLanding: 'समूह योजनाएं',
    'ProfileManagement/MyProfile': 'मेरी प्रोफ़ाइल',
    ProfileManagement: 'मेरी प्रोफ़ाइल',
    VAVProfileManagement: 'मेरी प्रोफ़ाइल',
    Landing: 'एडमिनिस्ट्रेशन',
  },
})

/** What works for all of them, whichever application they are in. Agents are asked for feedback as they sign out. */
const ways: Entry[] = [
  ...['NEW_QUOTE', 'SAVED_QUOTES', 'PRODUCTS', 'AGENTS', 'DOCTORS', 'OFFICES', 'FORMS', 'GRIEVANCE'].flatMap(
    name => entries.filter(entry => entry.name === name),
  ),
  { group: 'SUPPORT', name: 'FEEDBACK', route: 'Feedback', icon: feedback },
]

/** Takes the place of such a page: who is signed in, what the portal has for them all the same, and the way out. */
class OtherHome extends Container {
  header = zv_titlebar({ items: [signOutButton()] })

  override items = [
    this.header,
    zv_container({
      cls: 'page',
      items: [greeting(), zv_label({ text: text.MISSING }), group(text.HERE, ways)],
    }),
  ]
}
const otherhome = widget('otherhome', OtherHome)

const home = (path: keyof typeof homes): Route => ({
  path,
  action() {
    const page = otherhome()
    page.header.set({ title: homes[path] })
    changeView(page)
  },
})

const homesOf = (beginning: StartPage, ...paths: (keyof typeof homes)[]): Route[] =>
  withSession(paths.map(home), beginning)

export const routes: Route[] = [
  ...homesOf(startPages.customers, 'DashBoard', 'widgets', 'PersonalProfile', 'ProfileManagement'),
  ...homesOf(
    startPages.groupSchemes,
    'HestmereLanding',
    'ProfileManagement/MyProfile',
    'VAVProfileManagement',
  ),
  ...homesOf(startPages.administration, 'Landing'),
]
