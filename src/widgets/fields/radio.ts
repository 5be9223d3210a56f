import './fields.css'
import './radio.css'
import { Radio } from '#framework/Radio'
import { widget } from '#framework/widget'

export const zv_radio = widget('zv_radio', class extends Radio {})

/** A choice between a few buttons in a row. */
export const zv_segmentedbutton = widget('zv_segmentedbutton', class extends Radio {})
