import type { Component } from './Component'

/** The first component with this id, in the order of the page; nothing when there is none. */
export const find = <C extends Component = Component>(id: string): C | undefined =>
  document.querySelector<C>(`[id="${CSS.escape(id)}"]`) ?? undefined

/** Every component with this id: an id may stand on the page more than once. */
export const findAll = (id: string): Component[] => [
  ...document.querySelectorAll<Component>(`[id="${CSS.escape(id)}"]`),
]

/** The first component of a widget type, or of a type built on it. */
export const findType = <C extends Component = Component>(type: string): C | undefined =>
  document.querySelector<C>(`.${CSS.escape(type)}`) ?? undefined
