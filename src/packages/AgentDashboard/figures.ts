import { locale } from '#core/texts/locale'
import { type Content, html, markup } from '#framework/markup'
import { agentdashboardlocale } from './agentdashboardlocale'
import './figures.css'

const text = locale.getConfigs(agentdashboardlocale)

/** Values below their captions, side by side as far as there is room. A caption may hold a line break. */
export const figures = (rows: readonly (readonly [caption: string, value: Content])[]): Content =>
  html`<dl class="figures">
    ${rows.map(([caption, value]) => html`<div><dt>${markup(caption)}</dt><dd>${value}</dd></div>`)}
  </dl>`

/**
 * Says so when a file has answered in place of a service. It holds the same figures for everybody, and has no `status`,
 * which services give.
 */
export const sampleNote = (reply: object): Content =>
  'status' in reply ? '' : html`<p class="samplenote">${text.SAMPLE_FIGURES}</p>`
