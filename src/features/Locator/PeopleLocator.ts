/*
 * Builds a search page from a description that its caller passes in: a title, an input field, a
 * service address and the list for the results. The button beside the field starts a search, which
 * trims the typed text, appends it to the address and puts the returned rows into the list. A
 * counter shared by the searches of one page makes sure that a slow earlier reply can't overwrite
 * a later one.
 */
import search from '@material-design-icons/svg/filled/search.svg?raw'
import { goBack } from '#core/pages/goBack'
import { jsonHeader, request } from '#core/services/call'
import { serverError } from '#core/services/offLineAccess'
import { rowsOf } from '#core/services/rowsOf'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Component } from '#framework/Component'
import { alert } from '#framework/MessageBox'
import type { Content } from '#framework/markup'
import { zv_button } from '#widgets/content/button'
import { Dataview } from '#widgets/content/lists'
import { showBusy } from '#widgets/layout/busy'
import { Container, zv_container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import { LocatorLocale } from './LocatorLocale'
import type { PlaceRow } from './placeRow'
import './PeopleLocator.css'

const text = locale.getConfigs(LocatorLocale)
const messages = locale.getConfigs(constants).Global

export interface LocatorReply<Row> {
  locatorInfoList: Row[]
}

interface PeopleSearch<Person> {
  title: string
  field: Component & { value: unknown }
  /** What is said when the field is empty. */
  missing: string
  /** The service's address, which the searched text follows. */
  address: string
  list: Dataview<Person>
}

/** Finds people by place. `AgentLocator.ts` and `DoctorLocator.ts` say whom, and what a row tells of them. */
export class PeopleLocator<Person extends PlaceRow> extends Container {
  /**
   * Number of the newest search; each search compares its own number with this once its reply is
   * there.
   */
  #searches = 0

  constructor(readonly search: PeopleSearch<Person>) {
    super()
    this.classList.add('peoplelocator')
    this.items = [
      moderngenericheader({ title: search.title }),
      searchField(search.field, () => void this.addFilterWeb()),
      search.list,
    ]
  }

  async addFilterWeb(): Promise<void> {
    const { field, missing, address, list } = this.search
    const place = String(field.value ?? '').trim()
    // Stops before the counter goes up, so a search that is still running can deliver its rows.
    if (!place) return void alert(words.ALERT, missing)
    const turn = ++this.#searches
    showBusy(list, true)
    // The text becomes part of the path, hence the encoding: "New Delhi" travels as New%20Delhi,
    // and a slash can't split it into two segments.
    const { ok, body } = await request<LocatorReply<Person>>(this, address + encodeURIComponent(place), {
      method: 'GET',
      headers: jsonHeader,
    })
    // Only the last search counts.
    if (turn !== this.#searches) return
    // Comes after the check of the turn on purpose. If search 1 is answered while search 2 runs, 1
    // differs from 2 and the list stays busy until the second reply.
    showBusy(list, false)
    if (!ok) return serverError()
    const rows = rowsOf(body.locatorInfoList)
    // Set even when nothing was found, so that the rows of the previous search don't stay below
    // the alert.
    list.set({ rows })
    if (!rows.length) alert(words.ALERT, messages.ID_NO_DETAILS_FOR_GIVEN_CRITERIA)
  }

  onTapBack(): void {
    goBack()
  }
}

/** A list of found people. */
export class PeopleList<Person> extends Dataview<Person> {
  /**
   * TypeScript assigns the template only after super() has returned, so the constructor of
   * Dataview can't use it yet.
   */
  constructor(override template: (person: Person) => Content) {
    super()
    this.classList.add('places')
  }
}

/** A field with the button that searches for what is in it. */
export const searchField = (field: Node, handler: () => void): Node =>
  zv_container({
    cls: 'searchfield',
    items: [field, zv_button({ icon: search, tooltip: text.ID_SEARCH, handler })],
  })
