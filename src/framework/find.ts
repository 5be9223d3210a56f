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

/** What a widget calls back: a function, or the name of an operation of whichever screen holds the widget. */
export type Handler<Values extends unknown[] = []> = string | ((...values: Values) => void)

export function call<Values extends unknown[]>(
  handler: Handler<Values> | undefined,
  from: Element,
  ...values: Values
): void {
  if (typeof handler !== 'string') return handler?.(...values)
  // The nearest one that offers such an operation.
  for (let element: Element | null = from; element; element = element.parentElement) {
    const operation: unknown = Reflect.get(element, handler)
    if (typeof operation === 'function') return operation.call(element, ...values)
  }
}
