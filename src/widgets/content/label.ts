import { Img } from '#framework/Img'
import { Label } from '#framework/Label'
import { widget } from '#framework/widget'

export const zv_label = widget('zv_label', class extends Label {})
export const zv_component = widget('zv_component', class extends Label {})
export const zv_img = widget('zv_img', class extends Img {})
export const zv_image = widget('zv_image', class extends Img {})
