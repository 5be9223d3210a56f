import type { Settings } from '#framework/Component'
import { type Container, zv_container } from './containers'

/** A container that is put together from its settings, once, and found by a widget type of its own. */
export const composite = (type: string, items: Node[], settings: Settings<Container> = {}): Container =>
  zv_container({ ...settings, items }).set({ cls: type })
