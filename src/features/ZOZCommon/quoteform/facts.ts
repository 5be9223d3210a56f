import { type Content, html } from '#framework/markup'

/** What a form tells in place of asking, since there is one answer. */
export const factList = (facts: readonly (readonly [caption: string, answer: Content])[]): Content =>
  html`<dl>${facts.map(([caption, answer]) => html`<div><dt>${caption}</dt><dd>${answer}</dd></div>`)}</dl>`
