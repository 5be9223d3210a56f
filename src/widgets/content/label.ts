/*
 * Makes widgets of the framework's label and image, each through its own subclass.
 */
import { Img } from '#framework/Img'
import { Label } from '#framework/Label'
import { widget } from '#framework/widget'

export const zv_label = widget('zv_label', class extends Label {})
export const zv_img = widget('zv_img', class extends Img {})
