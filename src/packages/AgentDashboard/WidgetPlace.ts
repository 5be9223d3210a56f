import { beginAt } from '#framework/focus'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import type { DashboardWidget } from './DashboardWidget'

/** Keeps a place for a widget, which is built when it comes near: what nobody sees yet costs nothing. */
export class WidgetPlace extends Container {
  /** Stands above the widget, and below the carousel. */
  override title = ''
  make!: () => DashboardWidget<object>

  /** Builds the widget, and is done when there is an answer to be seen. Figures are drawn when it is their turn. */
  fill(turn?: Promise<void>): Promise<void> {
    const built = this.make().set({ title: this.title, turn })
    this.add(built)
    // Whoever has come before it was there goes on to its heading.
    if (document.activeElement === this) beginAt(this)
    return built.isShown
  }
}

export const widgetplace = widget('widgetplace', WidgetPlace)
