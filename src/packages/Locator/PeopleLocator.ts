import { goBack } from '#core/pages/goBack'
import { constants } from '#core/texts/constants'
import { locale } from '#core/texts/locale'
import { words } from '#core/texts/words'
import type { Component } from '#framework/Component'
import { alert } from '#framework/MessageBox'
import { Container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import type { PlaceList } from './PlaceList'
import { searchField } from './searchField'
import './PeopleLocator.css'

const messages = locale.getConfigs(constants).Global

interface PeopleSearch<Person> {
  title: string
  field: Component & { value: unknown }
  /** What is said when the field is empty. */
  missing: string
  /** The service's address, which the searched text follows. */
  address: string
  list: PlaceList<Person>
}

/** Finds people by place. `AgentLocator.ts` and `DoctorLocator.ts` say whom, and what a row tells of them. */
export class PeopleLocator<Person> extends Container {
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
    if (!place) return void alert(words.ALERT, missing)
    const rows = await list.find(address, place)
    if (!rows) return
    list.show(rows)
    if (!rows.length) alert(words.ALERT, messages.ID_NO_DETAILS_FOR_GIVEN_CRITERIA)
  }

  onTapBack(): void {
    goBack()
  }
}
