import type { Component } from './Component'

/** The first component with this id, in the order of the page; nothing when there is none. */
export const find = <C extends Component = Component>(id: string): C | undefined =>
  document.querySelector<C>(`[id="${CSS.escape(id)}"]`) ?? undefined

/** Every component with this id: an id may stand on the page more than once. */
export const findAll = (id: string): Component[] => [
  ...document.querySelectorAll<Component>(`[id="${CSS.escape(id)}"]`),
]

/** The first component of a widget type, or of a type built on it. */
export const findType = <C extends Component = Component>(
  type: string,
  within: ParentNode = document,
): C | undefined => within.querySelector<C>(`.${CSS.escape(type)}`) ?? undefined

/** The nearest component around this one that offers an operation of this name. */
export function holderOf<Name extends string>(
  name: Name,
  start: Element,
): { [name in Name]: (...values: unknown[]) => void } | undefined {
  for (let element: Element | null = start; element; element = element.parentElement) {
    if (typeof (element as never)[name] === 'function') return element as never
  }
}

/** What a widget calls back: a function, or the name of an operation of whichever screen holds the widget. */
export type Handler<Values extends unknown[] = []> = string | ((...values: Values) => void)

export function call<Values extends unknown[]>(
  handler: Handler<Values> | undefined,
  from: Element,
  ...values: Values
): void {
  if (typeof handler === 'string') holderOf(handler, from)?.[handler]?.(...values)
  else handler?.(...values)
}
