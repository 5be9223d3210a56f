import { hasValue } from '#core/services/rowsOf'
import { type Content, html } from '#framework/markup'

/** What is told in place of asked, since there is one answer. Where there is none, it isn't mentioned. */
export const factList = (facts: readonly (readonly [caption: string, answer: Content])[]): Content =>
  html`<dl>${facts
    .filter(([, answer]) => hasValue(answer))
    .map(([caption, answer]) => html`<div><dt>${caption}</dt><dd>${answer}</dd></div>`)}</dl>`
