import { kept } from '#core/session/kept'
import { underwriting } from '../../otherApplications/forms/UnderWriting'
import { zv_appmenuview } from '../../otherApplications/menus/AppMenuView'
import { qevchoosepaymentgatewayview } from '../../otherApplications/payment/PaymentGateway'
import { stand } from './stand'

/** What fetches its content when it comes onto the page. The menu is that of the package which is open. */
kept.set('securityInfo', 'token')
kept.set('activePkg', 'BasicServices')

stand('underwriting', underwriting())
stand('qevchoosepaymentgatewayview', qevchoosepaymentgatewayview({ totalAmount: '1250.00' }))
stand('zv_appmenuview', zv_appmenuview())
