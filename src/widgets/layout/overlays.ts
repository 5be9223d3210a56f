import './overlays.css'
import { Popup as BasePopup } from '#framework/Popup'
import { Sheet as BaseSheet } from '#framework/Sheet'
import { widget } from '#framework/widget'

/** What a screen's own sheets and floating menus are built on. */
export class Sheet extends BaseSheet {}
export class Popup extends BasePopup {}
export const zv_sheet = widget('zv_sheet', Sheet)

/** Choices in a sheet from the bottom: a button for each. Any of them closes it. */
export class ActionSheet extends Sheet {
  override connectedCallback(): void {
    super.connectedCallback()
    this.addEventListener('click', event => (event.target as Element).closest('button') && this.close(), {
      signal: this.signal,
    })
  }
}
export const zv_actionsheet = widget('zv_actionsheet', ActionSheet)
