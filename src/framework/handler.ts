/** What a widget calls back: a function, or the name of an operation of whichever screen holds the widget. */
export type Handler<Values extends unknown[] = []> = string | ((...values: Values) => void)

export function callHandler<Values extends unknown[]>(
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
