import { kept } from '#core/session/kept'
import { UserInfoFactory } from '#core/session/UserInfoFactory'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { Container } from '#widgets/layout/containers'
import { staffHeader } from '../branchManager/staffHeader'
import './roles.css'

const text = locale.getConfigs({
  IN_En: { MISSING: 'This area is not part of this portal yet.' },
  IN_Hi: { MISSING: 'यह क्षेत्र अभी इस पोर्टल का हिस्सा नहीं है।' },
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

/** Takes the place of such a page: who is signed in, and the way out. */
class OtherHome extends Container {
  header = staffHeader('')

  override items = [
    this.header,
    zv_label({
      cls: 'region',
      text: html`<h2>${words.WELCOME} ${kept.get('profileUserName') || UserInfoFactory.getUserId()}</h2>
        <p>${text.MISSING}</p>`,
    }),
  ]
}
const otherhome = widget('otherhome', OtherHome)

export function otherHome(route: keyof typeof homes): OtherHome {
  const page = otherhome()
  page.header.set({ title: homes[route] })
  return page
}
