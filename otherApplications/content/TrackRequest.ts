/*
 * Two lists, one of service requests and one of the steps in a request's history, whose items show
 * captions with values. An item's `updateRecord` asks its subclass for the pairs through `factsOf`
 * and draws them as a definition list. In both, the category kept in the session chooses between
 * two status fields. The request item also has a button that calls the handler of the list around
 * it.
 */
import { dobFormatToServer2 } from '#core/formats/dates'
import { kept } from '#core/session/kept'
import { locale } from '#core/texts/locale'
import { callHandler, type Handler } from '#framework/handler'
import { html } from '#framework/markup'
import { widget } from '#framework/widget'
import { zv_button } from '#widgets/content/button'
import { zv_label } from '#widgets/content/label'
import { DataItem, Dataview } from '#widgets/content/lists'
import { ostrelLocale } from '../texts/tables'
import './TrackRequest.css'

const text = locale.getConfigs(ostrelLocale)
/** The category of the requests being tracked, which says where their status stands. */
const isCategory = (...categories: string[]) => categories.includes(kept.get('trackCategory'))

/**
 * The value may be missing; the caption is then still shown, with an empty text beside it.
 */
type Facts = [caption: string, value?: string][]

/** An item that shows what it knows of a row: captions with their values. */
abstract class FactsItem<Row> extends DataItem<Row> {
  facts = zv_label()
  override items: Node[] = [this.facts]

  protected abstract factsOf(row: Row): Facts

  /**
   * Draws all the facts anew, so nothing of an earlier row stays behind.
   */
  override updateRecord(row: Row): void {
    const facts = this.factsOf(row).map(
      ([caption, value]) => html`<div><dt>${caption}</dt><dd>${value ?? ''}</dd></div>`,
    )
    this.facts.set({ text: html`<dl>${facts}</dl>` })
  }
}

/**
 * `serviceRequestStatus` and `actionStatusDesc` compete for the same place on the screen.
 */
export interface ServiceRequest {
  serviceRequestDate?: string
  serviceRequestId?: string
  serviceRequestStatus?: string
  actionStatusDesc?: string
}

export class TrackServiceRequestDataItem extends FactsItem<ServiceRequest> {
  view = zv_button({
    text: text.Button_View,
    cls: 'second',
    // The list is looked up at the press, because the item is not inside it yet when this field is
    // set. The selector relies on the list's element having its type as a class.
    handler: () =>
      callHandler(
        this.closest<TrackServiceRequestDataView>('.trackServiceRequestDataView')?.viewHandler,
        this,
        this.record,
      ),
  })
  /**
   * Replaces the base's `items`, so `facts` has to be named again. `view` must be declared above,
   * as fields are set in order.
   */
  override items = [this.facts, this.view]

  protected override factsOf(request: ServiceRequest): Facts {
    // With '140', a request shows 'OPEN' from `serviceRequestStatus`; with no category it shows
    // the description.
    const status = isCategory('40', '140') ? request.serviceRequestStatus : request.actionStatusDesc
    return [
      [text.Service_Request_Date, dobFormatToServer2(request.serviceRequestDate)],
      [text.Service_Request_ID, request.serviceRequestId],
      [text.Service_Request_Status, status],
    ]
  }
}
export const trackServiceRequestDataItem = widget('trackServiceRequestDataItem', TrackServiceRequestDataItem)

/** The requests of the signed-in user. */
export class TrackServiceRequestDataView extends Dataview<ServiceRequest> {
  override itemType = trackServiceRequestDataItem
  /** What "View" does with a request. */
  viewHandler?: Handler<[ServiceRequest]>
}
export const trackServiceRequestDataView = widget('trackServiceRequestDataView', TrackServiceRequestDataView)

export interface RequestStep {
  enteredDate?: string
  actionStatus?: string
  historyStatus?: string
  actionStatusDesc?: string
  historyStatusDesc?: string
}

export class TrackRequestHistoryDataItem extends FactsItem<RequestStep> {
  protected override factsOf(step: RequestStep): Facts {
    // Only '40' counts here. With '140', the request shows its status field but the history shows
    // the description.
    const activity = isCategory('40') ? step.historyStatus : step.historyStatusDesc
    return [
      [text.Track_History_Date, step.enteredDate],
      [text.Track_History_Activity, activity],
    ]
  }
}
export const trackRequestHistoryDataItem = widget('trackRequestHistoryDataItem', TrackRequestHistoryDataItem)

/** What has happened to one request. */
export class TrackRequestHistoryDataView extends Dataview<RequestStep> {
  override itemType = trackRequestHistoryDataItem
}
export const trackRequestHistoryDataView = widget('trackRequestHistoryDataView', TrackRequestHistoryDataView)
