import './lists.css'
import type { Settings } from '#framework/Component'
import { Dataview as BaseDataview, DataItem as BaseItem } from '#framework/Dataview'
import { widget } from '#framework/widget'

/** What a screen's own lists, and the items in them, are built on. */
export class Dataview<Row = unknown> extends BaseDataview<Row> {}
export class DataItem<Row = unknown> extends BaseItem<Row> {}
/** A data view whose rows stand close together, with a line between them. */
export class List<Row = unknown> extends BaseDataview<Row> {}

// The compiler takes the kind of row from the template, the item type or the rows.
export const zv_dataview = widget('zv_dataview', Dataview) as <Row>(
  settings?: Settings<Dataview<Row>>,
) => Dataview<Row>
export const zv_list = widget('zv_list', List) as <Row>(settings?: Settings<List<Row>>) => List<Row>
export const zv_dataitem = widget('zv_dataitem', DataItem)
