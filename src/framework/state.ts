import { type Signal, signal } from '@preact/signals-core'
import type { TwoWay } from './Component'

/** A screen's state. Bindings that read one of its members run again when that member changes, or comes later. */
export function state<T extends object>(values: T): T {
  const cells = new Map<PropertyKey, Signal<unknown>>()
  const cell = (name: PropertyKey, value: unknown) => {
    const known = cells.get(name) ?? signal(value)
    cells.set(name, known)
    return known
  }
  return new Proxy(
    { ...values },
    {
      get: (record, name) => cell(name, Reflect.get(record, name)).value,
      set(record, name, value) {
        Reflect.set(record, name, value)
        cell(name, value).value = value
        return true
      },
    },
  )
}

/** A member of a screen's state, for a field that shows and changes it: `bind: { value: memberOf(record, 'age') }`. */
export const memberOf = <T extends object>(record: T, name: keyof T): TwoWay => ({
  get: () => record[name],
  set: value => {
    record[name] = value as T[keyof T]
  },
})
