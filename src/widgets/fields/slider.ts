/*
 * Registers an unchanged subclass of the framework's `Slider` as the widget `zv_slider`.
 */
import './fields.css'
import './slider.css'
import { Slider } from '#framework/Slider'
import { widget } from '#framework/widget'

export const zv_slider = widget('zv_slider', class extends Slider {})
