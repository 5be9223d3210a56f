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

type Figures = { readonly [name: string]: unknown }

/** Whether a file has answered that comes with the portal. It holds the same figures for everybody. */
export const isSample = (reply: Figures, file: Figures): boolean =>
  Object.entries(file).every(([name, figure]) => reply[name] === figure)

export const sampleNote = (reply: Figures, file: Figures): Content =>
  isSample(reply, file) ? html`<p class="samplenote">${text.SAMPLE_FIGURES}</p>` : ''
