/*
 * Gives the framework's button its styles and the factory `zv_button`.
 */
import './button.css'
import { Button as PlainButton } from '#framework/Button'
import { widget } from '#framework/widget'

export class Button extends PlainButton {}
export const zv_button = widget('zv_button', Button)
