import { jsonHeader, request } from '#core/services/call'
import { serverError } from '#core/services/offLineAccess'
import { rowsOf } from '#core/services/rowsOf'
import { showBusy } from '#framework/busy'
import { Dataview } from '#widgets/content/lists'

interface LocatorReply<Row> {
  locatorInfoList: Row[]
}

/** A list of found people or offices. */
export class PlaceList<Row> extends Dataview<Row> {
  #searches = 0

  constructor() {
    super()
    this.classList.add('places')
  }

  /**
   * Asks a locator service, whose address ends in what is searched for. Gives nothing where there is nothing to go on
   * with: the search has failed, which the user has been told, or a later one has taken its place.
   */
  async find(address: string, ...searched: string[]): Promise<Row[] | undefined> {
    const turn = ++this.#searches
    showBusy(this, true)
    const { ok, body } = await request<LocatorReply<Row>>(
      this,
      address + searched.map(encodeURIComponent).join('/'),
      { method: 'GET', headers: jsonHeader },
    )
    if (turn !== this.#searches) return undefined
    showBusy(this, false)
    if (!ok) return void serverError()
    return rowsOf(body.locatorInfoList)
  }
}
