import './facts.css'
import { type Content, html } from '#framework/markup'

/** What is known of somebody: the name, and the rest below its captions. What isn't known is left out. */
export const facts = (
  name: Content,
  rows: readonly (readonly [caption: string, value: unknown])[],
): Content =>
  html`<h2>${name}</h2>
    <dl class="facts">${rows.map(([caption, value]) => fact(caption, String(value ?? '')))}</dl>`

const fact = (caption: string, value: string): Content =>
  value && html`<div class=${value.includes('@') ? 'wide' : ''}><dt>${caption}</dt><dd>${value}</dd></div>`
