import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { qnirecentquotes } from '../../otherApplications/content/RecentQuotes'
import { zv_nestedlist } from '../../otherApplications/content/trees'
import { underwriting } from '../../otherApplications/forms/UnderWriting'
import {
  KUZcarousel,
  KUZlabel,
  KUZnumberfield,
  KUZpasswordfield,
  KUZselectfield,
  KUZtextfield,
} from '../../otherApplications/KUZ'
import { duplicateFormView } from '../../otherApplications/login/DuplicateFormView'
import { loginusermessage } from '../../otherApplications/login/LoginUserMessage'
import { zv_appmenuview } from '../../otherApplications/menus/AppMenuView'
import {
  csgenericmodernheader,
  d2cgenericmodernheader,
  loginheader,
  qevgenericmodernheader,
  qevmodernloginheader,
} from '../../otherApplications/menus/headers'
import { marketingmenu } from '../../otherApplications/menus/MarketingMenu'
import { posters } from '../../otherApplications/menus/posters'
import { zv_date, zv_datepickernative, zv_image, zv_singleslider } from '../../otherApplications/moreWidgets'
import { qevchoosepaymentgatewayview } from '../../otherApplications/payment/PaymentGateway'
import { long, stand } from './stand'

/** What fetches its content when it comes onto the page. The menu is that of the package which is open. */
kept.set('securityInfo', 'token')
kept.set('activePkg', 'BasicServices')

// The quotes are a signed-in agent's.
const { send } = http
http.send = async call => {
  if (call.address !== configUrl.zoz.QNICOMMON_LANDING) return send(call)
  const quote = { firstName: long, email: 'asha@example.com', createdDate: new Date().toISOString() }
  const basicDetails = [100, 60, 25].map(percentageCompleted => ({ ...quote, percentageCompleted }))
  return { status: 200, text: JSON.stringify({ basicDetails }) }
}

stand('underwriting', underwriting())
stand('qevchoosepaymentgatewayview', qevchoosepaymentgatewayview({ totalAmount: '1250.00' }))
stand('zv_appmenuview, marketingmenu', zv_appmenuview(), marketingmenu())
stand('posters', posters())
stand('loginusermessage', loginusermessage())
stand('duplicateFormView', duplicateFormView())
stand('qnirecentquotes', qnirecentquotes())
stand(
  'd2cgenericmodernheader, csgenericmodernheader, qevgenericmodernheader, loginheader, qevmodernloginheader',
  d2cgenericmodernheader(),
  csgenericmodernheader(),
  qevgenericmodernheader(),
  loginheader({ title: long }),
  qevmodernloginheader(),
)
stand(
  'KUZselectfield, KUZnumberfield, KUZpasswordfield',
  KUZlabel({ itemId: 'plan_Label', text: 'Plan' }),
  KUZselectfield({ itemId: 'plan', label: 'Plan', cls: 'nolabel', rows: [{ text: 'Corbelin', value: '1' }] }),
  KUZlabel({ itemId: 'term_Label', text: long }),
  KUZnumberfield({ itemId: 'term', label: long, cls: 'nolabel' }),
  KUZpasswordfield({ label: 'Password' }),
)
stand(
  'Under other names',
  zv_date({ label: 'zv_date', value: '20/04/1987' }),
  zv_datepickernative({ label: 'zv_datepickernative' }),
  zv_singleslider({ label: 'zv_singleslider', value: 40 }),
  KUZtextfield({ label: 'KUZtextfield' }),
  KUZcarousel({ items: [KUZlabel({ text: 'KUZcarousel' }), KUZlabel({ text: long })] }),
  zv_image({ src: 'resources/images/qev-logo.png', alt: 'zv_image' }),
  zv_nestedlist({ entries: [{ text: 'zv_nestedlist', children: [{ text: long }] }] }),
)
