import type { Component, Settings } from './Component'

const types = new Map<unknown, string>()

/**
 * Names a kind of component, and gives the function that makes one:
 * `const zv_text = widget('zv_text', Text)`, then `zv_text({ label: 'User Code' })`.
 */
export function widget<C extends Component>(type: string, Class: new () => C): (settings?: Settings<C>) => C {
  types.set(Class, type)
  // An element's name needs a hyphen and small letters; the type itself stands in its class list.
  const tag = type.toLowerCase().replaceAll('_', '-')
  customElements.define(tag.includes('-') ? tag : `view-${tag}`, Class)
  return settings => new Class().set(settings ?? {})
}

/** The widget types of a component, its own first, then those that it is built on. */
export function typesOf(component: Component): string[] {
  const found: string[] = []
  for (let Class = component.constructor; Class !== HTMLElement; Class = Object.getPrototypeOf(Class)) {
    const type = types.get(Class)
    if (type) found.push(type)
  }
  return found
}
