import { configUrl } from '#core/services/config'
import { kept } from '#core/session/kept'
import { http } from '#framework/http'
import { qnirecentquotes } from '../../otherApplications/content/RecentQuotes'
import { underwriting } from '../../otherApplications/forms/UnderWriting'
import { KUZlabel, KUZnumberfield, KUZpasswordfield, KUZselectfield } from '../../otherApplications/KUZ'
import { zv_appmenuview } from '../../otherApplications/menus/AppMenuView'
import {
  csgenericmodernheader,
  d2cgenericmodernheader,
  loginheader,
  qevgenericmodernheader,
  qevmodernloginheader,
} from '../../otherApplications/menus/headers'
import { marketingmenu } from '../../otherApplications/menus/MarketingMenu'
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
