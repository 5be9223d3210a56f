/*
 * Searches for doctors by free text and shows each one found with contact details and a call
 * button. `PeopleLocator` runs the search with the field, address and list given here, while the
 * list's template decides what a row tells.
 */
import { configUrl } from '#core/services/config'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_text } from '#widgets/fields/text'
import { LocatorLocale } from './LocatorLocale'
import { PeopleLocator } from './PeopleLocator'
import { PlaceList } from './PlaceList'
import { callButton, type PlaceRow, placeRow } from './placeRow'

const text = locale.getConfigs(LocatorLocale)

interface Doctor extends PlaceRow {
  meCode?: string
  doctorName?: string
  pincode?: string
  emailId?: string
  timings?: string
}

export const doctorLocatorDataView = widget(
  'doctorLocatorDataView',
  class extends PlaceList<Doctor> {
    /**
     * The mail paragraph is left out when there is no `emailId`. `encodeURI` keeps the @ but
     * escapes characters such as spaces, while the visible text stays as it came.
     */
    override template = (doctor: Doctor) =>
      placeRow(doctor, {
        name: doctor.doctorName,
        kind: text.ME_CODE,
        code: doctor.meCode,
        pin: doctor.pincode,
        more: html`<p>${doctor.mobileNo}</p>
            ${doctor.emailId ? html`<p><a href="mailto:${encodeURI(doctor.emailId)}">${doctor.emailId}</a></p>` : ''}
            <p>${doctor.timings}</p>`,
        button: callButton(doctor.doctorName, doctor.mobileNo),
      })
  },
)

/** Finds the insurer's medical examiners by pin code, city or state. */
export class DoctorLocatorLandingPage extends PeopleLocator<Doctor> {
  override itemId = 'doctorlocatorlandingpage'

  constructor() {
    // This is a text field because a city or state may be entered, not just digits. The list
    // encodes the text before appending it to `address`: New Delhi is sent as New%20Delhi.
    super({
      title: text.ID_DOCTOR_LOCATOR,
      field: zv_text({
        label: text.ID_SEARCH_TEXT,
        placeholder: text.ID_SEARCH_TEXT,
        cls: 'nolabel',
        maxLength: 25,
      }),
      missing: locale.getConfigs(constants).Global.ID_ENTER_SEARCH_CRITERIA,
      address: configUrl.pelvo.DOCTOR_LOCATOR,
      list: doctorLocatorDataView(),
    })
  }
}

export const doctorlocatorlandingpage = widget('doctorlocatorlandingpage', DoctorLocatorLandingPage)
