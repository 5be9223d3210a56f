import { goBack } from '#core/pages/goBack'
import { takePlace } from '#core/pages/place'
import { configUrl } from '#core/services/config'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import { answerFor } from '#framework/asker'
import { alert } from '#framework/MessageBox'
import { widget } from '#framework/widget'
import type { Position } from '#platform/position'
import { zv_select } from '#widgets/fields/choice'
import { Container, zv_container } from '#widgets/layout/containers'
import { zv_dock } from '#widgets/layout/dock'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { zv_tabpanel } from '#widgets/layout/tabs'
import { LocatorLocale } from './LocatorLocale'
import { loanRequest } from './loanRequest'
import { officedirections } from './OfficeDirections'
import { officeLocatorDataView } from './OfficeList'
import { officemap } from './OfficeMap'
import { branchTypes, type Office, officesOfType } from './offices'
import { placefield } from './PlaceField'
import { addressOf } from './placeRow'
import { searchField } from './searchField'
import './OfficeLocator.css'

const text = locale.getConfigs(LocatorLocale)
const messages = locale.getConfigs(constants).Global

/** What a phone shows, by the number of its tab. */
const [list, map] = [0, 1]

/**
 * Finds the insurer's offices near a place, in a list and on a map, and the way to one of them. A phone shows either
 * list or map, a wide window both.
 */
export class OfficeLocatorLandingPage extends Container {
  override itemId = 'officelocatorlandingpage'

  locatortitlebar = moderngenericheader({ title: text.ID_DASHBOARD_LEFTMENU_OFFICELOCATOR })
  branchtypeselect = zv_select({
    name: 'branchtype',
    label: text.ID_SELECT_OFFICE_TYPE,
    placeholder: text.ID_SELECT_OFFICE_TYPE,
    cls: 'nolabel',
    rows: branchTypes,
    displayField: 'text',
    valueField: 'branchtype',
    onChange: () => this.onSelectBranchType(),
  })
  branchloactionsearch = placefield({
    itemId: 'branchloactionsearch',
    label: text.ID_SEARCH_PINCODE_CITY,
    placeholder: text.ID_SEARCH_PINCODE_CITY,
    cls: 'nolabel',
    disabled: true,
    onChoose: () => void this.officelocatorsearchplace(),
  })
  officelocatorheader = zv_container({
    cls: 'search',
    items: [
      this.branchtypeselect,
      searchField(this.branchloactionsearch, () => void this.officelocatorsearchplace()),
    ],
  })
  directions = officedirections({ onStart: from => void this.createSingleRouteweb(from) })

  officeLocatorgridView = officeLocatorDataView({
    onOpen: office => this.#showOnMap(office),
    onDirection: office => this.getdirectionweb(office),
  })
  officelocatormapview = officemap({
    onReady: () => this.#start && void this.createSingleRouteweb(this.#start),
    onChoose: office => this.officeLocatorgridView.choose(office),
    onDirection: office => this.getdirectionweb(office),
  })
  switch = zv_tabpanel({
    cls: 'switch',
    tabs: [{ text: text.LIST }, { text: text.MAP }],
    onChange: () => this.#showView(this.switch.active),
  })
  /** Comes with the first offices. */
  views = zv_dock({ hidden: true, items: [this.switch] })

  override items = [
    this.locatortitlebar,
    this.officelocatorheader,
    this.directions,
    this.officeLocatorgridView,
    this.officelocatormapview,
    this.views,
  ]

  #offices: Office[] = []
  /** Where the user goes, and from where. */
  #goal?: Office
  #start?: Position

  constructor() {
    super()
    this.#showView(map)
    addEventListener('popstate', () => this.#endWay(), { signal: this.signal })
    // The page was loaded anew on the way to an office: one step back leads to the search, which is here already.
    if (history.state?.isOnWay) history.back()
    if (loanRequest.isUnderWay()) this.#startInDistrict()
  }

  #startInDistrict() {
    this.classList.add('forloan')
    loanRequest.findDistrict()
    const district = loanRequest.district()
    if (!district) return
    this.branchtypeselect.set({ value: 'Branch Office' })
    this.branchloactionsearch.set({ disabled: false, value: district })
    this.officelocatorsearchplace()
  }

  /** The field's text up to its first comma: suggestions name the state and the country too. */
  get #place(): string {
    return this.branchloactionsearch.value.split(',')[0].trim()
  }

  onSelectBranchType(): void {
    this.branchloactionsearch.set({ disabled: false })
    if (this.#place) this.loadOfficeLocations()
  }

  async officelocatorsearchplace(): Promise<void> {
    if (!this.branchtypeselect.value || !this.#place) return void alert(words.ALERT, text.NO_CRITERIA)
    const found = await this.loadOfficeLocations()
    if (found === 0) alert(words.ALERT, messages.ID_NO_DETAILS_FOR_GIVEN_CRITERIA)
  }

  /** Gives the number of offices that the service found, of whatever type. */
  async loadOfficeLocations(): Promise<number | undefined> {
    const type = String(this.branchtypeselect.value)
    const offices = await this.officeLocatorgridView.find(configUrl.pelvo.OFFICE_LOCATOR, type, this.#place)
    if (!offices) return undefined
    this.loadbranchList(officesOfType(offices, type))
    return offices.length
  }

  loadbranchList(offices: Office[]): void {
    this.#offices = offices
    this.officeLocatorgridView.show(offices)
    // On the way to one, the map shows nothing else.
    if (!this.#goal) this.officelocatormapview.showOffices(offices)
    if (!this.views.hidden) return
    this.views.hidden = false
    this.#showView(list)
  }

  /** Shows the way to an office, from where the device is. The phone's own back button, too, leads back from there. */
  getdirectionweb(office: Office): void {
    // Marks the browser's step from the search.
    history.pushState({ isOnWay: true }, '')
    this.#goal = office
    this.classList.add('onway')
    this.officelocatormapview.showOffices([office])
    this.directions.startHere([office.branchName, addressOf(office)].filter(Boolean).join(', '))
  }

  async createSingleRouteweb(from: Position): Promise<void> {
    this.#start = from
    try {
      if (this.#goal) await answerFor(this, this.officelocatormapview.showWay(from, this.#goal))
    } catch (error) {
      if (this.#goal) alert(words.ALERT, text.NO_WAY + (error as { code?: string }).code)
    }
  }

  onTapBack(): void {
    if (this.#goal) history.back()
    else if (!loanRequest.close()) goBack()
  }

  #endWay() {
    if (!this.#goal) return
    this.#goal = this.#start = undefined
    takePlace(this)
    this.directions.stop()
    this.classList.remove('onway')
    this.officelocatormapview.showOffices(this.#offices)
  }

  /** On a phone. */
  #showView(view: number) {
    this.switch.set({ active: view })
    this.classList.toggle('onmap', view === map)
  }

  #showOnMap(office: Office) {
    this.#showView(map)
    this.officelocatormapview.moveTo(office)
  }
}

export const officelocatorlandingpage = widget('officelocatorlandingpage', OfficeLocatorLandingPage)
