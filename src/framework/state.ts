import { signal } from '@preact/signals-core'

/** A screen's state. Bindings that read one of its members run again when that member changes. */
export function state<T extends object>(values: T): T {
  const record = {} as T
  for (const name of Object.keys(values) as (keyof T)[]) {
    const cell = signal(values[name])
    Object.defineProperty(record, name, {
      enumerable: true,
      get: () => cell.value,
      set: value => {
        cell.value = value
      },
    })
  }
  return record
}
