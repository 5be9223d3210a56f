/*
 * Turns entries into links with an icon, a name and, where an entry has it, a live extra such as
 * the premium. Home lists them bare or under a title.
 */
import { locale } from '#core/texts/locale'
import { type Content, html, icon } from '#framework/markup'
import { zv_label } from '#widgets/content/label'
import { agentlandinglocale } from './agentlandinglocale'
import type { Entry } from './entries'

const text = locale.getConfigs(agentlandinglocale)

/**
 * Keeps the order of the entries. The function link may stand below because it is read only when
 * this one is called.
 */
export const links = (entries: readonly Entry[]): Content => entries.map(link)

const link = ({ name, route, icon: drawing, more }: Entry): Content =>
  html`<a class="entry" href="#${route}">
    <span class="badge">${icon(drawing)}</span>
    <b>${text[name]}</b>${more?.()}
  </a>`

/** Links under a title. */
export const group = (title: string, entries: readonly Entry[]) =>
  zv_label({
    cls: 'group',
    text: html`<h3>${title}</h3>
      <nav aria-label=${title}>${links(entries)}</nav>`,
  })
