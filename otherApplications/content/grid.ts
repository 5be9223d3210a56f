/*
 * Draws a table from columns and rows. Each column brings the function that turns a row into a
 * cell, so rows can have any shape.
 */
import { Component, type Settings } from '#framework/Component'
import { type Content, html, render } from '#framework/markup'
import { widget } from '#framework/widget'
import './grid.css'

export interface Column<Row> {
  text: Content
  /** What a row shows in this column. */
  cell: (row: Row, index: number) => Content
}

/** Rows and columns. */
export class Grid<Row = unknown> extends Component {
  columns: readonly Column<Row>[] = []
  /**
   * Null and missing are both drawn as no rows, which shows `emptyText` across all columns.
   */
  rows?: readonly Row[] | null
  emptyText: Content = ''

  override draw(): void {
    const { columns, emptyText } = this
    const rows = this.rows ?? []
    const cells = (row: Row, index: number) => columns.map(({ cell }) => html`<td>${cell(row, index)}</td>`)
    render(
      html`<table>
        <thead><tr>${columns.map(({ text }) => html`<th scope="col">${text}</th>`)}</tr></thead>
        <tbody>
          ${rows.map((row, index) => html`<tr>${cells(row, index)}</tr>`)}
          ${rows.length ? '' : html`<tr><td colspan=${columns.length}>${emptyText}</td></tr>`}
        </tbody>
      </table>`,
      this,
    )
  }
}

/**
 * The cast gives the maker a type parameter, so `columns` and `rows` in the settings must agree on
 * one row type.
 */
export const zv_grid = widget('zv_grid', Grid) as <Row>(settings?: Settings<Grid<Row>>) => Grid<Row>
