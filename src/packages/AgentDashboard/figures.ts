import { type Content, html, markup } from '#framework/markup'
import './figures.css'

/** Values below their captions, side by side as far as there is room. A caption may hold a line break. */
export const figures = (rows: readonly (readonly [caption: string, value: Content])[]): Content =>
  html`<dl class="figures">
    ${rows.map(([caption, value]) => html`<div><dt>${markup(caption)}</dt><dd>${value}</dd></div>`)}
  </dl>`
