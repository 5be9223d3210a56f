import { jsonHeader, request } from '#core/services/call'
import { serverError } from '#core/services/offLineAccess'
import { rowsOf } from '#core/services/rowsOf'
import { found } from '#core/texts/found'
import { showBusy } from '#framework/busy'
import { announce } from '#framework/toast'
import { Dataview } from '#widgets/content/lists'

interface LocatorReply<Row> {
  locatorInfoList: Row[]
}

/** A list of found people or offices. */
export class PlaceList<Row> extends Dataview<Row> {
  constructor() {
    super()
    this.classList.add('places')
  }

  /**
   * Asks a locator service, whose address ends in what is searched for. Gives nothing when that has failed, which the
   * user has been told.
   */
  async find(address: string, ...searched: string[]): Promise<Row[] | undefined> {
    showBusy(this, true)
    const { ok, body } = await request<LocatorReply<Row>>(
      this,
      address + searched.map(encodeURIComponent).join('/'),
      { method: 'GET', headers: jsonHeader, question: 'places' },
    )
    showBusy(this, false)
    if (!ok) return void serverError()
    return rowsOf(body.locatorInfoList)
  }

  show(rows: Row[]): void {
    this.rows = rows
    this.draw()
    announce(found(rows.length))
  }
}
