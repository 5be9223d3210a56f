/*
 * Gives the framework's grid its styles and a factory whose cast lets each call choose its row
 * type.
 */
import './grid.css'
import type { Settings } from '#framework/Component'
import { Grid as BaseGrid } from '#framework/Grid'
import { widget } from '#framework/widget'

export class Grid<Row = unknown> extends BaseGrid<Row> {}
export const zv_grid = widget('zv_grid', Grid) as <Row>(settings?: Settings<Grid<Row>>) => Grid<Row>
