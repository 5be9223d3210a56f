/*
 * Registers the framework's title bar as a widget with its own styles.
 */
import './titlebar.css'
import { TitleBar as Bar } from '#framework/TitleBar'
import { widget } from '#framework/widget'

export class TitleBar extends Bar {}
export const zv_titlebar = widget('zv_titlebar', TitleBar)
